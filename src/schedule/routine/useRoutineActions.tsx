import { NavigationContext } from '@react-navigation/native';
import { delay } from 'es-toolkit';
import { type ReactElement, useContext, useEffect, useRef } from 'react';
import { useAuth } from '@/shell/stores/useAuth';
import { queryTaskInvestRate } from '@/task/taskApi/taskCenterApi';
import { NormalTaskStatusEnum } from '@/task/vocabulary/taskCenterEnums';
import { showModal } from '@/ui/components/modal/showModal';
import { useInSight } from '@/ui/components/tabs/Sight';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { type RoutineTaskItem, routineRights } from './routineTask';
import { openSheet, type RoutineSheetProps } from './sheet';
import { TaskInvestConfirm } from './TaskInvestConfirm';
import { TaskProgressProcess } from './TaskProgressProcess';
import { TaskProgressReject } from './TaskProgressReject';
import { useTaskNormal } from './useTaskNormal';

type FormEvents = Pick<RoutineSheetProps, 'onUpdate' | 'onFailure'>;

const noPart = '确认不参与品牌公司统投计划';

/**
 * What the buttons of a routine task do, one at a time. `handleUpdate` is called when the task has changed; until it
 * has ended, the buttons of the old state take no press.
 */
export function useRoutineActions(task: RoutineTaskItem, handleUpdate?: () => unknown) {
  const { taskUserId } = task;
  const { isPromotion, ...rights } = routineRights(task);
  const { isBusy, run } = useRunOnce();
  const { handleReceiveNormalTask } = useTaskNormal();
  const navigation = useContext(NavigationContext);
  const isInSight = useInSight();
  const closeForm = useRef<() => void>(undefined);

  const { canAnswer, canReport } = rights;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a form is about what the user could do when it opened.
  useEffect(() => () => closeForm.current?.(), [canAnswer, canReport]);

  const update = async () => {
    try {
      await handleUpdate?.();
    } catch (error) {
      console.log('刷新任务失败', error);
    }
  };

  /** Shows a form until it is left, and waits for the reload that it has asked for or that a failure calls for. */
  const openForm = async (title: string, draw: (events: FormEvents) => ReactElement, reload = update) => {
    let reloading: Promise<void> | undefined;
    let isOutdated = false;
    const onUpdate = () => {
      isOutdated = false;
      reloading = reload();
      return reloading;
    };
    const onFailure = () => {
      isOutdated = true;
    };
    const { left, close } = openSheet(title, draw({ onUpdate, onFailure }));
    const { currentRole, currentShopInfo } = useAuth.getState();
    closeForm.current = () => {
      const now = useAuth.getState();
      const isOtherRole = now.currentRole?.roleId !== currentRole?.roleId;
      const isOtherShop = now.currentShopInfo?.shopId !== currentShopInfo?.shopId;
      const isOtherKind = navigation?.isFocused() && !isInSight();
      // A list of other tasks that has taken the place of the card's own tells nothing of this one.
      if (isOtherRole || !(isOtherShop || isOtherKind)) close();
    };
    if ((await left) === 'closed' && isInSight()) showToast({ title: '任务状态已更新', icon: 'none' });
    closeForm.current = undefined;
    await (isOutdated ? reload() : reloading);
  };

  const confirmPromotion = async () => {
    const plan = await queryTaskInvestRate(taskUserId);
    if (!isInSight()) return;
    if (!plan) {
      showToast({ title: '未查询到投流计划数据信息', icon: 'none', position: 'top' });
      return;
    }
    const investRate = { ...plan, actualCost: Number.parseInt(String(plan.actualCost), 10) || 0 };
    await openForm('参与投流确认', (events) => (
      <TaskInvestConfirm task={task} investRate={investRate} {...events} />
    ));
  };

  const accept = async () => {
    if (isPromotion) return confirmPromotion();
    try {
      await handleReceiveNormalTask({
        taskUserId,
        taskStatus: NormalTaskStatusEnum.InProgress,
        remark: '',
        action: '接受',
      });
    } finally {
      // Without a reply only the list can tell whether it counts, and a refused one has met a task that has changed.
      await update();
    }
  };

  const declinePromotion = async () => {
    const { confirm } = await showModal({ title: '提示', content: noPart });
    if (!confirm) return;
    let isUpdated = false;
    const updating = delay(500).then(() => {
      isUpdated = true;
      return update();
    });
    try {
      await handleReceiveNormalTask({
        taskUserId,
        taskStatus: NormalTaskStatusEnum.Rejected,
        remark: noPart,
        action: '拒绝',
      });
    } finally {
      // What was loaded before the answer may still show the task as it was.
      if (isUpdated) await update();
      await updating;
    }
  };

  const reject = () =>
    isPromotion
      ? declinePromotion()
      : openForm('拒绝理由', (events) => <TaskProgressReject task={task} {...events} />);

  const report = (action: 'progress' | 'finish') =>
    openForm(
      '进度反馈',
      (events) => (
        <TaskProgressProcess
          task={task}
          action={action}
          scheduleValue={action === 'finish' ? 100 : task.scheduleValue}
          beneath={navigation}
          {...events}
        />
      ),
      () => delay(100).then(update),
    );

  return {
    ...rights,
    isBusy,
    accept: () => run(accept),
    reject: () => run(reject),
    updateProgress: () => run(() => report('progress')),
    finish: () => run(() => report('finish')),
  };
}
