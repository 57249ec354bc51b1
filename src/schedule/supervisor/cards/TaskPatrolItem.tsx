/*
 * Draws one shop's patrols as a card from which the user signs in, carries out or reviews a
 * patrol, or hands it over. Patrols that wait for a transfer decision are left out of `active`,
 * and that list feeds both the check for a pending sign-in and the sign-in itself. Signing in
 * comes first: until it is done the patrol links are disabled, and `patrol` checks it once more on
 * the tap. Handing over does not depend on it.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { CallButton } from '@/components/CallButton';
import { AlarmLevelEnum } from '@/diagnosis/diagnosisEnums';
import { useAuth } from '@/shell/stores/useAuth';
import { useSystemConfigStore } from '@/shell/stores/useSystemConfigStore';
import { isAhead, timeText } from '@/task/clock';
import type { ServiceId } from '@/task/types';
import { bySystemSign } from '@/task/visit/bySystemSign';
import { CardButton } from '@/task/visit/CardButton';
import { needsSignIn } from '@/task/visit/patrolRules';
import { enterVisit, sealVisit, useVisitNavigation } from '@/task/visit/shopVisit';
import { systemSignOf } from '@/task/vocabulary/signTypes';
import { usePatrolTransferSelectPermiss } from '@/transfer/patrolTransferApi';
import { TaskTypeEnum } from '@/transfer/transferStates';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { showToast, withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { useOwnScreen } from '@/ui/hooks/useOwnScreen';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { CardLink } from '@/visit/patrolCard/CardLink';
import { FoldedRows } from '@/visit/patrolCard/FoldedRows';
import { formatDate } from '@/visit/patrolCard/formatDate';
import { StatusTag } from '@/visit/patrolCard/StatusTag';
import { adaptive } from '../adaptive';
import { awaitsTransfer, canHandOver, isToReview, type ShopPatrol, type ShopPatrols } from './shopPatrols';

/** Starts a transfer; with `choosePerson` the user names who gets the task. */
export type HandleTransfer = (taskId: ServiceId, choosePerson?: boolean) => void;

interface TaskPatrolItemProps {
  task: ShopPatrols;
  /** The card stands in a list of the task service. */
  isGrayUser: boolean;
  /**
   * The card is memoised by a shallow comparison of props, so a function created on each render of
   * the list would make every card draw again.
   */
  handleTransfer: HandleTransfer;
}

/**
 * Serves both as the page opened directly and as the address to return to after sign-in or the
 * choice of worksheets.
 */
const patrolPage = (id?: ServiceId) => `/patrol/shopcheck?taskId=${id}`;

/**
 * One patrol that needs a sign-in and lacks it is enough. An empty list gives false, so a card
 * whose patrols all wait for a transfer offers no sign-in.
 */
const isUnsigned = (patrols: ShopPatrol[], systemSign: number) =>
  patrols.some((item) => !item.hasSigned && needsSignIn(item, systemSign));

/** What the user can do with one of the patrols; they sign in first for those that are `active`. */
function useActions(active: ShopPatrol[], handleTransfer: HandleTransfer) {
  const navigation = useVisitNavigation();
  // Every card that a long list draws asks for them.
  const { data: rights, refetch } = usePatrolTransferSelectPermiss({ staleTime: 60_000 });
  const ownScreen = useOwnScreen();
  const { run } = useRunOnce();

  const loadRights = async () => {
    // With `cancelRefetch` off, a tap joins a request already under way instead of starting it
    // again. `throwOnError` makes a failure reject here, where it would otherwise pass as missing
    // rights.
    const load = () => refetch({ throwOnError: true, cancelRefetch: false });
    return (await withLoading('加载中', load, { screen: ownScreen() })).data;
  };

  const transfer = async ({ id, taskType, alarmLevel, start, end }: ShopPatrol) => {
    // A diagnosis can be handed over without a right, and so before they have come.
    const choosePerson =
      alarmLevel === AlarmLevelEnum.橙色告警 || (rights ?? (await loadRights()))?.hasApplySelectTransfer;
    // Loading the rights may have taken a while; if the user has left the screen by then, neither
    // a dialog nor another screen may open.
    if (!navigation.isFocused()) return;
    // Three ways out: without the right to choose a person the transfer starts plainly; a 到店巡检
    // starts it with `choosePerson` set; any other type goes to the screen for choosing somebody.
    // A diagnosis with an orange alarm thus takes the third way, whatever the rights say.
    if (!choosePerson) handleTransfer(id);
    else if (taskType === TaskTypeEnum.到店巡检) handleTransfer(id, true);
    else {
      // Read from the store at the moment of the tap, so the card need not subscribe to the user.
      const filterUserId = useAuth.getState().user?.shUserId;
      navigation.navigate('TransferPersonnelSelect', { start, end, taskId: id, filterUserId });
    }
  };

  const patrol = async (item: ShopPatrol) => {
    // The links are disabled by the sign setting held in the store when the card was drawn; this
    // repeats the check with the value that `bySystemSign` supplies.
    const isPending = await bySystemSign((systemSign) => isUnsigned(active, systemSign));
    if (isPending || !navigation.isFocused()) return;
    const { id, selectionCompleted, selectorNumber } = item;
    // Worksheets come first: only with a finished selection does the patrol open, as a report if
    // it is to be reviewed and otherwise as the page for carrying it out.
    if (selectionCompleted) {
      const url = isToReview(item) ? `/patrol/reportdetail?taskId=${id}` : patrolPage(id);
      navigation.navigate('WebView', { url });
    } else {
      // The return address is the patrol's own page, so the choice of worksheets can lead on to
      // the patrol.
      const visit = { taskId: id, callBackUrl: patrolPage(id), selectionCompleted, selectorNumber };
      navigation.navigate('SupervisorOptions', sealVisit(visit));
    }
  };

  // Until the rights arrive they are an empty object: `canHandOver` then refuses a 到店巡检 but
  // already allows a 诊断任务 that is otherwise fit for it.
  return {
    rights: rights ?? {},
    transfer: (item: ShopPatrol) => run(() => transfer(item)),
    patrol: (item: ShopPatrol) => run(() => patrol(item)),
  };
}

/** Signs in for all patrols of the shop that are not in transfer. */
function useSignIn({ shopId, startTime }: ShopPatrols, active: ShopPatrol[]) {
  const navigation = useVisitNavigation();
  const { isBusy, run } = useRunOnce();
  const signIn = () => {
    // Before the start time a tap only shows the notice, and no visit is entered.
    if (isAhead(startTime)) {
      showToast({ title: '任务执行时间未到, 请耐心等待', icon: 'none' });
      return;
    }
    // All active patrols are signed in together, but the first one decides what follows: for the
    // ids 7 and 9 the visit carries both, and its return address is `/patrol/shopcheck?taskId=7`.
    const [first] = active;
    const visit = {
      shopId,
      taskId: active.map(({ id }) => id),
      path: 'SupervisorSignIn',
      callBackUrl: patrolPage(first?.id),
      selectorNumber: first?.selectorNumber,
      selectionCompleted: first?.selectionCompleted,
    } as const;
    run(() => enterVisit(navigation, visit));
  };
  return { isBusy, signIn };
}

/** A shop's patrols of the main service, with what the user can do about them. */
export const TaskPatrolItem = memo(function TaskPatrolItem({
  task,
  isGrayUser,
  handleTransfer,
}: TaskPatrolItemProps) {
  const { shopId, shopName, shopType, shopAddress, shopPhone, taskDate } = task;
  const items = task.items ?? [];
  const active = items.filter((item) => !awaitsTransfer(item));
  // Subscribes to the sign setting, so the links and the button follow when it changes.
  const isSignInPending = isUnsigned(active, useSystemConfigStore(systemSignOf));
  const { rights, transfer, patrol } = useActions(active, handleTransfer);
  const { isBusy, signIn } = useSignIn(task, active);

  // The deadline is hidden when every patrol is to be reviewed, which also holds for a shop with
  // none, as `every` is true for an empty list. One unsigned active patrol disables the links of
  // all rows, reviews included; a patrol in transfer keeps its own link disabled even after the
  // sign-in.
  return (
    <View className="mx-3 mb-3 rounded-xl bg-white p-3">
      {!isGrayUser && taskDate && (
        <Text className="pb-1 text-sm text-muted-foreground">{formatDate(taskDate)}</Text>
      )}
      <View className="flex-row items-center gap-2">
        <Text className="shrink font-semibold">
          {shopId} {shopName}
        </Text>
        {!isGrayUser && (
          <View className="rounded bg-azure-wash px-1.5">
            <Text className="text-xs leading-5 text-azure">{shopType === 'DIRECT' ? '加盟T' : '加盟M'}</Text>
          </View>
        )}
      </View>
      {!items.every(isToReview) && (
        <Text className="pt-1 text-sm text-muted-foreground">
          截止时间：{timeText(task.expiredTime, 'YYYY/MM/DD HH:mm') || '-'}
        </Text>
      )}
      <View className="flex-row items-center justify-between pt-1">
        <View className="shrink flex-row items-center gap-1">
          <Icon name="location" className="size-4 fill-muted-foreground" />
          <Text
            numberOfLines={1}
            className="shrink text-sm text-muted-foreground"
            style={{ maxWidth: adaptive(260) }}
          >
            {shopAddress}
          </Text>
        </View>
        <CallButton number={shopPhone} />
      </View>
      {items.length > 0 && (
        <FoldedRows
          items={items}
          renderRow={(item) => (
            <>
              {!isToReview(item) && <StatusTag status={item.displayStatus} />}
              <Text numberOfLines={2} className="flex-1 text-sm">
                {item.taskName}
              </Text>
              {canHandOver(item, rights) && <CardLink label="转办" onPress={() => transfer(item)} />}
              <CardLink
                label={isToReview(item) ? '去点评' : '巡店'}
                disabled={isSignInPending || awaitsTransfer(item)}
                onPress={() => patrol(item)}
              />
            </>
          )}
        />
      )}
      {isSignInPending && (
        <View className="self-end pt-3">
          <CardButton label="签到" isBusy={isBusy} onPress={signIn} />
        </View>
      )}
    </View>
  );
});
