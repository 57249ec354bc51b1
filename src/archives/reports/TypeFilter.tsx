import dayjs from 'dayjs';
import { useDisinfectionFirms } from '@/disinfection/disinfectionApi';
import { DaysChip, FilterBar, FilterChip, TypeChip } from '@/disinfection/FilterBar';
import { useReportFilterPanel } from '@/disinfection/reportCentre/useReportFilterPanel';
import type { DisinfectionCompany } from '@/disinfection/types';
import { pickDays } from '@/task/pickDays';
import { useInSight } from '@/ui/components/tabs/Sight';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import type { ShopReportFilters } from './reportFilters';

interface TypeFilterProps {
  filters: ShopReportFilters;
  onChange: (change: Partial<ShopReportFilters>) => void;
}

const entryOf = ({ id, name = '' }: DisinfectionCompany) => ({ name, value: String(id) });

export function TypeFilter({ filters, onChange }: TypeFilterProps) {
  const isInSight = useInSight();
  const { data: companies, refetch } = useDisinfectionFirms();
  const openPanel = useReportFilterPanel({
    title: '筛选',
    isShowPositive: false,
    onApply: (workSheetId) => onChange({ workSheetId }),
  });
  const { reportCreateTimeStart, reportCreateTimeEnd } = filters;
  const loadCompanies = async () => {
    const load = () => refetch({ throwOnError: true, cancelRefetch: false });
    const { data } = await withLoading('加载中', load);
    return isInSight() ? data?.map(entryOf) : undefined;
  };
  const monthDay = (day: string) => dayjs(day).format('MM-DD');

  const chooseDays = async () => {
    const days = await pickDays({
      start: reportCreateTimeStart,
      end: reportCreateTimeEnd,
      maxDate: dayjs().endOf('day'),
    });
    if (!days) return;
    onChange({
      reportCreateTimeStart: days.start.format('YYYY-MM-DD'),
      reportCreateTimeEnd: days.end.format('YYYY-MM-DD'),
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
        loadItems={loadCompanies}
        allowClear
        onChange={(value) =>
          onChange({ disinfectionCompanyId: companies?.find(({ id }) => String(id) === value)?.id })
        }
        onClear={() => onChange({ disinfectionCompanyId: undefined })}
      />
    </FilterBar>
  );
}
