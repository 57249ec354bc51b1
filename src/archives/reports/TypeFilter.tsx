import dayjs from 'dayjs';
import { Pressable, View } from 'react-native';
import { useDisinfectionFirms } from '@/disinfection/disinfectionApi';
import type { DisinfectionType } from '@/disinfection/disinfectionEnums';
import { taskTypeList } from '@/disinfection/disinfectionFilterOptions';
import { pickDays } from '@/disinfection/pickDays';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { TypeSelected } from '@/ui/components/typeSelected/TypeSelected';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import type { ReportFilters } from './reportFilters';
import { useFilterPanel } from './useFilterPanel';

interface TypeFilterProps {
  filters: ReportFilters;
  onChange: (change: Partial<ReportFilters>) => void;
}

const chip = 'flex-1 justify-center px-1';
const chipText = 'text-xs';

export function TypeFilter({ filters, onChange }: TypeFilterProps) {
  const { data: companies, refetch } = useDisinfectionFirms();
  const { run } = useRunOnce();
  const openPanel = useFilterPanel({
    title: '筛选',
    isShowPositive: false,
    onApply: (workSheetId) => onChange({ workSheetId }),
  });
  const { reportCreateTimeStart, reportCreateTimeEnd } = filters;
  const loadCompanies = () => refetch({ throwOnError: true, cancelRefetch: false });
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
    <View className="flex-row items-center gap-1 bg-white px-2 py-2">
      <TypeSelected
        className={cn(chip, 'flex-[1.3]')}
        textClassName={chipText}
        title={`${monthDay(reportCreateTimeStart)}/${monthDay(reportCreateTimeEnd)}`}
        onPress={() => run(chooseDays)}
      />
      <TypeSelected
        className={chip}
        textClassName={chipText}
        title="任务类型"
        menuItems={taskTypeList}
        initValue="ALL"
        isClear={!!filters.disinfectionType}
        onChange={(value) =>
          onChange({ disinfectionType: value === 'ALL' ? undefined : (value as DisinfectionType) })
        }
        onClear={() => onChange({ disinfectionType: undefined })}
      />
      <TypeSelected
        className={chip}
        textClassName={chipText}
        title="消杀公司"
        menuItems={companies?.map(({ id, name }) => ({ name, value: String(id) }))}
        allowClear
        // Without the companies there is nothing to choose from.
        onPress={companies ? undefined : () => run(() => withLoading('加载中', loadCompanies))}
        onChange={(value) =>
          onChange({ disinfectionCompanyId: companies?.find(({ id }) => String(id) === value)?.id })
        }
        onClear={() => onChange({ disinfectionCompanyId: undefined })}
      />
      <Pressable
        accessibilityRole="button"
        className="flex-[0.8] flex-row items-center justify-center gap-1 py-2 active:opacity-60"
        onPress={openPanel}
      >
        <Text className="text-xs">筛选</Text>
        <Icon name="search-solid" className="size-3.5" />
      </Pressable>
    </View>
  );
}
