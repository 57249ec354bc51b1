/*
 * Shows the current diagnosis week as a card with the number of shops, their average score and the
 * shops per alarm level. `useWeekOfShops` picks the service by the gray flag, and pressing the
 * card opens the week's report with the same dates and flag. The transfer applications belong to
 * the non-gray card only, so they appear once even where both cards are on the screen.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { levelList } from '@/diagnosis/LevelTag';
import { useQueryTransferApplicationCount } from '@/transfer/patrolTransferApi';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { BlockTitle } from '../shared/BlockTitle';
import { ShortcutButton } from '../shared/ShortcutButton';
import { useFocusedQuery } from '../shared/useFocusedQuery';
import { weekRange } from '../shared/weekRange';
import { useWeekOfShops } from './reminderApi';

const Figure = ({ label, children }: { label: string; children: string | number }) => (
  <View className="flex-1 items-center gap-1">
    <Text className="text-xl font-semibold">{children}</Text>
    <Text className="text-xs text-label">{label}</Text>
  </View>
);

/** Diagnosis tasks that somebody else is to take over. */
function TransferApplications() {
  const navigation = useNavigation();
  // The default holds until the reply comes, so the button is there from the start with a count of
  // 0.
  const { data = 0 } = useQueryTransferApplicationCount(useFocusedQuery('transferApplicationCount'));
  return (
    <ShortcutButton
      className="-mb-2 px-0"
      label="任务转办申请"
      count={data}
      onPress={() => navigation.navigate('TransferApplyFor')}
    />
  );
}

/** How the user's shops did in the current week of diagnosis: of the main service, or of the task service. */
export function WeeklyReport({ isGrayUser = false }: { isGrayUser?: boolean }) {
  const navigation = useNavigation();
  // Before the reply the dates and figures are undefined, but `alarmCounts` is already an empty
  // array, so it can be searched at once. The card goes through `levelList` and not through the
  // reply, so a level that the reply leaves out still shows, with 0.
  const { begin, end, shopCount, alarmCounts, ...week } = useWeekOfShops(isGrayUser);
  // The score may come as a number or as text. "87.456" becomes 87.456 and shows as 87.46; a
  // missing or unreadable score gives NaN and thus 0, which shows as a plain 0 without decimals.
  const avgScore = Number(week.avgScore) || 0;
  return (
    <Pressable
      // The row inside is a button of its own.
      accessible={false}
      className="active:opacity-60"
      onPress={() => navigation.navigate('DiagnoseWeekReport', { start: begin, end, isGrayUser })}
    >
      <BlockTitle icon="weekly-report" title={isGrayUser ? '诊断周报（新）' : '诊断周报'}>
        <Icon name="arrowRight" className="size-3.5 fill-note" />
      </BlockTitle>
      <View className="gap-3 rounded-xl bg-white p-3">
        <Text className="text-sm text-label">{weekRange(begin, end)}</Text>
        <View className="flex-row">
          <Figure label="管辖门店数">{shopCount || 0}</Figure>
          <Figure label="管辖门店平均分">{avgScore ? avgScore.toFixed(2) : 0}</Figure>
        </View>
        <View className="flex-row rounded-lg bg-panel py-3">
          {levelList.map(({ label, value }) => (
            <Figure key={value} label={`${label}门店`}>
              {alarmCounts.find(({ alarmLevel }) => alarmLevel === value)?.count || 0}
            </Figure>
          ))}
        </View>
        {!isGrayUser && <TransferApplications />}
      </View>
    </Pressable>
  );
}
