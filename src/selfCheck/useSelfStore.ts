import { create } from 'zustand';
import { emptyAtLoginEnd } from '@/shell/loginEnd';
import type { TaskOwner } from '@/task/answering/useTaskOnScreen';
import { isSameId } from '@/task/isSameId';
import type {
  SelfCategory,
  SelfCheckItem,
  SelfTaskDetail,
  ServiceId,
  ShopCheckContent,
  ValidityDto,
} from '@/task/types';

/** The task on screen; empty when there is none. */
export type OpenTask = Partial<SelfTaskDetail>;

interface SelfState extends TaskOwner {
  selfTaskDetail: OpenTask;
  setSelfTaskDetail(task: OpenTask): void;
  resetSelfTaskDetail(): void;
  /** Merges fields into the answer of an item of a category, which is found by its index or else by its id. */
  updateWorksheet(
    answer: ShopCheckContent,
    taskWorksheetItemId: number,
    worksheetIndex: number,
    categoryIndex: number,
    itemIndex?: number,
  ): void;
  /** Replaces a product of a category, which is found in the same way. */
  updateValidItem(
    product: ValidityDto,
    taskItemId: ServiceId,
    worksheetIndex: number,
    categoryIndex: number,
    index?: number,
  ): void;
}

const changeAt = <Entry>(
  list: Entry[] | undefined,
  index: number,
  change: (entry: Entry) => Entry,
): Entry[] => (list ?? []).map((entry, at) => (at === index ? change(entry) : entry));

const categoryOf = (task: OpenTask, worksheetIndex: number, categoryIndex: number) =>
  task.worksheets?.[worksheetIndex]?.categories?.[categoryIndex];

/** The task with one category changed; all that lies beside the way to it stays the same object. */
const changeCategory = (
  task: OpenTask,
  worksheetIndex: number,
  categoryIndex: number,
  change: (category: SelfCategory) => SelfCategory,
): OpenTask => ({
  ...task,
  worksheets: changeAt(task.worksheets, worksheetIndex, (worksheet) => ({
    ...worksheet,
    categories: changeAt(worksheet.categories, categoryIndex, change),
  })),
});

/** The self-check task on screen, with the answers as the user has given them last. */
export const useSelfStore = create<SelfState>()((set, get) => ({
  selfTaskDetail: {},
  setSelfTaskDetail: (selfTaskDetail) => set({ selfTaskDetail }),
  resetSelfTaskDetail: () => set({ selfTaskDetail: {} }),

  updateWorksheet: (answer, taskWorksheetItemId, worksheetIndex, categoryIndex, itemIndex) => {
    const task = get().selfTaskDetail;
    const items = categoryOf(task, worksheetIndex, categoryIndex)?.items ?? [];
    const index = itemIndex ?? items.findIndex((item) => item.taskWorksheetItemId === taskWorksheetItemId);
    if (items[index]?.taskWorksheetItemId !== taskWorksheetItemId) return;
    const merge = (item: SelfCheckItem) => ({
      ...item,
      shopCheckContent: { ...item.shopCheckContent, ...answer },
    });
    set({
      selfTaskDetail: changeCategory(task, worksheetIndex, categoryIndex, (category) => ({
        ...category,
        items: changeAt(category.items, index, merge),
      })),
    });
  },

  updateValidItem: (product, taskItemId, worksheetIndex, categoryIndex, index) => {
    const task = get().selfTaskDetail;
    const products = categoryOf(task, worksheetIndex, categoryIndex)?.validityDtos ?? [];
    const at = index ?? products.findIndex((entry) => entry.taskItemId === taskItemId);
    if (products[at]?.taskItemId !== taskItemId) return;
    set({
      selfTaskDetail: changeCategory(task, worksheetIndex, categoryIndex, (category) => ({
        ...category,
        validityDtos: changeAt(category.validityDtos, at, () => product),
      })),
    });
  },
}));
emptyAtLoginEnd(useSelfStore);

/** The task on screen as it is now. */
export const shownTask = () => useSelfStore.getState().selfTaskDetail;

/** Whether the task with an id is the one on screen. */
export const isTaskShown = (id: ServiceId) => isSameId(shownTask().id, id);

/** Where a worksheet of the task on screen stands now, or -1: each load may leave out what is submitted. */
export const indexOfWorksheet = (worksheetId?: ServiceId) =>
  (shownTask().worksheets ?? []).findIndex((each) => isSameId(each.worksheetId, worksheetId));

export const findWorksheet = (worksheetId?: ServiceId) =>
  shownTask().worksheets?.[indexOfWorksheet(worksheetId)];

/** An entry of the task on screen with its place in it, as they are now. */
const findEntry = <Entry>(
  entriesOf: (category: SelfCategory) => Entry[] | undefined,
  isSought: (entry: Entry) => boolean,
) => {
  for (const [worksheetIndex, worksheet] of (shownTask().worksheets ?? []).entries()) {
    for (const [categoryIndex, category] of (worksheet.categories ?? []).entries()) {
      const index = entriesOf(category)?.findIndex(isSought) ?? -1;
      const entry = entriesOf(category)?.[index];
      if (entry) return { entry, worksheetIndex, categoryIndex, index };
    }
  }
  return undefined;
};

export const findCheckItem = (taskWorksheetItemId: number) =>
  findEntry(
    ({ items }) => items,
    (item) => item.taskWorksheetItemId === taskWorksheetItemId,
  );

export const findProduct = (taskItemId: ServiceId) =>
  findEntry(
    ({ validityDtos }) => validityDtos,
    (product) => product.taskItemId === taskItemId,
  );
