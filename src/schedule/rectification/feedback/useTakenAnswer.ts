import { useQueryClient } from '@tanstack/react-query';
import { disinfectionKeys } from '@/disinfection/disinfectionApi';
import type { DisinfectionIssue } from '@/disinfection/types';
import { isSameId } from '@/task/isSameId';
import type { FeedbackParams } from '@/task/issues/feedbackForm';
import type { StepContent } from '@/task/issues/submitStep';
import { getStudyListDetail } from '@/task/taskApi/studies';

interface IssueDetail {
  /** The oldest first. */
  list?: { type?: number; issueRemark?: string; issueImages?: unknown[] }[];
}

/** The type of a shop's answer in an issue's history. */
const answered = 0;

/**
 * Finds what the service has taken as the answer to an issue, after a reply was lost. Only the issue's history tells:
 * one that a list no longer holds may as well have been voided. That of a disinfection comes with its report's list
 * alone, and an objection to an AI finding has none.
 */
export function useTakenAnswer({ type, id = '', patrolTaskTypeSub }: FeedbackParams) {
  const client = useQueryClient();

  return async (): Promise<StepContent | undefined> => {
    if (type !== 'feedback') return undefined;
    if (!patrolTaskTypeSub?.endsWith('DISINFECTION')) {
      const last = (await getStudyListDetail<IssueDetail>({ id }))?.list?.at(-1);
      return last?.type === answered ? { text: last.issueRemark, files: last.issueImages } : undefined;
    }
    const queryKey = [disinfectionKeys.issuesOfReport];
    await client.refetchQueries({ queryKey }, { throwOnError: true });
    const last = client
      .getQueriesData<DisinfectionIssue[]>({ queryKey })
      .flatMap(([, issues]) => issues ?? [])
      .find((issue) => isSameId(issue.id, id))
      ?.processes?.at(-1);
    return last?.operateAction === 'FEED_BACK' ? { text: last.remark, files: last.issueImages } : undefined;
  };
}
