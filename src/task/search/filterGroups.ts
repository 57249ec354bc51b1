import { CheckWayCNToEnEnum } from '@/task/vocabulary/taskCommonEnums';
import type { FilterTypeOption } from '@/ui/components/dropdown/tags/tagChoice';

/** A group of a filter panel: no choice, and the codes by their labels. */
export const filterGroup = (
  title: string,
  titleKey: string,
  codes: Readonly<Record<string, string>>,
): FilterTypeOption => ({
  title,
  titleKey,
  items: [{ label: '全部' }, ...Object.entries(codes).map(([label, value]) => ({ label, value }))],
});

const { 到店巡检, 食安线下稽核, 食安线上稽核, 诊断巡检, 食安稽核到店辅导 } = CheckWayCNToEnEnum;

/** The kinds of patrols that can be filtered by. */
export const patrolKinds = { 到店巡检, 食安线下稽核, 食安线上稽核, 诊断巡检, 食安稽核到店辅导 };

export const diagnosisGroup = filterGroup('诊断类型', 'alarmLevel', {
  倔强青铜: 'ORANGE',
  秩序白银: 'RED',
  尊贵铂金: 'YELLOW',
  至尊星耀: 'GREEN',
  传奇王者: 'WHITE',
});
