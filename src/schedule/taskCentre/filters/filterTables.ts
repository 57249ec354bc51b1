/** By what the shop's self-checks are filtered. */

export const FilterEnum = { TaskType: 'TaskType', ShopList: 'ShopList', TaskStatus: 'TaskStatus' } as const;
export type Filter = keyof typeof FilterEnum;

export const FilterTypeEnum = { Day: 'DAY', Week: 'WEEK', Month: 'MONTH' } as const;

/**
 * The order here carries over to `taskStatusMap` only by hand; the panel follows the map.
 */
export const FilterStatusEnum = {
  IN_PROGRESS: 'IN_PROGRESS',
  EXPIRED: 'EXPIRED',
  COMPLETED: 'COMPLETED',
  OVERDUE: 'OVERDUE',
} as const;

export interface FilterOption<Value extends string = string> {
  label: string;
  value: Value;
}

/** The chips in their order. */
export const filterType: FilterOption<Filter>[] = [
  { label: '类型', value: FilterEnum.TaskType },
  { label: '全部门店', value: FilterEnum.ShopList },
  { label: '状态', value: FilterEnum.TaskStatus },
];

/**
 * Keyed by plain string, since the store keeps the type as one. A value without an entry gives
 * undefined, which the chips turn into an empty text.
 */
export const taskTypeMap: Readonly<Record<string, string>> = {
  [FilterTypeEnum.Day]: '日任务',
  [FilterTypeEnum.Week]: '周任务',
  [FilterTypeEnum.Month]: '月任务',
};

/**
 * EXPIRED is labelled as late but still running, OVERDUE as closed, so the two must not be
 * swapped.
 */
export const taskStatusMap: Readonly<Record<string, string>> = {
  [FilterStatusEnum.IN_PROGRESS]: '进行中',
  [FilterStatusEnum.EXPIRED]: '逾期进行中',
  [FilterStatusEnum.COMPLETED]: '已提交',
  [FilterStatusEnum.OVERDUE]: '已关闭',
};

/**
 * Turns { DAY: '日任务' } into [{ label: '日任务', value: 'DAY' }]. Object.entries keeps the order in
 * which such keys were written, so the order of a table is the order in its panel.
 */
const optionsOf = (names: Readonly<Record<string, string>>) =>
  Object.entries(names).map(([value, label]): FilterOption => ({ label, value }));

export const taskTypeSelection = optionsOf(taskTypeMap);
export const taskStatusSelection = optionsOf(taskStatusMap);
