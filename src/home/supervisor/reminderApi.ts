import { useQuery } from '@tanstack/react-query';
import { licensePaths } from '@/archives/license/licenseApi';
import { orNull } from '@/http/orNull';
import { http } from '@/shell/http/HTTPClient';
import type { ShopInfoItem } from '@/shell/stores/types';
import type { KeyedOptions } from '@/task/taskApi/options';
import { supervisorPaths } from '@/visit/supervisorApi/supervisorPaths';
import { useFocusedQuery } from '../shared/useFocusedQuery';

type ReminderOptions<Data> = Omit<KeyedOptions<Data | null, never>, 'params'>;

interface AlarmCount {
  alarmLevel: string;
  count: number;
}

interface DiagnosticWeekly {
  begin?: string;
  end?: string;
  shopCount?: number;
  avgScore?: number | string;
  /** In older replies they are `alarmCountVOS`. */
  alarmCounts?: AlarmCount[];
  alarmCountVOS?: AlarmCount[];
}

const useReminder = <Data>(path: string, options: ReminderOptions<Data>) =>
  useQuery({ ...options, queryFn: () => orNull(http.get<Data>(path)) });

const useQueryDiagnosticWeekly = (options: ReminderOptions<DiagnosticWeekly>) =>
  useReminder('/qv-api/corp/diagnostic/period/current/statistics', options);

/** The same of the task service. */
const useNewQueryDiagnosticWeekly = (options: ReminderOptions<DiagnosticWeekly>) =>
  useReminder('/jx-api/corp/diagnostic/period/current/statistics', options);

/** How the user's shops did in the current week of diagnosis, by the service that the card stands for. */
export const useWeekOfShops = (isGrayUser: boolean) => {
  const key = isGrayUser ? 'diagnosticWeeklyReportNew' : 'diagnosticWeeklyReport';
  const useStatistics = isGrayUser ? useNewQueryDiagnosticWeekly : useQueryDiagnosticWeekly;
  const {
    alarmCountVOS = [],
    alarmCounts = alarmCountVOS,
    ...week
  } = useStatistics(useFocusedQuery(key)).data ?? {};
  return { ...week, alarmCounts };
};

/** The shops with food-safety issues that were not put right in time. */
export const useQueryAuditRectificationTaskCount = (options: ReminderOptions<ShopInfoItem[]>) =>
  useReminder(supervisorPaths.auditRectificationTaskCount, options);

/** The shops whose licences expire. */
export const useQueryExpiredAlert = (options: ReminderOptions<ShopInfoItem[]>) =>
  useReminder(licensePaths.expiredAlert, options);
