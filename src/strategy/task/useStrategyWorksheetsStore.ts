import { useMemo } from 'react';
import { create } from 'zustand';
import { emptyAtLoginEnd } from '@/shell/loginEnd';
import type { TaskOwner } from '@/task/answering/useTaskOnScreen';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { isFilled, isNecessary, isReviewed } from './itemKinds';
import type { StrategyCategory, StrategyCheckItem, StrategyWorksheet } from './records';

interface WorksheetsState extends TaskOwner {
  worksheets: StrategyWorksheet[];
  /** When they were replaced last, in milliseconds since 1970. */
  updateCount: number;
  /** They show a report as it will be counted: not what the user has answered. */
  isPreview: boolean;
  /** The worksheet on screen. */
  activeId?: ServiceId;
  setWorksheets: (worksheets: StrategyWorksheet[]) => void;
}

/** The worksheets of the task on screen, with the answers as the user has given them last. */
export const useStrategyWorksheetsStore = create<WorksheetsState>()((set) => ({
  worksheets: [],
  updateCount: 0,
  isPreview: false,
  setWorksheets: (worksheets) => set({ worksheets, updateCount: Date.now() }),
}));
emptyAtLoginEnd(useStrategyWorksheetsStore);

const shown = () => useStrategyWorksheetsStore.getState().worksheets;

export const itemsOf = ({ data }: StrategyWorksheet): StrategyCheckItem[] =>
  data?.flatMap((category) => category.data ?? []) ?? [];

export const allItems = (worksheets = shown()) => worksheets.flatMap(itemsOf);

/** The worksheet to go on with: the first that is not submitted, or else the first. */
export const nextWorksheet = (worksheets: StrategyWorksheet[]) =>
  worksheets.find(({ selfStatus }) => selfStatus === 'UN_SUBMITTED') ?? worksheets[0];

export const showNextWorksheet = () =>
  useStrategyWorksheetsStore.setState(({ worksheets }) => ({ activeId: nextWorksheet(worksheets)?.id }));

/** The worksheet on screen; the one to go on with when that is none of the task. */
export const activeWorksheet = ({ worksheets, activeId }: Pick<WorksheetsState, 'worksheets' | 'activeId'>) =>
  worksheets.find(({ id }) => isSameId(id, activeId)) ?? nextWorksheet(worksheets);

/** Whether the worksheets are those of a task: another one may have been opened above it. */
export const isStrategyTaskShown = (taskId: ServiceId) => isSameId(allItems()[0]?.baseTaskId, taskId);

export const findWorksheet = (id?: ServiceId) => shown().find((worksheet) => isSameId(worksheet.id, id));

export const findItem = (id: ServiceId): StrategyCheckItem | undefined => {
  for (const worksheet of shown())
    for (const category of worksheet.data ?? [])
      for (const item of category.data ?? []) if (isSameId(item.id, id)) return item;
  return undefined;
};

/** An item with the user's own answer. */
export const findAnswered = (id: ServiceId) =>
  useStrategyWorksheetsStore.getState().isPreview ? undefined : findItem(id);

/** The list with the entries changed that `by` changes; the same list when it changes none. */
const mapChanged = <Entry>(list: Entry[], by: (entry: Entry) => Entry): Entry[] => {
  const mapped = list.map(by);
  return mapped.some((entry, index) => entry !== list[index]) ? mapped : list;
};

/** The same for the `data` of a worksheet or a category. */
const withData = <Entry, Holder extends { data?: Entry[] }>(
  holder: Holder & { data?: Entry[] },
  by: (entry: Entry) => Entry,
): Holder => {
  if (!holder.data) return holder;
  const data = mapChanged(holder.data, by);
  return data === holder.data ? holder : { ...holder, data };
};

/** The worksheets with the items changed that `by` changes; all others stay the same objects and need not be drawn again. */
const mapItems = (worksheets: StrategyWorksheet[], by: (item: StrategyCheckItem) => StrategyCheckItem) =>
  mapChanged(worksheets, (worksheet) =>
    withData(worksheet, (category: StrategyCategory) => withData(category, by)),
  );

/** The worksheets with some items open, whatever was answered. */
export const withOpen = (worksheets: StrategyWorksheet[], ids: ReadonlySet<string>) =>
  mapItems(worksheets, (item) =>
    ids.has(String(item.id)) ? { ...item, filled: false, reviewed: false } : item,
  );

/** Changes an item, wherever it stands by now. */
export const changeItem = (id: ServiceId, change: Partial<StrategyCheckItem>) => {
  const worksheets = mapItems(shown(), (item) => {
    if (!isSameId(item.id, id)) return item;
    const next = { ...item, ...change };
    return { ...next, filled: isFilled(next), reviewed: isReviewed(next) };
  });
  const { isPreview } = useStrategyWorksheetsStore.getState();
  if (!isPreview && worksheets !== shown()) useStrategyWorksheetsStore.getState().setWorksheets(worksheets);
};

/** Notes that a worksheet was submitted or withdrawn. */
export const setSelfStatus = (id: ServiceId, selfStatus: StrategyWorksheet['selfStatus']) =>
  useStrategyWorksheetsStore
    .getState()
    .setWorksheets(
      shown().map((worksheet) => (isSameId(worksheet.id, id) ? { ...worksheet, selfStatus } : worksheet)),
    );

const ofWorksheet = (worksheets: StrategyWorksheet[], id?: ServiceId) =>
  allItems(id === undefined ? worksheets : worksheets.filter((worksheet) => isSameId(worksheet.id, id)));

/** The products without an expiry time, and the required items without an answer; of one worksheet or of all. */
export const selectOpenItems = (worksheets: StrategyWorksheet[]) => ({
  filterValidityItems: (worksheetId?: ServiceId) =>
    ofWorksheet(worksheets, worksheetId).filter(({ validityDetails }) => !validityDetails?.length),
  filterOtherItems: (worksheetId?: ServiceId) =>
    ofWorksheet(worksheets, worksheetId).filter((item) => !item.filled && isNecessary(item)),
});

export const useActions = () => {
  const worksheets = useStrategyWorksheetsStore((state) => state.worksheets);
  return useMemo(() => selectOpenItems(worksheets), [worksheets]);
};
