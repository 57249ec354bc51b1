import { create } from 'zustand';
import type {
  SelfCategory,
  SelfCheckItem,
  SelfTaskDetail,
  ServiceId,
  ShopCheckContent,
  ValidityDto,
} from './types';

/** The task on screen; empty when there is none. */
export type OpenTask = Partial<SelfTaskDetail>;

interface SelfState {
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
  list: Entry[] | null | undefined,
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

/** The last answers of items that have left the screen, by the item's id: photos may still be on their way. */
const earlierAnswers = new Map<number, ShopCheckContent>();

const keepAnswers = ({ worksheets }: OpenTask) => {
  for (const { categories } of worksheets ?? [])
    for (const { items } of categories ?? [])
      for (const { taskWorksheetItemId, shopCheckContent } of items ?? [])
        earlierAnswers.set(taskWorksheetItemId, shopCheckContent ?? {});
};

/** The self-check task on screen, with the answers that the service has taken. */
export const useSelfStore = create<SelfState>()((set, get) => ({
  selfTaskDetail: {},
  setSelfTaskDetail: (selfTaskDetail) => {
    keepAnswers(get().selfTaskDetail);
    set({ selfTaskDetail });
  },
  resetSelfTaskDetail: () => get().setSelfTaskDetail({}),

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

/** The task on screen as it is now. */
export const shownTask = () => useSelfStore.getState().selfTaskDetail;

/** Whether the task with an id is the one on screen; a link gives the id as text. */
export const isTaskShown = (id: ServiceId) => String(shownTask().id) === String(id);

/** An item of the task on screen with its place in it, as they are now. */
export const findCheckItem = (taskWorksheetItemId: number) => {
  const worksheets = shownTask().worksheets ?? [];
  for (const [worksheetIndex, worksheet] of worksheets.entries()) {
    for (const [categoryIndex, category] of (worksheet.categories ?? []).entries()) {
      const itemIndex =
        category.items?.findIndex((item) => item.taskWorksheetItemId === taskWorksheetItemId) ?? -1;
      const item = category.items?.[itemIndex];
      if (item) return { item, worksheetIndex, categoryIndex, itemIndex };
    }
  }
  return undefined;
};

/** The answer of an item, on screen or not, as the app knows it last; undefined when it was never loaded. */
export const findAnswer = (taskWorksheetItemId: number) => {
  const found = findCheckItem(taskWorksheetItemId);
  return found ? (found.item.shopCheckContent ?? {}) : earlierAnswers.get(taskWorksheetItemId);
};

/** Notes an answer that the service has taken. */
export const noteAnswer = (answer: ShopCheckContent, taskWorksheetItemId: number) => {
  const place = findCheckItem(taskWorksheetItemId);
  if (!place) {
    earlierAnswers.set(taskWorksheetItemId, answer);
    return;
  }
  const { worksheetIndex, categoryIndex, itemIndex } = place;
  useSelfStore
    .getState()
    .updateWorksheet(answer, taskWorksheetItemId, worksheetIndex, categoryIndex, itemIndex);
};
