import { create } from 'zustand';
import { emptyAtLoginEnd } from '@/shell/loginEnd';
import { type Answers, createAnswers } from '@/task/answering/createAnswers';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { getDisinfectionTaskDetail, updataScoreItem } from '../disinfectionApi';
import { findItem, itemsOf, withCount, withScore } from '../scoredSheets';
import type { DisinfectionTask, DisinfectionWorksheet, ItemScoreChange } from '../types';

interface DisinfectionState {
  /** The task on screen; what arrives late of another one is left out. */
  openId?: ServiceId;
  /** The task that was loaded last; screens ask `useOpenTask`, which knows whether it is theirs. */
  disinfectionData: DisinfectionTask | null;
  /** When the load that brought it was sent, as `performance.now()` says. */
  loadedSince: number;
  disinfectionSheets: DisinfectionWorksheet[];
  setDisinfectionData(task: DisinfectionTask | null): void;
  setDisinfectionSheets(sheets: DisinfectionWorksheet[]): void;
  /** Keeps what the user says of an item, which shows at once, and sends it. Ends when the service has it. */
  upDataSheet(
    change: ItemScoreChange & Record<'taskId' | 'worksheetId' | 'taskWorksheetItemId', ServiceId>,
  ): Promise<void>;
}

interface ScoredItem {
  id: ServiceId;
  taskId: ServiceId;
  worksheetId: ServiceId;
}

/** The worksheets of a task while the store holds it. */
const sheetsOf = (taskId: ServiceId) => {
  const { disinfectionData, disinfectionSheets } = useDisinfection.getState();
  return isSameId(disinfectionData?.id, taskId) ? disinfectionSheets : [];
};

/** Changes the worksheets of a task, unless the store holds another one. */
const change = (taskId: ServiceId, by: (sheets: DisinfectionWorksheet[]) => DisinfectionWorksheet[]) => {
  const sheets = sheetsOf(taskId);
  if (sheets.length) useDisinfection.getState().setDisinfectionSheets(by(sheets));
};

/** What users say of check items, on its way to the service. */
export const scores: Answers<ScoredItem, ItemScoreChange> = createAnswers<ScoredItem, ItemScoreChange>({
  read: ({ taskId, id }) => findItem(sheetsOf(taskId), id),
  // A score replaces all that was said before, so it needs nothing of an item whose task the store no longer holds.
  readDrawn: () => ({}),
  show: ({ taskId, id }, score, isTaken) => change(taskId, (sheets) => withScore(sheets, id, score, isTaken)),
  send: async ({ id: taskWorksheetItemId, taskId, worksheetId }, score) => {
    const itemImages = (score.itemImages ?? []).map(({ id }) => id);
    const result = await updataScoreItem({ ...score, itemImages, taskId, worksheetId, taskWorksheetItemId });
    change(taskId, (sheets) => {
      const filled = withScore(sheets, taskWorksheetItemId, {}, true);
      return result ? withCount(filled, result) : filled;
    });
  },
});

/** The disinfection task on screen, with its worksheets and the user's scores. */
export const useDisinfection = create<DisinfectionState>()((set) => ({
  openId: undefined,
  disinfectionData: null,
  loadedSince: Number.NEGATIVE_INFINITY,
  disinfectionSheets: [],
  setDisinfectionData: (disinfectionData) => set({ disinfectionData }),
  setDisinfectionSheets: (disinfectionSheets) => set({ disinfectionSheets }),
  upDataSheet: ({ taskId, worksheetId, taskWorksheetItemId: id, ...score }) =>
    scores.change({ id, taskId, worksheetId }, () => score),
}));
emptyAtLoginEnd(useDisinfection);

/** Gives up what was not saved of a task that takes no more scores, as when a colleague has submitted its report. */
const forgetClosed = ({ taskStatus, worksheetList }: DisinfectionTask) => {
  if (taskStatus !== 'COMPLETE' && taskStatus !== 'CLOSE') return;
  const lost = scores.forget((worksheetList ?? []).flatMap(itemsOf).map(({ id }) => id));
  if (lost.length)
    showToast({ title: `任务已结束，${lost.length}个检查项没有保存`, icon: 'none', duration: 3000 });
};

/** Loads a task into the store, unless another one is on screen by the time it comes, or a later load has come first. */
export const loadDisinfectionTask = async (id: ServiceId) => {
  const since = performance.now();
  const task = (await getDisinfectionTaskDetail({ id })) ?? null;
  const { openId, disinfectionData, loadedSince, setDisinfectionData, setDisinfectionSheets } =
    useDisinfection.getState();
  const isOutdated = isSameId(disinfectionData?.id, id) && since < loadedSince;
  if (task && isSameId(openId, id) && !isOutdated) {
    useDisinfection.setState({ loadedSince: since });
    setDisinfectionData(task);
    setDisinfectionSheets(task.worksheetList ?? []);
    forgetClosed(task);
    scores.loaded(since);
  }
  return task;
};
