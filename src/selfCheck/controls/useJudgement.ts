import { delay, noop } from 'es-toolkit';
import { useState } from 'react';
import { untilDone } from '@/shell/untilDone';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { type Choice, choiceOf } from '../answerRules';
import { notePending } from '../pendingAnswers';
import type { SelfCheckItem, ShopCheckContent } from '../types';
import { type Judgement, useTaskRender } from '../useTaskRender';
import { askReason, otherReasonRow, writeOtherReason } from './reasonSheets';

const judgementOf = ({ normalFlag, abnormalReasons, otherReason }: ShopCheckContent): Judgement => ({
  judgement: choiceOf(normalFlag),
  reasons: abnormalReasons ?? [],
  otherReason: otherReason ?? '',
});

/** Two taps within this many ms are one. */
const doubleTap = 300;

/** The last choice for each item, by the item's id: its row may be drawn anew while one is being saved. */
const latest = new Map<number, { judgement: Judgement; at: number }>();

/** The judgement of a check item: the one on its way, else the one that the service has taken. */
export const useJudgement = (item: SelfCheckItem) => {
  const { triggerUpdate } = useTaskRender();
  const [unsaved, setUnsaved] = useState<Judgement>();
  const itemId = item.taskWorksheetItemId;
  const isLatest = (judgement: Judgement) => latest.get(itemId)?.judgement === judgement;

  /** Saves a judgement after `wait` ms, unless another one has come by then. */
  const save = async (judgement: Judgement, wait = 0) => {
    latest.set(itemId, { judgement, at: Date.now() });
    setUnsaved(judgement);
    const send = async () => {
      if (wait) await delay(wait);
      if (isLatest(judgement)) await triggerUpdate({ item, ...judgement });
    };
    try {
      await notePending(send());
    } finally {
      setUnsaved((current) => (current === judgement ? undefined : current));
    }
  };

  const choose = async (judgement: Choice) => {
    // The second tap of two takes nothing back.
    if (!judgement && Date.now() - (latest.get(itemId)?.at ?? 0) < doubleTap) return;
    if (judgement !== 'N' || !item.abnormalReasons?.length) {
      save({ judgement }, 100).catch(noop);
      return;
    }
    save({ judgement }).catch(noop);
    const saveReason = (why: Omit<Judgement, 'judgement'>) => {
      const reasoned = { judgement, ...why };
      // Sent again later, it would undo what the user has chosen since.
      const stillCounts = () => isLatest(reasoned);
      return untilDone(() => save(reasoned), '原因没有保存，是否重试？', stillCounts);
    };
    const reason = await askReason(item);
    if (reason === otherReasonRow) writeOtherReason(item, (otherReason) => saveReason({ otherReason }));
    else if (reason) saveReason({ reasons: [reason] }).catch(noop);
  };

  const held = judgementOf(item.shopCheckContent ?? {});
  const shown = unsaved ?? held;
  return { ...shown, isNew: shown.judgement !== held.judgement, choose: usePersistFn(choose) };
};
