import { StackActions, useFocusEffect, useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { noop } from 'es-toolkit';
import { useCallback, useRef, useState } from 'react';
import { passLoginEnd, ServerError } from '@/http/errors';
import { knownConfig } from '@/shell/loaders/knownConfig';
import { kindsOf } from '@/shell/roles/roleKinds';
import { useAuth } from '@/shell/stores/useAuth';
import { submitOnce } from '@/task/answering/submits';
import { isSameId } from '@/task/isSameId';
import { enterVisit, useVisitNavigation } from '@/task/visit/shopVisit';
import { ESign, SignTypeText, systemSignOf } from '@/task/vocabulary/signTypes';
import { AlertDialog } from '@/ui/components/alertDialog/AlertDialog';
import { showModal } from '@/ui/components/modal/showModal';
import { Toast } from '@/ui/components/toast/Toast';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { shopPatrolReportsKey } from '../reports/reportListApi';
import type { StrategyDetailParams } from '../routes';
import { NotFilledItemHandleType } from '../task/notFilled';
import { countProgress } from '../task/progress';
import type { StrategyTaskInfo } from '../task/records';
import { infoKeyOf, loadTaskInfo, submitPatrolSummary } from '../task/strategyTaskApi';
import {
  confirmReport,
  finishPatrol,
  finishReview,
  isReportReviewed,
  isReportSubmitted,
  taskSubmitKey,
} from '../task/submitting';
import { noticeTaskDetail, TaskDetailNotice } from '../task/taskEvents';
import { activeWorksheet, allItems, useStrategyWorksheetsStore } from '../task/useStrategyWorksheetsStore';
import { leavesNothingToCount } from './inapplicable';
import { isOpen } from './modes';
import { leaveField, takeItems } from './takeItems';
import { useReportRefresh } from './useReportRefresh';
import { draftKey, forgetDraft } from './useSummaryDrafts';

interface ReportScreen {
  params: StrategyDetailParams;
  info?: StrategyTaskInfo | null;
  /** As it stands in the field. */
  summary: string;
  /** Brings that field in sight. */
  showSummary: () => void;
  /** Ends when the exam's confirmation is saved; answers whether the staff have passed. */
  takeExam: () => Promise<boolean>;
  onPreview: () => void;
}

const say = (message: string) => void Toast({ type: 'text', message });

const needsSignOut = async ({ leaveTime, signType }: StrategyTaskInfo) => {
  if (leaveTime) return false;
  if (signType !== SignTypeText.跟随系统) return signType === SignTypeText.签到签离;
  return systemSignOf(await knownConfig()) === ESign.需要签到签离;
};

/** Previews, submits and confirms the report of a patrol and its review. */
export const useReportActions = ({
  params,
  info,
  summary,
  showSummary,
  takeExam,
  onPreview,
}: ReportScreen) => {
  const navigation = useNavigation();
  const { leave, others } = useOwnStack();
  const visitNavigation = useVisitNavigation();
  const client = useQueryClient();
  const { refresh, refreshList } = useReportRefresh();
  const { isBusy, run } = useRunOnce();
  const [isAsking, setAsking] = useState(false);
  const hasSignedOut = useRef(false);
  const { hasReview } = params;
  const taskId = info?.taskId ?? params.taskId;

  useFocusEffect(
    useCallback(() => {
      // The user may have signed out, and the report still be theirs to send.
      if (hasSignedOut.current) refresh().catch(noop);
      hasSignedOut.current = false;
    }, [refresh]),
  );

  const openPreview = (notFilledItemHandleType?: NotFilledItemHandleType) => {
    setAsking(false);
    if (!navigation.isFocused()) return;
    const preview = {
      taskId: params.taskId,
      isPreview: true,
      hasReview,
      ...(notFilledItemHandleType && { notFilledItemHandleType }),
      ...(hasReview && { reviewSumUp: summary }),
    };
    navigation.dispatch(StackActions.push('PatrolTaskDetailStrategy', preview));
  };

  /** Why there is no preview yet. */
  const obstacleOf = ({ NFNC, NRNC, sceneRectifyContent }: ReturnType<typeof countProgress>) => {
    const isExpiry = activeWorksheet(useStrategyWorksheetsStore.getState())?.type === 'VALIDITY';
    if (hasReview) return !isExpiry && NRNC > 0 && `还有${NRNC}项必填项未点评，请确认后再提交点评`;
    if (!isExpiry && NFNC > 0) return `还有${NFNC}项必填项，请确认后再提交报告`;
    return sceneRectifyContent;
  };

  /** The service has the summary: from now on its own is shown, also when somebody else changes it. */
  const keepSummary = async () => {
    const queryKey = infoKeyOf(params);
    await client.cancelQueries({ queryKey });
    client.setQueryData<StrategyTaskInfo | null>(queryKey, (known) => known && { ...known, summary });
    forgetDraft(draftKey(params), summary);
  };

  /** Asked when something is refused: the report, or its review, may have been submitted on another phone. */
  const isClosed = () => (hasReview ? isReportReviewed : isReportSubmitted)(taskId);
  const closedText = hasReview ? '点评已被他人提交' : '检查表已被他人提交';
  const giveUpSummary = () => forgetDraft(draftKey(params), summary);

  /** Sends a summary, alone or with its review. One that comes too late is given up, and the task shown as it stands. */
  const sendSummary = async (send: () => Promise<unknown>, goOn?: () => void) => {
    try {
      await send();
    } catch (error) {
      const isTooLate = error instanceof ServerError && (await isClosed().catch(passLoginEnd));
      if (isTooLate && navigation.isFocused()) {
        showModal({ title: closedText, content: error.message, showCancel: false }).then(() => goOn?.());
        giveUpSummary();
        noticeTaskDetail(TaskDetailNotice.TaskDetailNextWorksheet);
      }
      throw error;
    }
  };

  const preview = () =>
    run(async () => {
      await leaveField();
      onPreview();
      await takeItems(allItems(), navigation, {
        failure: '报告没有预览',
        isClosed,
        closedText,
        giveUp: giveUpSummary,
      });
      const counts = countProgress(useStrategyWorksheetsStore.getState().worksheets);
      const obstacle = obstacleOf(counts);
      if (obstacle) return say(obstacle);
      if (!hasReview) {
        if (!summary) {
          showSummary();
          return say('请先输入巡检总结');
        }
        await sendSummary(() => submitPatrolSummary({ taskId, summary }));
        await keepSummary();
        if (info?.taskSubType === 'FOOD_SAFETY_ARRIVE_SHOP' && !(await takeExam()))
          return say('请先进行食安到店辅导任务考试情况确认');
      }
      if (hasReview ? counts.NROC : counts.NFOC) setAsking(navigation.isFocused());
      else openPreview();
    });

  const setNotApply = () => {
    const { worksheets } = useStrategyWorksheetsStore.getState();
    if (leavesNothingToCount(worksheets, !!hasReview)) say('不能所有项都是“不适用”，请返回修改');
    else openPreview(NotFilledItemHandleType.SET_NOT_APPLY);
  };

  /** Sends a report; the screens that show it follow. */
  const sendReport = (send: () => Promise<unknown>, end: () => void, success = '提交成功') =>
    submitOnce(taskSubmitKey(taskId), async () => {
      try {
        await send();
      } finally {
        // Also after a refusal: somebody else may have changed the report.
        refresh().catch(noop);
      }
      showToast({ title: success, icon: 'success' });
      end();
    });

  const sendReview = async () => {
    const { notFilledItemHandleType = NotFilledItemHandleType.SET_FULL_SCORE, reviewSumUp } = params;
    const review = { baseTaskId: taskId, notFilledItemHandleType };
    await sendSummary(() => finishReview(review, reviewSumUp), leave);
    forgetDraft(draftKey(params), reviewSumUp);
  };
  const submitReview = () => run(() => sendReport(sendReview, leave));

  /** Opens the screen that signs out and submits the report with it. */
  const signOut = async ({ shopId }: StrategyTaskInfo) => {
    const answer = await AlertDialog.Dialog({ description: '需要签离才能提交报告，是否继续' });
    if (answer !== 'confirm' || !navigation.isFocused()) return;
    hasSignedOut.current = true;
    const { notFilledItemHandleType } = params;
    if (kindsOf(useAuth.getState().currentRole).isThirdParty) {
      const visit = { shopId, taskId, notFilledItemHandleType, isSubmitReport: true };
      navigation.navigate('SecondSupplierSignOut', visit);
      return;
    }
    await enterVisit(visitNavigation, {
      shopId,
      taskId,
      isNew: true,
      path: 'SupervisorCheckout',
      notFilledItemHandleType,
      isSubmitSignOutReport: true,
      anchorPageName: 'PatrolTaskDetailStrategy',
    });
  };

  /** The screen below may be the one from which the same task was previewed. */
  const leavePreview = () => {
    const below = others().beneath.at(-1);
    const isSameTask =
      below?.name.endsWith('TaskDetailStrategy') &&
      isSameId((below.params as StrategyDetailParams | undefined)?.taskId, params.taskId);
    leave(isSameTask ? 2 : 1);
  };

  const submitPatrol = () =>
    run(async () => {
      // They may have signed out since it was loaded.
      const fresh = (info && (await needsSignOut(info)) && (await loadTaskInfo(taskId))) || info;
      if (fresh && (await needsSignOut(fresh))) return signOut(fresh);
      const { notFilledItemHandleType } = params;
      return sendReport(() => finishPatrol({ taskId, notFilledItemHandleType }), leavePreview);
    });

  const sendConfirmation = async () => {
    try {
      await confirmReport(taskId);
    } catch (error) {
      // Once it was taken back, the report is a patrol again, and that is not the shop's to make.
      const isRefused = error instanceof ServerError;
      if (isRefused && isOpen(await loadTaskInfo(taskId).catch(passLoginEnd))) leave();
      throw error;
    } finally {
      // A notification names no list, and opens the report above the one that has it all the same.
      const { isReportRefresh, refreshQueryKey } = params;
      refreshList((isReportRefresh && refreshQueryKey) || shopPatrolReportsKey).catch(noop);
    }
  };
  const confirm = () => run(() => sendReport(sendConfirmation, leave, '确认成功'));

  return {
    isBusy,
    preview,
    submitReview,
    submitPatrol,
    confirm,
    /** What the question after a preview with open items is given. */
    notFilled: {
      visible: isAsking,
      onQualified: () => openPreview(NotFilledItemHandleType.SET_FULL_SCORE),
      onInappropriate: setNotApply,
      onClose: () => setAsking(false),
    },
  };
};
