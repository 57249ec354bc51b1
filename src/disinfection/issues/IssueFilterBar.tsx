/*
 * Draws the quick filters above the issue list: days, shop, status and a tick for the user's own
 * issues. It holds no filter state itself. Days go out through onChooseDays, status and tick
 * through onChange, but the shop is read from and cleared in the useRectification store. Rarer
 * filters are left to the panel that onOpenSheet opens.
 */
import dayjs from 'dayjs';
import { View } from 'react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { type DaySpan, toDaySpan } from '@/task/daySpan';
import { pickDays } from '@/task/pickDays';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { RadioGroup } from '@/ui/components/radioGroup/RadioGroupItem';
import { DaysChip, FilterBar, FilterChip, ShopChip } from '../FilterBar';
import { useRectification } from '../stores/useRectification';
import { TickRow } from '../TickRow';
import type { IssueStatus } from '../types';
import type { IssueListFilter } from './issueFilter';
import { statusEnum } from './issueTables';

/**
 * Their order here is the order in the menu.
 */
const statuses: IssueStatus[] = ['WAIT_REFORM', 'WAIT_AUDIT', 'REFORMED'];
const statusMenu = statuses.map((value) => ({ name: statusEnum[value], value }));

/**
 * Serves as the label of the tick and as its value in the group, so the two cannot drift apart.
 */
const own = '看我提交的';

interface IssueFilterBarProps {
  filter: IssueListFilter;
  days: DaySpan;
  onChooseDays: (days: DaySpan) => void;
  /**
   * Gets only the key that changes. An undefined value lifts that filter, so it must not be
   * skipped when merging.
   */
  onChange: (change: Partial<IssueListFilter>) => void;
  onOpenSheet: () => void;
}

export function IssueFilterBar(props: IssueFilterBarProps) {
  const { filter, days, onChooseDays, onChange, onOpenSheet } = props;
  const userId = useAuth(({ user }) => user?.shUserId);
  // Only the first of the chosen shops is shown on the chip, while clearing it calls setShopIds
  // without any ids.
  const [shop] = useRectification(({ shopIds }) => shopIds);
  const setShopIds = useRectification((state) => state.setShopIds);
  const { pageType, status, disinfectionUserId } = filter;
  const { startDate, endDate } = days;
  const monthDay = (day: string) => dayjs(day).format('MM/DD');

  // A picker closed without a choice leaves the days as they are, unlike the status menu. At most
  // 91 days can be picked, none later than today.
  const chooseDays = async () => {
    const picked = await pickDays({
      start: startDate,
      end: endDate,
      maxDate: dayjs().endOf('day'),
      mostDays: 91,
    });
    if (picked) onChooseDays(toDaySpan([picked.start.toDate(), picked.end.toDate()]));
  };

  const chooseStatus = async () => {
    const { value } = await actionSheet({ title: '整改状态', selectedValue: status, menuItems: statusMenu });
    // A menu that is closed without a choice lifts the one made before, as that of the types does.
    onChange({ status: value as IssueStatus | undefined });
  };

  // The filter holds the user's id itself, not a flag: set means ticked, undefined means issues of
  // everyone.
  const toggleOwn = () => onChange({ disinfectionUserId: disinfectionUserId ? undefined : userId });

  // The wait page offers neither the status chip nor the tick.
  const hasStatus = pageType !== 'wait';
  return (
    <>
      <FilterBar onOpenPanel={onOpenSheet}>
        <DaysChip title={`${monthDay(startDate)}-${monthDay(endDate)}`} onPress={chooseDays} />
        <ShopChip target="rect" shop={shop} onClear={() => setShopIds()} />
        {hasStatus && (
          <FilterChip
            title={status ? statusEnum[status] : '整改状态'}
            isClear={!!status}
            onPress={chooseStatus}
            onClear={() => onChange({ status: undefined })}
          />
        )}
      </FilterBar>
      {hasStatus && (
        <View className="bg-white px-3 pb-2">
          <RadioGroup
            className="self-start"
            mode="checkbox"
            value={disinfectionUserId ? own : undefined}
            onValueChange={toggleOwn}
          >
            <TickRow value={own} label={own} isChosen={!!disinfectionUserId} onPress={toggleOwn} />
          </RadioGroup>
        </View>
      )}
    </>
  );
}
