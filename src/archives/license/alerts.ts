import dayjs, { type Dayjs } from 'dayjs';
import type { CodeOf } from '@/task/vocabulary/taskConfigEnums';

/** What is wrong with a shop's certificates. */
export const AlarmType = {
  三证不一致: 'INCONSISTENCY',
  营业执照: 'BUSINESS_LICENSE',
  许可证: 'FOOD_BUSINESS_LICENSE',
  合同: 'CONTRACT',
} as const;
export type AlarmType = CodeOf<typeof AlarmType>;

export const alarmTypeMap: Record<AlarmType, string> = {
  INCONSISTENCY: '三证不一致',
  BUSINESS_LICENSE: '营业执照即将到期',
  FOOD_BUSINESS_LICENSE: '许可证即将到期',
  CONTRACT: '合同即将到期',
};

export const expiredAlarmTypeMap: Record<AlarmType, string> = {
  INCONSISTENCY: '三证不一致',
  BUSINESS_LICENSE: '营业执照过期',
  FOOD_BUSINESS_LICENSE: '许可证过期',
  CONTRACT: '合同过期',
};

export interface LicenseAlert {
  alarmType: AlarmType;
  /** The day on which the document expires. */
  localDate?: string;
  /** The last day on which the shop may submit its new certificates. */
  limitDate?: string;
}

/** Whether a day has passed; a missing one has not. */
export const isOver = (day: string | null | undefined, now: Dayjs = dayjs()) =>
  !!day && dayjs(day).isBefore(now.startOf('day'));

/** What an alert says at a time; empty for a kind that the app doesn't know. */
export const alertText = ({ alarmType, localDate }: LicenseAlert, now?: Dayjs) =>
  (isOver(localDate, now) ? expiredAlarmTypeMap : alarmTypeMap)[alarmType] ?? '';

/** The last moment at which the first of the alerts can be answered, in local time. */
export const updateDeadline = (alerts: LicenseAlert[] = []) => {
  const [first] = alerts.flatMap(({ limitDate }) => limitDate ?? []).sort();
  return first && dayjs(first).endOf('day').format('YYYY-MM-DD HH:mm:ss');
};
