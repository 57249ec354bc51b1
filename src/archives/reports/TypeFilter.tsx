/*
 * Draws the filter bar over the reports and turns what is chosen there into changes for the
 * parent, which holds the filter values. Days go out as a pair through onChooseDays, while type,
 * company and worksheet go out through onChange as the one field that changed. The companies can
 * be loaded by pressing their chip.
 */
import dayjs from 'dayjs';
import { useDisinfectionFirms } from '@/disinfection/disinfectionApi';
import { DaysChip, FilterBar, FilterChip, TypeChip } from '@/disinfection/FilterBar';
import { useReportFilterPanel } from '@/disinfection/reportCentre/useReportFilterPanel';
import type { DisinfectionCompany } from '@/disinfection/types';
import { pickSpan } from '@/ui/components/rangeCalendar/pickSpan';
import { useLoadAtPress } from '@/ui/hooks/useLoadAtPress';
import type { ReportDays, ShopReportFilters } from './reportFilters';

interface TypeFilterProps {
  filters: ShopReportFilters;
  days: ReportDays;
  onChooseDays: (days: ReportDays) => void;
  /**
   * Merged over the current filters by the parent, so a field passed as undefined clears that
   * filter.
   */
  onChange: (change: Partial<ShopReportFilters>) => void;
}

/**
 * The menu works with text values, so the id becomes a string here; on a choice the company is
 * looked up again to hand on the id in its own type.
 */
const entryOf = ({ id, name = '' }: DisinfectionCompany) => ({ name, value: String(id) });

export function TypeFilter({ filters, days, onChooseDays, onChange }: TypeFilterProps) {
  const firms = useDisinfectionFirms();
  const { data: companies } = firms;
  const loadCompanies = useLoadAtPress(firms);
  const openPanel = useReportFilterPanel({
    title: '筛选',
    isShowPositive: false,
    onApply: (workSheetId) => onChange({ workSheetId }),
  });
  const { reportCreateTimeStart, reportCreateTimeEnd } = days;
  const monthDay = (day: string) => dayjs(day).format('MM-DD');

  const chooseDays = async () => {
    const { startDate, endDate } =
      (await pickSpan({
        startDate: reportCreateTimeStart,
        endDate: reportCreateTimeEnd,
        maxDate: dayjs().endOf('day'),
      })) ?? {};
    // Leaving the picker without a start day keeps the days as they are.
    if (!startDate) return;
    // A single day comes without an end and then counts for both: 9 February gives 2026-02-09
    // twice.
    onChooseDays({
      reportCreateTimeStart: dayjs(startDate).format('YYYY-MM-DD'),
      reportCreateTimeEnd: dayjs(endDate ?? startDate).format('YYYY-MM-DD'),
    });
  };

  return (
    <FilterBar isEven onOpenPanel={openPanel}>
      <DaysChip
        isEven
        title={`${monthDay(reportCreateTimeStart)}/${monthDay(reportCreateTimeEnd)}`}
        onPress={chooseDays}
      />
      <TypeChip
        type={filters.disinfectionType}
        onChange={(disinfectionType) => onChange({ disinfectionType })}
      />
      <FilterChip
        title="消杀公司"
        menuItems={companies?.map(entryOf)}
        loadItems={async () => (await loadCompanies())?.map(entryOf)}
        allowClear
        onChange={(value) =>
          onChange({ disinfectionCompanyId: companies?.find(({ id }) => String(id) === value)?.id })
        }
        onClear={() => onChange({ disinfectionCompanyId: undefined })}
      />
    </FilterBar>
  );
}
