import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import dayjs from 'dayjs';
import { passLoginEnd, ServerError } from '@/http/errors';
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import { useIsAnySubmitting } from '@/task/answering/hooks';
import { earlierTaken } from '@/task/answering/submits';
import { toDaySpan } from '@/task/daySpan';
import { isSameId } from '@/task/isSameId';
import type { FeedbackFormValues, FeedbackParams } from '@/task/issues/feedbackForm';
import { submitAnswer } from '@/task/issues/submitStep';
import { showModal } from '@/ui/components/modal/showModal';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import {
  disinfectionKeys,
  getIssuePage,
  type IssuePageType,
  usePassRectification,
  useRejectRectification,
} from '../disinfectionApi';
import type { DisinfectionIssue, IssueAction } from '../types';
import { initialIssueFilter } from './issueFilter';

/**
 * Loads an issue as it stands now, with its history. The lists of what waits for an audit no longer hold one that was
 * audited.
 */
const loadIssue = async (
  { id, shopId, worksheetItemName, createTime }: DisinfectionIssue,
  pageType: IssuePageType,
) => {
  const issues = await getIssuePage({
    ...initialIssueFilter(pageType),
    status: undefined,
    ...toDaySpan([dayjs(createTime).toDate(), null]),
    shopIds: shopId ? [shopId] : [],
    keyWord: worksheetItemName,
  });
  return issues.find((issue) => isSameId(issue.id, id));
};

interface Audit {
  operateAction: IssueAction;
  mustUpload?: boolean;
}

type Form = Pick<FeedbackParams, 'tips' | 'documentTitle'>;

const withinSevenDays = '注：请于提交整改反馈后7天内，到达门店完成整改审核';
const withinTwelveHours = '注：请于提交整改反馈后12小时内，到达门店完成整改审核';

/** The decisions on a shop's feedback to an issue. */
export const useIssueAudit = (issue: DisinfectionIssue) => {
  const { id, shopId } = issue;
  const navigation = useNavigation();
  const client = useQueryClient();
  const { mutateAsync: pass } = usePassRectification();
  const { mutateAsync: reject } = useRejectRectification();
  const { isBrandStaff } = useRoleKinds();
  const { isBusy, run } = useRunOnce();
  const audits = `disinfection audit ${id} `;
  // The list still shows the issue as it was to whoever leaves the form of a slow audit.
  const isSending = useIsAnySubmitting(audits);

  const refresh = () => {
    // The reports say how many issues wait for an audit.
    const { issues, issuesOfReport, reports, reportDetail } = disinfectionKeys;
    for (const stale of [issues, issuesOfReport, reports, reportDetail])
      client.invalidateQueries({ queryKey: [stale] });
  };

  /** What was said with the audit, when it is the last that has happened to the issue. */
  const findTaken = async (operateAction: IssueAction) => {
    const { processes } = (await loadIssue(issue, isBrandStaff ? 'allIssueCorpPage' : 'allIssue')) ?? {};
    const last = processes?.at(-1);
    if (last?.operateAction === operateAction) return { text: last.remark, files: last.issueImages };
    // Another decision may have settled the issue.
    refresh();
    return undefined;
  };

  const send = async (
    { operateAction, mustUpload }: Audit,
    { content, pics = [] }: FeedbackFormValues = {},
    close?: () => void,
  ) => {
    if (mustUpload && !pics.length) {
      showToast({ title: '须上传照片', icon: 'none' });
      return;
    }
    const isPass = operateAction.startsWith('PASS');
    const name = isPass ? '审核通过' : '审核驳回';
    const audit = { operateAction, id, remark: content, images: pics.map((file) => file.id) };
    // Each decision gets its own reply: one in doubt must not answer for another.
    const key = audits + operateAction;
    let isOwn: boolean;
    try {
      isOwn = await submitAnswer(
        key,
        { text: content, files: pics },
        () => (isPass ? pass : reject)(audit),
        () => findTaken(operateAction),
      );
    } catch (error) {
      passLoginEnd(error);
      // A refused one has met an issue that is no longer what the lists show.
      if (error instanceof ServerError) refresh();
      showToast({ title: `${name}失败，请稍后再试～`, icon: 'none', duration: 2000, position: 'bottom' });
      throw error;
    }
    showToast({ title: isOwn ? `${name}成功` : earlierTaken, icon: 'none', duration: 2000 });
    refresh();
    close?.();
  };

  const open = (
    route: 'OnlineReject' | 'OnShopReject' | 'OnShopPass',
    { tips, documentTitle }: Form,
    audit: Audit,
  ) => {
    if (!navigation.isFocused()) return;
    navigation.navigate(route, {
      id,
      tips,
      documentTitle,
      shopId,
      rectifyMustUpload: audit.mustUpload,
      submit: (values, close) => send(audit, values, close),
    });
  };

  const ask = async (content: string) => {
    const buttons = { cancelText: '驳回', confirmText: '审核通过' };
    // The back button answers too, like a tap beside the dialog.
    const { confirm } = await showModal({ content, ...buttons, isHighest: true });
    return confirm;
  };

  return {
    isBusy: isBusy || isSending,
    rejectEmergency: () =>
      open(
        'OnlineReject',
        { tips: withinSevenDays, documentTitle: '驳回' },
        { operateAction: 'REJECT_ONLINE', mustUpload: true },
      ),
    passEmergency: () =>
      open(
        'OnShopReject',
        { tips: withinSevenDays, documentTitle: '审核通过' },
        { operateAction: 'PASS_ONLINE', mustUpload: true },
      ),
    /** Of any other disinfection. */
    auditOnline: () =>
      run(async () => {
        if (await ask('请在提交整改反馈后6小时内完成审核')) await send({ operateAction: 'PASS_ONLINE' });
        else {
          const tips = '注：请于提交整改反馈后6小时内，在线完成整改审核';
          open('OnlineReject', { tips }, { operateAction: 'REJECT_ONLINE' });
        }
      }),
    auditAtShop: () =>
      run(async () => {
        const isPassed = await ask('请在提交整改反馈后12小时内，到店完成整改审核');
        open(
          isPassed ? 'OnShopPass' : 'OnShopReject',
          { tips: withinTwelveHours },
          { operateAction: isPassed ? 'PASS_OFFLINE' : 'REJECT_OFFLINE', mustUpload: true },
        );
      }),
  };
};
