/*
 * Draws one transferred task as a card with a button for each step that stepsOf allows. Two of the
 * steps open a screen directly, while going on with the visit first has to find out where the user
 * should land. The card is memoised, so a new render of the list skips it while its item stays the
 * same object.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { CallButton } from '@/components/CallButton';
import { timeText } from '@/task/clock';
import { bySystemSign } from '@/task/visit/bySystemSign';
import { CardButton } from '@/task/visit/CardButton';
import { enterVisit, sealVisit, useVisitNavigation } from '@/task/visit/shopVisit';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import type { TransferConfirmItem } from '../strategyTransferApi';
import { stepsOf, wayOn } from './executeSteps';

/**
 * Maps a status to its label and colour class. CREATED means here that the transfer is still under
 * audit.
 */
const statusTexts: Readonly<Record<string, [text: string, className: string]>> = {
  WAITING_CONFIRM: ['待确认', 'text-primary'],
  CREATED: ['转办审核中', 'text-primary'],
  APPROVED: ['已处理', 'text-grass'],
  REJECTED: ['驳回', 'text-placeholder'],
  CANCELED: ['已取消', 'text-primary'],
};

const Line = ({ children }: { children: string }) => (
  <Text className="pt-1 text-sm text-caption">{children}</Text>
);

/** A task that came to the user, with what there is to do about it. */
export const ExecuteItem = memo(function ExecuteItem({ ItemData }: { ItemData: TransferConfirmItem }) {
  const { id, taskId, shopId, shopName, shopContact, shopAddress, dqpUser, createTime, mustCount } = ItemData;
  const navigation = useVisitNavigation();
  // Guards the one step that waits for something before it navigates.
  const { isBusy, run } = useRunOnce();
  // WAITING_CONFIRM gives 待确认 in text-primary. A missing or unlisted status falls back to an empty
  // array, so both names are undefined and the label stays blank instead of the destructuring
  // throwing.
  const [text, className] = statusTexts[ItemData.transferApplicationStatus ?? ''] ?? [];

  // Leads on to the sign-in, the worksheet choice or the task's detail page. The same route name
  // serves as the last destination and as callNativeBackUrl in the visit.
  const goOn = async () => {
    const callNativeBackUrl = 'PatrolTaskDetailStrategy';
    const visit = { taskId, callNativeBackUrl, selectorNumber: mustCount, isGrayUser: true } as const;
    const way = await bySystemSign((systemSign) => wayOn(ItemData, systemSign));
    // The user may have left the screen during the wait above; navigating then would pull them
    // away from where they went.
    if (!navigation.isFocused()) return;
    if (way === 'signIn') {
      // The shop id is added for the sign-in alone; the worksheet route gets the visit without it.
      await enterVisit(navigation, { ...visit, shopId, isNew: true, path: 'SupervisorSignIn' });
    } else if (way === 'worksheets') {
      navigation.navigate('SupervisorOptions', sealVisit({ ...visit, selectionCompleted: false }));
    } else navigation.navigate(callNativeBackUrl, { taskId });
  };
  // The keys are the labels that stepsOf returns and that the buttons show, so a renamed step has
  // to change in both places.
  const press = {
    确认执行时段: () => navigation.navigate('ExecuteTimeSelect', { id }),
    查看报告: () => navigation.navigate('PatrolTaskDetailStrategy', { taskId }),
    去处理: () => run(goOn),
  };
  // With no steps the button row is left out, padding included. While a visit is being entered
  // every button is disabled, but 去处理 alone shows as busy.
  const steps = stepsOf(ItemData);
  return (
    <View className="mx-3 mb-3 rounded-xl bg-white p-3">
      <View className="flex-row items-center justify-between gap-3">
        <Text className={cn('shrink-0 text-sm', className)}>{text}</Text>
        <Text numberOfLines={1} className="shrink text-xs text-hint">
          {`由 ${dqpUser?.nickname ?? ''} ${timeText(createTime, 'MM-DD HH:mm')}  创建`}
        </Text>
      </View>
      <View className="flex-row items-start gap-3 pt-2">
        <Text className="flex-1 font-medium">{shopName}</Text>
        {shopContact && <CallButton number={shopContact} />}
      </View>
      <Line>
        {`执行时段：${timeText(ItemData.beginTime, 'YYYY/MM/DD')}-${timeText(ItemData.expiredTime, 'YYYY/MM/DD')}`}
      </Line>
      <Line>{`巡检人：${dqpUser?.nickname ?? ''}`}</Line>
      <View className="flex-row items-start gap-1 pt-1">
        <Icon name="location" className="mt-0.5 size-4 fill-muted-foreground" />
        <Text className="flex-1 text-sm text-caption">{shopAddress}</Text>
      </View>
      {steps.length > 0 && (
        <View className="flex-row justify-end gap-2 pt-3">
          {steps.map((step) => (
            <CardButton
              key={step}
              label={step}
              isBusy={isBusy && step === '去处理'}
              disabled={isBusy}
              onPress={press[step]}
            />
          ))}
        </View>
      )}
    </View>
  );
});
