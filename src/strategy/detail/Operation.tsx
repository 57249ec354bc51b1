/*
 * Draws two links side by side: one dials the shop, the other opens the log of operations in a
 * bottom popup. The log is requested on a press, not when the screen opens. The request runs
 * inside run, which supplies the link's busy state, and its promise goes to openWith, whose result
 * comes back as log and fills the timeline.
 */
import { ScrollView, View } from 'react-native';
import { dial } from '@/components/dial';
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import { timeText } from '@/task/clock';
import { StrategyOperationActionCN } from '@/task/vocabulary/strategyTaskEnums';
import { cn } from '@/ui/cn';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { BottomPopup } from '@/ui/components/popup/BottomPopup';
import { useLoadedPopup } from '@/ui/components/popup/useLoadedPopup';
import { Text } from '@/ui/components/text/Text';
import { TextLink } from '@/ui/components/textLink/TextLink';
import { TimeLine } from '@/ui/components/timeLine/TimeLine';
import { Toast } from '@/ui/components/toast/Toast';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import type { OperationLogEntry, StrategyTaskInfo } from '../task/records';
import { getOperationRecord } from '../task/strategyTaskApi';

/**
 * Name, time and action are joined by two spaces; a missing name or action leaves its place empty,
 * but the separators stay. A remark gets a line of its own.
 */
const Entry = ({ entry }: { entry: OperationLogEntry }) => {
  const time = timeText(entry.updateTime, 'MM-DD HH:mm');
  // An action that the table does not know gives undefined, just like an absent one, and is then
  // left out of the text.
  const action = entry.operateAction && StrategyOperationActionCN[entry.operateAction];
  return (
    <>
      <Text className="text-sm text-foreground">{`${entry.operatorName ?? ''}  ${time}  ${action ?? ''}`}</Text>
      {entry.remark ? <Text className="text-sm text-hint">{entry.remark}</Text> : null}
    </>
  );
};

/** Calls the shop's manager, and shows what was done with the report. */
export function Operation({ info }: { info: StrategyTaskInfo }) {
  const { isBusy, run } = useRunOnce();
  const { isShopStaff } = useRoleKinds();
  // Shared by both icons, so the two links keep one colour for a role.
  const color = isShopStaff ? 'fill-azure' : 'fill-navy';
  // popup carries the props that tie the BottomPopup below to openWith; log can be undefined, so
  // the timeline must cope without items.
  const { data: log, openWith, popup } = useLoadedPopup<OperationLogEntry[]>();

  const call = () => {
    // A shop without a number gets a warning, so the press does not go unanswered.
    if (info.shopPhone) dial(info.shopPhone);
    else Toast({ type: 'warn', message: '暂无电话' });
  };

  return (
    <View className="flex-row items-center justify-between bg-white px-3">
      <TextLink
        title="联系店长"
        icon={<AppIcon name="telephone" className={cn('size-3.5', color)} />}
        className="min-h-11"
        onPress={call}
      />
      <TextLink
        title="操作记录"
        extra={<AppIcon name="arrowRight" className={cn('size-2', color)} />}
        className="min-h-11"
        isBusy={isBusy}
        onPress={() => run(() => openWith(getOperationRecord(info.taskId)))}
      />
      <BottomPopup title="操作记录" {...popup}>
        <ScrollView className="max-h-[200px] px-4 pt-4">
          <TimeLine items={log?.map((entry) => ({ children: <Entry entry={entry} /> }))} />
        </ScrollView>
      </BottomPopup>
    </View>
  );
}
