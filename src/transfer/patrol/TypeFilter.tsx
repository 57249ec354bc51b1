import dayjs from 'dayjs';
import { useMemo } from 'react';
import { PersonFilter } from '@/diagnosis/PersonFilter';
import { type DaySpan, toDateRange, toDaySpan } from '@/task/daySpan';
import type { ServiceId } from '@/task/types';
import { Dropdown } from '@/ui/components/dropdown/Dropdown';
import { isTooLong } from '@/ui/components/rangeCalendar/pickSpan';
import {
  type ApplyForStatus,
  type ConfirmStatus,
  permissionsOutsideStatusList,
  TransferApplyForTabKeys as Tab,
  TaskTypeEnum,
  type TransferTaskType,
  transferStatusList,
} from '../transferStates';

/** What narrows the lists down; one set for all tabs. */
export interface ApplicationFilters extends DaySpan {
  pageSize: number;
  status?: ApplyForStatus;
  confirmStatuses?: ConfirmStatus[];
  /** The applicant. */
  userId?: ServiceId;
  taskType?: TransferTaskType;
}

interface TypeFilterProps {
  tab: Tab;
  filters: ApplicationFilters;
  /** The span that a reset restores. */
  initial: DaySpan;
  onChange: (change: Partial<ApplicationFilters>) => void;
}

const statuses = transferStatusList.map(({ label, value }) => ({ label, value: value as ApplyForStatus }));
const handledStatuses = statuses.filter(({ value }) => value !== 'CANCELED');
const taskTypes = Object.entries(TaskTypeEnum).map(([label, value]) => ({ label, value }));

export function TypeFilter({ tab, filters, initial, onChange }: TypeFilterProps) {
  const range = useMemo(() => toDateRange(filters), [filters]);
  const reset = useMemo(() => toDateRange(initial), [initial]);
  const today = useMemo(() => dayjs().endOf('day').toDate(), []);
  const confirmations = {
    options: permissionsOutsideStatusList,
    value: filters.confirmStatuses ?? [],
    onChange: (chosen: ConfirmStatus[]) => onChange({ confirmStatuses: chosen.length ? chosen : undefined }),
  };
  return (
    <Dropdown className="px-2" titleTextClassName="text-xs" iconClassName="size-3">
      {tab !== Tab.我提交的 && (
        <PersonFilter
          value={filters.userId}
          onChange={(userId) => onChange({ userId: userId ?? undefined })}
        />
      )}
      <Dropdown.Time
        method="Range"
        titleFormat="M/D"
        titleClassName="flex-[1.25]"
        value={range}
        initialValue={reset}
        max={today}
        diasbledDate={([startDate, endDate]) => isTooLong({ startDate, endDate })}
        onConfirm={(days) => onChange(toDaySpan(days))}
      />
      {tab === Tab.权限外转办 ? (
        <Dropdown.Multiple placeholder="状态" {...confirmations} />
      ) : (
        <Dropdown.Item
          cancellable
          placeholder="状态"
          options={tab === Tab.我处理的 ? handledStatuses : statuses}
          value={filters.status}
          onChange={(status) => onChange({ status: status ?? undefined })}
        />
      )}
      <Dropdown.Item
        cancellable
        placeholder="任务类型"
        options={taskTypes}
        value={filters.taskType}
        onChange={(taskType) => onChange({ taskType: taskType ?? undefined })}
      />
      {tab === Tab.我提交的 && (
        <Dropdown.Multiple placeholder="第三巡检人状态" titleClassName="flex-[1.5]" {...confirmations} />
      )}
    </Dropdown>
  );
}
