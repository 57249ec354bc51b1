import { compact, noop, uniq } from 'es-toolkit';
import type { UploadedFile } from '@/shell/media/types';
import { type SubmitData, submitTaskItem } from '@/task/taskApi/selfTasks';
import { notePending } from './pendingAnswers';
import type { SelfCheckItem, ShopCheckContent } from './types';
import { findAnswer, noteAnswer } from './useSelfStore';

type AnsweredItem = Pick<SelfCheckItem, 'taskWorksheetItemId' | 'shopCheckContent'>;

/** What a save changes of an answer; a function is given the answer as it is when the save's turn comes. */
type AnswerChange = ShopCheckContent | ((answer: ShopCheckContent) => ShopCheckContent);

/** The end of the latest save of each item, which the next one waits for. */
const latest = new Map<number, Promise<unknown>>();

type WholeAnswer = Required<ShopCheckContent> & { images: UploadedFile[] };

const toSubmitData = ({ images, otherReason, ...answer }: WholeAnswer): SubmitData => ({
  ...answer,
  otherReason: otherReason || undefined,
  images: uniq(images.map((image) => image.id)),
});

const change = (answer: ShopCheckContent, by: AnswerChange): WholeAnswer => {
  const merged = { ...answer, ...(typeof by === 'function' ? by(answer) : by) };
  return {
    abnormalReasons: merged.abnormalReasons ?? [],
    otherReason: merged.otherReason ?? null,
    images: compact(merged.images ?? []),
    normalFlag: merged.normalFlag ?? null,
    text: merged.text ?? '',
  };
};

/**
 * Saves a change to the answer of a check item, and shows it once the service has taken it. The service replaces
 * the whole answer with every save: so the saves of an item go out one after another, each made from the answer
 * that the one before has left. What `item` holds counts only for one that was never on screen.
 */
export const saveAnswer = async (by: AnswerChange, item: AnsweredItem) => {
  const itemId = item.taskWorksheetItemId;
  const previous = latest.get(itemId);

  const save = async () => {
    await previous;
    const answer = change(findAnswer(itemId) ?? item.shopCheckContent ?? {}, by);
    await submitTaskItem({ itemId, submitData: toSubmitData(answer) });
    noteAnswer(answer, itemId);
  };

  const saving = notePending(save());
  latest.set(itemId, saving.catch(noop));
  await saving;
};
