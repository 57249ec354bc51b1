import { create } from 'zustand';
import { emptyAtLoginEnd } from '@/shell/loginEnd';
import { type Answers, createAnswers } from '@/task/answering/createAnswers';
import type { TaskOwner } from '@/task/answering/useTaskOnScreen';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { updataScoreItem } from '../disinfectionApi';
import { findScoredItem, withCount, withScore } from '../scoredSheets';
import type { DisinfectionTask, DisinfectionWorksheet, ItemScoreChange } from '../types';

interface DisinfectionState extends TaskOwner {
  disinfectionData: DisinfectionTask | null;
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
  name: 'scores',
  read: ({ taskId, id }) => findScoredItem(sheetsOf(taskId), id),
  // A score replaces all that was said before, so it needs nothing of an item whose task the store no longer holds.
  readDrawn: () => ({}),
  show: ({ taskId, id }, score, isTaken) =>
    change(taskId, (sheets) => withScore(sheets, id, { ...score, lastScore: score }, isTaken)),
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
  disinfectionData: null,
  disinfectionSheets: [],
  setDisinfectionData: (disinfectionData) => set({ disinfectionData }),
  setDisinfectionSheets: (disinfectionSheets) => set({ disinfectionSheets }),
  upDataSheet: ({ taskId, worksheetId, taskWorksheetItemId: id, ...score }) =>
    scores.change({ id, taskId, worksheetId }, () => score),
}));
emptyAtLoginEnd(useDisinfection);
