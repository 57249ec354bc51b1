/*
 * Draws the row of filters above the application lists and reports changes as partial filters. It
 * holds no state: filters and days come from the parent, and two separate callbacks return them.
 * The tab decides which controls appear, so the applicant is not offered among one's own
 * applications, and the confirmation filter appears under different names in two tabs.
 */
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

/** What narrows the lists down beside the days; one set for all tabs. */
export interface ApplicationFilters {
  pageSize: number;
  status?: ApplyForStatus;
  /**
   * Undefined stands for no restriction; an emptied selection is stored that way too.
   */
  confirmStatuses?: ConfirmStatus[];
  /** The applicant. */
  userId?: ServiceId;
  taskType?: TransferTaskType;
}

interface TypeFilterProps {
  tab: Tab;
  filters: ApplicationFilters;
  days: DaySpan;
  /** The days that a reset restores. They end with today. */
  standard: DaySpan;
  onChooseDays: (days: DaySpan) => void;
  onChange: (change: Partial<ApplicationFilters>) => void;
}

/**
 * The cast narrows the list's values to the filter's type and is not checked at run time.
 */
const statuses = transferStatusList.map(({ label, value }) => ({ label, value: value as ApplyForStatus }));
/**
 * The tab 我处理的 does not offer CANCELED; 我提交的 offers the full list.
 */
const handledStatuses = statuses.filter(({ value }) => value !== 'CANCELED');
/**
 * The enum's member names become the labels the user reads.
 */
const taskTypes = Object.entries(TaskTypeEnum).map(([label, value]) => ({ label, value }));

export function TypeFilter({ tab, filters, days, standard, onChooseDays, onChange }: TypeFilterProps) {
  // Serves twice: as the span a reset restores, and through its end as the latest day that can be
  // picked.
  const reset = toDateRange(standard);
  // Shared by 状态 in 权限外转办 and 第三巡检人状态 in 我提交的. The tab conditions exclude each other, so one of
  // them at most is on screen.
  const confirmations = {
    options: permissionsOutsideStatusList,
    value: filters.confirmStatuses ?? [],
    // Unticking the last status yields [], which is turned into undefined so the filters match
    // those of a tab without this restriction.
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
        value={toDateRange(days)}
        initialValue={reset}
        max={reset[1]}
        diasbledDate={([startDate, endDate]) => isTooLong({ startDate, endDate })}
        onConfirm={(picked) => onChooseDays(toDaySpan(picked))}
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
