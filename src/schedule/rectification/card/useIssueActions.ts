import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { passLoginEnd } from '@/http/errors';
import { watchLogin } from '@/shell/loginEnd';
import { useIsAnySubmitting } from '@/task/answering/hooks';
import { isPast } from '@/task/clock';
import type { RectificationListItem } from '@/task/issues/rectification';
import { stepsKey, submitStep } from '@/task/issues/submitStep';
import {
  useCloseLoopTask,
  usePassRectification,
  useRectificationWithdraw,
} from '@/task/taskApi/rectificationSteps';
import { centreListKey } from '@/task/taskApi/taskCenterApi';
import { showModal } from '@/ui/components/modal/showModal';
import { useInSight } from '@/ui/components/tabs/Sight';
import { Toast } from '@/ui/components/toast/Toast';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { useFollowRefusal, useRefreshIssues } from '../useRefreshIssues';
import { showConfirmSuspensionPopup } from './showConfirmSuspensionPopup';

const isConfirmed = async (content: string) => {
  const { confirm } = await showModal({ title: '提示', content, confirmText: '确定' });
  return confirm;
};

/** What the shop and brand staff do with an issue: one thing at a time, from the press until the list has followed. */
export function useIssueActions(issue: RectificationListItem) {
  const { id, createUserName: username } = issue;
  const navigation = useNavigation();
  const isInSight = useInSight();
  const { isBusy, run } = useRunOnce();
  // The list still shows the issue as it was to whoever leaves the form of a slow step.
  const isSending = useIsAnySubmitting(stepsKey(id));
  const refreshIssues = useRefreshIssues();
  const followRefusal = useFollowRefusal();
  const { mutateAsync: pass } = usePassRectification();
  const { mutateAsync: withdraw } = useRectificationWithdraw();
  const { mutateAsync: stop } = useCloseLoopTask();
  const refusedRemark = useRef<string>(undefined);

  const finish = async (message: string) => {
    // All pages that the user has scrolled through are loaded again, which takes its time.
    const refreshed = refreshIssues([centreListKey]);
    Toast.success(message);
    await refreshed;
  };

  const approve = async () => {
    if (!(await isConfirmed('是否确定审核通过？'))) return;
    await submitStep(id, 'AUDITED', () => pass({ id })).catch(followRefusal);
    await finish('审核通过');
  };

  const takeBack = async () => {
    if (isPast(issue.expiredTime)) {
      Toast({ type: 'text', message: '当前超过任务结束时间无法撤回' });
      return;
    }
    if (!(await isConfirmed('是否确定撤回？'))) return;
    try {
      await submitStep(id, 'REVOCATION_ISSUE', () => withdraw({ id })).catch(followRefusal);
    } catch (error) {
      passLoginEnd(error);
      Toast.fail('撤回失败');
      throw error;
    }
    await finish('撤回成功');
  };

  const stopLoop = async () => {
    let remark = await showConfirmSuspensionPopup(refusedRemark.current);
    while (remark) {
      const sent = remark;
      const isOver = watchLogin();
      try {
        await submitStep(id, 'CANCELED', () => stop({ taskId: id, remark: sent })).catch(followRefusal);
        await finish('中止整改成功');
        return;
      } catch {
        if (isOver()) return;
        // The user has heard why, and goes on with what they have typed: at once, or when they are back.
        refusedRemark.current = sent;
        if (!isInSight()) return;
        remark = await showConfirmSuspensionPopup(sent);
      }
    }
  };

  return {
    isBusy: isBusy || isSending,
    rectify: () =>
      navigation.navigate('TaskFeedbackScreen', {
        id,
        username,
        rectifyMustUpload: issue.reformMustUpload,
        allowAlbum: issue.allowAlbum,
      }),
    reject: () => navigation.navigate('TaskFeedbackScreen', { id, username, isReject: true }),
    approve: () => run(approve),
    takeBack: () => run(takeBack),
    stopLoop: () => run(stopLoop),
  };
}
