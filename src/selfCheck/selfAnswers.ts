import { compact, differenceBy, uniq } from 'es-toolkit';
import type { UploadedFile } from '@/shell/media/types';
import { createAnswers } from '@/task/answering/createAnswers';
import { type SubmitData, submitTaskItem } from '@/task/taskApi/selfTasks';
import type { SelfCheckItem, ShopCheckContent } from '@/task/types';
import { findCheckItem, useSelfStore } from './useSelfStore';

type WholeAnswer = Required<ShopCheckContent> & { images: UploadedFile[] };

const toWhole = (answer: ShopCheckContent): WholeAnswer => ({
  abnormalReasons: answer.abnormalReasons ?? [],
  otherReason: answer.otherReason ?? '',
  images: compact(answer.images ?? []),
  normalFlag: answer.normalFlag ?? null,
  text: answer.text ?? '',
});

const toSubmitData = (answer: ShopCheckContent): SubmitData => {
  const { images, otherReason, ...others } = toWhole(answer);
  return { ...others, otherReason: otherReason || undefined, images: uniq(images.map(({ id }) => id)) };
};

interface ItemKey {
  id: number;
  /** The answer that the item was drawn with, where that is known. */
  drawn?: ShopCheckContent;
}

/** The answers to the check items, by the items' `taskWorksheetItemId`. */
export const selfAnswers = createAnswers<ItemKey, ShopCheckContent>({
  name: 'selfAnswers',
  read: ({ id }) => {
    const found = findCheckItem(id);
    return found && (found.entry.shopCheckContent ?? {});
  },
  readDrawn: ({ drawn }) => drawn,
  show: ({ id }, answer) => {
    const { worksheetIndex, categoryIndex, index } = findCheckItem(id) ?? {};
    if (worksheetIndex === undefined || categoryIndex === undefined) return;
    useSelfStore.getState().updateWorksheet(answer, id, worksheetIndex, categoryIndex, index);
  },
  send: ({ id }, answer) => submitTaskItem({ itemId: id, submitData: toSubmitData(answer) }),
});

/** What changes in an answer; a function is given the newest answer. */
type AnswerChange = ShopCheckContent | ((answer: ShopCheckContent) => ShopCheckContent);

const change = (by: AnswerChange, item: ItemKey) =>
  selfAnswers.change(item, (answer) =>
    toWhole({ ...answer, ...(typeof by === 'function' ? by(answer) : by) }),
  );

/**
 * Changes the answer to a check item as it was drawn, at once on screen and in its turn on the service. What was opened
 * above the item may outlast the task on screen.
 */
export const changeAnswer = (
  by: AnswerChange,
  { taskWorksheetItemId: id, shopCheckContent }: SelfCheckItem,
) => change(by, { id, drawn: shopCheckContent ?? {} });

/** The same for who knows no more than the item's id; fails when the item is not there. */
export const changeAnswerById = (
  by: AnswerChange,
  { taskWorksheetItemId: id }: Pick<SelfCheckItem, 'taskWorksheetItemId'>,
) => {
  // Its answer may still be known, but not to the screen that changes it: a gallery shows none of its photos ticked then.
  if (!findCheckItem(id)) throw new Error('检查项不存在');
  return change(by, { id });
};

/**
 * Adds photos to the answer to a check item as soon as they are there. Those of a judgement that the user has changed
 * meanwhile are left out, as the photos that were there before are. `drawn` is the answer that the item was drawn with.
 */
export const addPhotos = (id: number, photos: Promise<UploadedFile[]>, drawn?: ShopCheckContent) => {
  const found = findCheckItem(id);
  const shotFor = (found ? found.entry.shopCheckContent : drawn)?.normalFlag ?? null;
  return selfAnswers.attach({ id, drawn }, photos, (answer, added) => {
    const isOutdated = shotFor !== null && shotFor !== (answer.normalFlag ?? null);
    const { images, ...others } = toWhole(answer);
    // Others were chosen from the task's photos meanwhile.
    const missing = differenceBy(added, images, ({ id }) => id);
    return isOutdated || !missing.length ? answer : { ...others, images: [...images, ...missing] };
  });
};
