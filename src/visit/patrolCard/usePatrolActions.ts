import { useState } from 'react';
import { knownConfig } from '@/shell/loaders/knownConfig';
import { kindsOf } from '@/shell/roles/roleKinds';
import { useAuth } from '@/shell/stores/useAuth';
import { useGray } from '@/shell/stores/useGray';
import { useRevocationAction } from '@/shell/useRevocationAction';
import type { ServiceId } from '@/task/types';
import { bySystemSign } from '@/task/visit/bySystemSign';
import { isGroupSignIn, isInTransfer, PatrolAction } from '@/task/visit/patrolRules';
import type { PatrolSubTask, PatrolTask } from '@/task/visit/patrolTask';
import { enterVisit, sealVisit, useVisitNavigation } from '@/task/visit/shopVisit';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';

const callNativeBackUrl = 'PatrolTaskDetailStrategy';

/** Which service has the worksheets to choose from: shop staff goes by its shop, others by themselves. */
const hasStrategyWorksheets = () => {
  const { isGrayShop, isGrayUser } = useGray.getState();
  return kindsOf(useAuth.getState().currentRole).isShopStaff ? isGrayShop : isGrayUser;
};

interface Patrol {
  id?: ServiceId;
  mustCount?: number | string;
  hasNeedReview?: boolean;
}

/** Opens a task, or first the choice of its worksheets. */
const useOpenPatrol = () => {
  const navigation = useVisitNavigation();
  return async ({ id: taskId, mustCount, hasNeedReview: hasReview }: Patrol, isForReview = false) => {
    const hasChoice = Number(mustCount) > 0;
    if (hasChoice) await knownConfig();
    if (!navigation.isFocused()) return;
    if (hasChoice) {
      const visit = {
        taskId,
        selectionCompleted: false,
        hasReview,
        selectorNumber: Number(mustCount),
        isGrayUser: hasStrategyWorksheets(),
        callNativeBackUrl,
      } as const;
      navigation.navigate('SupervisorOptions', sealVisit(visit));
    } else navigation.navigate(callNativeBackUrl, isForReview ? { taskId, hasReview } : { taskId });
  };
};

/** What the buttons and links of a card do. */
export const usePatrolActions = (task: PatrolTask, isSecondAudit: boolean) => {
  const navigation = useVisitNavigation();
  const openPatrol = useOpenPatrol();
  const { isBusy, run } = useRunOnce();
  const [pressed, setPressed] = useState<PatrolAction>();
  const { onRevocation } = useRevocationAction({
    url: `/jx-api/${isSecondAudit ? 'supplier' : 'corp'}/task/revocation-base-task`,
  });
  const { id, shopId, mustCount } = task;

  const enter = (visit: Parameters<typeof enterVisit>[1]) =>
    run(async () => {
      await knownConfig();
      if (!navigation.isFocused()) return;
      const { isGrayUser } = useGray.getState();
      await enterVisit(navigation, { ...visit, shopId, isNew: true, isGrayUser });
    });

  /** Signs in for the task, or for all tasks of the shop together. */
  const signIn = (isGroup: boolean) => {
    if (isSecondAudit) {
      navigation.navigate('SecondSupplierSignIn', { taskId: id, shopId });
      return;
    }
    const items = isGroup ? (task.items ?? []) : [];
    const active = items.filter((item) => !isInTransfer(item));
    if (items.length && !active.length) {
      showToast({ title: '任务转办审核中', icon: 'none' });
      return;
    }
    enter({
      taskId: items.length ? active.map((item) => item.id) : (id ?? task.taskId),
      selectionCompleted: false,
      // Of a task that is signed in: one in transfer may ask for a choice that cannot be made.
      selectorNumber: Number((items.length ? active[0]?.mustCount : mustCount) ?? 0),
      path: 'SupervisorSignIn',
      callNativeBackUrl,
    });
  };

  const signOut = () => {
    if (isSecondAudit) navigation.navigate('SecondSupplierSignOut', { taskId: id, shopId });
    else enter({ taskId: id, path: 'SupervisorCheckout' });
  };

  /** Opens one of the shop's tasks, unless the user turns out to have to sign in for all of them first. */
  const openItem = async (item: PatrolSubTask) => {
    const items = task.items ?? [];
    if (!(await bySystemSign((systemSign) => isGroupSignIn(items, systemSign)))) await openPatrol(item);
  };

  const actions: Record<PatrolAction, () => void> = {
    [PatrolAction.签到]: () => signIn(true),
    [PatrolAction.签离]: signOut,
    [PatrolAction.签到并巡店]: () => signIn(false),
    [PatrolAction.巡店]: () =>
      run(() => openPatrol(isSecondAudit ? { id } : { ...task, id: id ?? task.taskId })),
    [PatrolAction.查看报告]: () => run(() => openPatrol({ id })),
    [PatrolAction.撤回]: () => run(() => onRevocation(id)),
    [PatrolAction.去点评]: () => run(() => openPatrol({ ...task, id: task.taskId }, true)),
  };
  const act = (action: PatrolAction) => {
    setPressed(action);
    actions[action]();
  };
  const patrolItem = (item: PatrolSubTask) => {
    setPressed(undefined);
    run(() => openItem(item));
  };
  return { isBusy, pressed, act, patrolItem };
};
