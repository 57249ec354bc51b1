import { omit } from 'es-toolkit';
import { create } from 'zustand';
import { emptyAtLoginEnd, keepForSameUser } from '@/shell/loginEnd';
import type { ServiceId } from '@/task/types';
import type { TaskView } from '../task/strategyTaskApi';

/** The summaries and remarks that are being written: who leaves a task finds theirs again. */
export const useSummaryDrafts = create<Record<string, string | undefined>>()(() => ({}));
useSummaryDrafts.subscribe(
  keepForSameUser('summaries', useSummaryDrafts.getState, (drafts) => useSummaryDrafts.setState(drafts)),
);
emptyAtLoginEnd(useSummaryDrafts);

/** A task is summed up by its inspector and by its reviewers. */
export const draftKey = ({ taskId, hasReview }: TaskView) => `${taskId} ${hasReview ? 'review' : 'patrol'}`;

/** For the remark on the exam of a coaching. */
export const examDraftKey = (taskId: ServiceId) => `${taskId} exam`;

/** For a text that the service has by now; what was written since stays. */
export const forgetDraft = (key: string, text = '') =>
  useSummaryDrafts.setState((drafts) => (drafts[key] === text ? omit(drafts, [key]) : drafts), true);
