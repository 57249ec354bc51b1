import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { Pressable, View } from 'react-native';
import { formatDateToUTC } from '@/shell/formatDateToUTC';
import { useAuth } from '@/shell/stores/useAuth';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { Checkbox } from '@/ui/components/checkbox/Checkbox';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { TypeSelected } from '@/ui/components/typeSelected/TypeSelected';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { pickDays } from '../pickDays';
import { useRectification } from '../stores/useRectification';
import type { IssueStatus } from '../types';
import type { IssueListFilter } from './issueFilter';
import { statusEnum } from './issueTables';

const statuses: IssueStatus[] = ['WAIT_REFORM', 'WAIT_AUDIT', 'REFORMED'];
const statusMenu = statuses.map((value) => ({ name: statusEnum[value], value }));

interface IssueFilterBarProps {
  filter: IssueListFilter;
  onChange: (change: Partial<IssueListFilter>) => void;
  onOpenSheet: () => void;
}

export function IssueFilterBar({ filter, onChange, onOpenSheet }: IssueFilterBarProps) {
  const navigation = useNavigation();
  const userId = useAuth(({ user }) => user?.shUserId);
  const { shopIds, setShopIds } = useRectification();
  const { run } = useRunOnce();
  const { pageType, status, startDate, endDate, disinfectionUserId } = filter;
  const [shop] = shopIds;
  const monthDay = (day: string) => dayjs(day).format('MM/DD');

  const chooseDays = async () => {
    const days = await pickDays({
      start: startDate,
      end: endDate,
      maxDate: dayjs().endOf('day'),
      mostDays: 91,
    });
    if (!days) return;
    onChange({
      startDate: formatDateToUTC(days.start.startOf('day')),
      endDate: formatDateToUTC(days.end.endOf('day')),
    });
  };

  const chooseStatus = async () => {
    const { value } = await actionSheet({ title: '整改状态', selectedValue: status, menuItems: statusMenu });
    // A menu that is closed without a choice lifts the one made before, as that of the types does.
    onChange({ status: value as IssueStatus | undefined });
  };

  const hasStatus = pageType !== 'wait';
  return (
    <View className="bg-white px-3 py-2">
      <View className="flex-row items-center gap-1.5">
        <TypeSelected
          className="px-1.5"
          textClassName="text-xs"
          title={`${monthDay(startDate)}-${monthDay(endDate)}`}
          onPress={() => run(chooseDays)}
        />
        <TypeSelected
          className="shrink px-1.5"
          textClassName="text-xs"
          title={shop?.shopName || '全部门店'}
          isClear={!!shop}
          onPress={() => navigation.navigate('ShopSelection', { notEditOverallType: 'rect' })}
          onClear={() => setShopIds()}
        />
        {hasStatus && (
          <TypeSelected
            className="px-1.5"
            textClassName="text-xs"
            title={status ? statusEnum[status] : '整改状态'}
            isClear={!!status}
            onPress={() => run(chooseStatus)}
            onClear={() => onChange({ status: undefined })}
          />
        )}
        <Pressable
          accessibilityRole="button"
          className="ml-auto min-h-10 flex-row items-center gap-1 pl-2 active:opacity-60"
          onPress={onOpenSheet}
        >
          <Text className="text-xs">筛选</Text>
          <Icon name="search-solid" className="size-3.5" />
        </Pressable>
      </View>
      {hasStatus && (
        <Checkbox
          className="mt-1 self-start py-1"
          label="看我提交的"
          value={!!disinfectionUserId}
          onChange={() => onChange({ disinfectionUserId: disinfectionUserId ? undefined : userId })}
        />
      )}
    </View>
  );
}
