import { useQueryClient } from '@tanstack/react-query';
import { isEqual, noop } from 'es-toolkit';
import { useRef, useState } from 'react';
import { passLoginEnd } from '@/http/errors';
import type { ExamSituation } from '../task/records';
import { examKeyOf, submitExamConfirm, type TaskView, useQueryGetExamDetail } from '../task/strategyTaskApi';
import { useLeaving } from '../useLeaving';
import { examDraftKey, forgetDraft, useSummaryDrafts } from './useSummaryDrafts';

/**
 * Whether the shop's staff have passed the exam of their coaching; each change is saved at once, in its turn. Nothing is
 * written while the report is not `isOpen`.
 */
export const useExam = (view: TaskView, enabled: boolean, isOpen: boolean) => {
  const client = useQueryClient();
  const { data, error, refetch, isFetchedAfterMount } = useQueryGetExamDetail(view, { enabled });
  const isKnown = data !== undefined;
  const [before] = useState(data);
  const draft = examDraftKey(view.taskId);
  const written = useSummaryDrafts((drafts) => drafts[draft]);
  const [hasTyped, setHasTyped] = useState(false);
  // What an earlier visit could not save gives way to a remark that was changed elsewhere since.
  const isReplaced = !hasTyped && before !== undefined && (before?.remark ?? '') !== (data?.remark ?? '');
  const typed = isOpen && !isReplaced ? written : undefined;
  const [ticked, setTicked] = useState<{ confirm: boolean }>();
  const last = useRef<Promise<unknown>>(Promise.resolve());
  const saved = useRef<ExamSituation>({});
  saved.current = { confirm: !!data?.confirm, remark: data?.remark ?? '' };

  const save = (change: ExamSituation) => {
    const turn = last.current.catch(passLoginEnd).then(async () => {
      const exam = { ...saved.current, ...change };
      if (isEqual(exam, saved.current)) return;
      await submitExamConfirm({ ...exam, taskId: view.taskId });
      // A load that began before would bring back what this has replaced.
      await client.cancelQueries({ queryKey: examKeyOf(view) });
      saved.current = exam;
      client.setQueryData(examKeyOf(view), exam);
    });
    last.current = turn;
    return turn;
  };

  const { confirm } = ticked ?? { confirm: !!data?.confirm };
  const remark = typed ?? data?.remark ?? '';
  const saveRemark = async () => {
    if (typed === undefined || !isKnown) return;
    await save({ remark: typed });
    forgetDraft(draft, typed);
  };

  const leaveRemark = () => {
    if (isReplaced) forgetDraft(draft, written);
    // Whether it was changed elsewhere is not known before it is loaded again.
    else if (hasTyped || isFetchedAfterMount) saveRemark().catch(noop);
  };
  useLeaving(leaveRemark);

  return {
    /** Each change is saved with all the rest: there is none before the service has told that. */
    isKnown,
    failure: isKnown ? undefined : error?.message,
    reload: () => void refetch(),
    confirm,
    remark,
    setRemark: (text: string) => {
      setHasTyped(true);
      useSummaryDrafts.setState({ [draft]: text });
    },
    leaveRemark,
    toggle: () => {
      const tick = { confirm: !confirm };
      setTicked(tick);
      // A refused tick goes back to what the service has, unless it was changed since.
      save({ ...tick, remark })
        .catch(noop)
        .finally(() => setTicked((now) => (now === tick ? undefined : now)));
    },
    /** Ends when all of it is saved; answers whether the staff have passed. */
    take: async () => {
      if (!isKnown) return !!(await refetch({ throwOnError: true })).data?.confirm;
      await saveRemark();
      await last.current.catch(passLoginEnd);
      return !!saved.current.confirm;
    },
  };
};
