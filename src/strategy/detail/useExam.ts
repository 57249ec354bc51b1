import { noop } from 'es-toolkit';
import { useState } from 'react';
import { type TaskView, useQueryGetExamDetail } from '../task/strategyTaskApi';
import { useLeaving } from '../useLeaving';
import { situationOf, useExamSaves } from './useExamSaves';
import { examDraftKey, forgetDraft, useSummaryDrafts } from './useSummaryDrafts';

/**
 * Whether the shop's staff have passed the exam of their coaching; each change is saved at once, in its turn. Nothing is
 * written while the report is not `isOpen`.
 */
export const useExam = (view: TaskView, enabled: boolean, isOpen: boolean) => {
  const { data, error, refetch, isFetchedAfterMount } = useQueryGetExamDetail(view, { enabled });
  const isKnown = data !== undefined;
  const [before] = useState(data);
  const draft = examDraftKey(view.taskId);
  const written = useSummaryDrafts((drafts) => drafts[draft]);
  const [hasTyped, setHasTyped] = useState(false);
  const { remarks, newest, lastEnded, save } = useExamSaves(view, data);
  const known = situationOf(data);
  // What an earlier visit could not save gives way to a remark that was changed elsewhere since.
  const isReplaced =
    !hasTyped && before !== undefined && ![situationOf(before).remark, ...remarks].includes(known.remark);
  const isDraftValid = isOpen && !isReplaced;
  const typed = isDraftValid ? written : undefined;
  const [ticked, setTicked] = useState<{ confirm: boolean }>();
  const { confirm } = ticked ?? known;
  const remark = typed ?? known.remark;
  const saveRemark = async () => {
    // A preview comes to this late: it may have been written on, or saved, since.
    const { [draft]: text } = useSummaryDrafts.getState();
    if (text === undefined || !isDraftValid || !isKnown) return;
    await save({ remark: text });
    forgetDraft(draft, text);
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
      save(typed === undefined ? tick : { ...tick, remark: typed })
        .catch(noop)
        .finally(() => setTicked((now) => (now === tick ? undefined : now)));
    },
    /** Ends when all of it is saved; answers whether the staff have passed. */
    take: async () => {
      if (isKnown) {
        await saveRemark();
        const [{ status }] = await lastEnded();
        if (status === 'fulfilled') return newest().confirm;
      }
      // Only the service knows what it has, also after a save that failed.
      return !!(await refetch({ throwOnError: true })).data?.confirm;
    },
  };
};
