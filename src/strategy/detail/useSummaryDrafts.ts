import { omit } from 'es-toolkit';
import { create } from 'zustand';
import { emptyAtLoginEnd, keepForSameUser } from '@/shell/loginEnd';
import type { TaskView } from '../task/strategyTaskApi';

/** The summaries that are being written: who leaves a task finds theirs again. */
export const useSummaryDrafts = create<Record<string, string | undefined>>()(() => ({}));
useSummaryDrafts.subscribe(
  keepForSameUser('summaries', useSummaryDrafts.getState, (drafts) => useSummaryDrafts.setState(drafts)),
);
emptyAtLoginEnd(useSummaryDrafts);

/** A task is summed up by its inspector and by its reviewers. */
export const draftKey = ({ taskId, hasReview }: TaskView) => `${taskId} ${hasReview ? 'review' : 'patrol'}`;

/** For a summary that the service has by now; what was written since stays. */
export const forgetDraft = (view: TaskView, summary = '') =>
  useSummaryDrafts.setState(
    (drafts) => (drafts[draftKey(view)] === summary ? omit(drafts, [draftKey(view)]) : drafts),
    true,
  );
