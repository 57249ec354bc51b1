import type { MenuItem } from '@/ui/components/actionSheet/ActionSheetListItem';
import { DisinfectionTypeEnum, TaskStatusEnum } from './disinfectionEnums';

const options = <Codes extends Record<string, string>>(codes: Codes, ...names: (keyof Codes & string)[]) =>
  names.map((name): Required<MenuItem> => ({ name, value: codes[name] as string }));

/** Of a disinfection company's tasks. */
export const taskStatusList = options(TaskStatusEnum, '全部', '待开始', '进行中', '中止', '已完成', '已关闭');

/** Of a shop's emergency requests. */
export const disinfectStatusList = options(
  TaskStatusEnum,
  '全部',
  '待分配',
  '待开始',
  '进行中',
  '已完成',
  '已驳回',
);

export const taskTypeList = options(
  DisinfectionTypeEnum,
  '全部',
  '日常消杀',
  '紧急消杀',
  '一道结构消杀',
  '二道结构消杀',
);

/** Of the issues that reports have raised. */
export const issueTypeList = options(
  DisinfectionTypeEnum,
  '一道结构消杀',
  '二道结构消杀',
  '日常消杀',
  '紧急消杀',
);

/** Of the finished reports. */
export const reportTypeList = options(
  DisinfectionTypeEnum,
  '全部',
  '一道结构消杀',
  '二道结构消杀',
  '日常消杀',
  '紧急消杀',
);
