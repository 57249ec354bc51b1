import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import { disinfectionKeys } from '@/disinfection/disinfectionApi';
import type { DisinfectionIssue } from '@/disinfection/types';
import { useShopId } from '@/shell/stores/useShopId';
import { isSameId } from '@/task/isSameId';
import { rectTodayListKey, useQueryTodayRectList } from '@/task/taskApi/rectifications';
import { getStudyListDetail } from '@/task/taskApi/studies';
import type { ServiceId } from '@/task/types';
import type { FeedbackParams } from '../routes';
import type { StepContent } from '../submitStep';

interface IssueDetail {
  /** The oldest first. */
  list?: { type?: number | null; issueRemark?: string | null; issueImages?: unknown[] | null }[] | null;
}

/** The type of a shop's answer in an issue's history. */
const answered = 0;

/**
 * Finds what the service has taken as the answer to an issue, after a reply was lost. The history of the issue tells;
 * that of a disinfection comes with its report's list alone. Without one the issue no longer waits in the list that it
 * came from, or in the shop's when a web page has opened the form.
 */
export function useTakenAnswer({ type, id = '', patrolTaskTypeSub, submit }: FeedbackParams) {
  const hasHistory = type === 'feedback' && !patrolTaskTypeSub?.endsWith('DISINFECTION');
  const client = useQueryClient();
  const isThis = (other?: ServiceId) => isSameId(other, id);
  const listed = <Issue>(key: string) =>
    client.getQueriesData<Issue[]>({ queryKey: [key] }).flatMap(([, issues]) => issues ?? []);
  const ofReport = () =>
    listed<DisinfectionIssue>(disinfectionKeys.issuesOfReport).find((issue) => isThis(issue.id));
  const isWaiting = () =>
    listed<{ issueId?: ServiceId }>(rectTodayListKey).some(({ issueId }) => isThis(issueId)) ||
    ofReport()?.status === 'WAIT_REFORM';
  const hasShop = !!useShopId();
  // Only a list that is in use can be loaded again.
  useQueryTodayRectList({
    enabled: hasShop && !submit && !hasHistory,
    staleTime: Number.POSITIVE_INFINITY,
  });
  const wasWaiting = useRef(false);
  useEffect(() => {
    wasWaiting.current ||= isWaiting();
  });

  return async (): Promise<StepContent | undefined> => {
    if (hasHistory) {
      const last = (await getStudyListDetail<IssueDetail>({ id }))?.list?.at(-1);
      return last?.type === answered ? { text: last.issueRemark, files: last.issueImages } : undefined;
    }
    if (!wasWaiting.current) return undefined;
    for (const key of [rectTodayListKey, disinfectionKeys.issuesOfReport])
      await client.refetchQueries({ queryKey: [key] }, { throwOnError: true });
    if (isWaiting()) return undefined;
    const last = ofReport()?.processes?.findLast(({ operateAction }) => operateAction === 'FEED_BACK');
    return { text: last?.remark, files: last?.issueImages };
  };
}
