import { compact } from 'es-toolkit';
import { useCallback } from 'react';
import type { UploadedFile } from '@/shell/media/types';
import { type SubmitData, useSubmitTaskItem } from '../taskApi/selfTasks';
import type { SelfCheckItem, ShopCheckContent } from './types';
import { findCheckItem, useSelfStore } from './useSelfStore';

type Answer = ShopCheckContent | null | undefined;
type AnsweredItem = Pick<SelfCheckItem, 'taskWorksheetItemId' | 'shopCheckContent'>;

/** What a save changes of an answer; a function is given the answer as it is when the save's turn comes. */
export type AnswerChange = ShopCheckContent | ((answer: ShopCheckContent) => ShopCheckContent);

/** The latest save of each item that is still on its way, with the answer that the service then holds. */
const running = new Map<number, Promise<Answer>>();

type WholeAnswer = Required<ShopCheckContent> & { images: UploadedFile[] };

const toSubmitData = ({ images, otherReason, ...answer }: WholeAnswer): SubmitData => ({
  ...answer,
  otherReason: otherReason || undefined,
  images: images.map((image) => image.id),
});

const change = (answer: Answer, by: AnswerChange): WholeAnswer => {
  const merged = { ...answer, ...(typeof by === 'function' ? by(answer ?? {}) : by) };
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
 * that the one before has left. `item` counts only where the task is no longer on screen.
 */
export const useSaveAnswer = () => {
  const { mutateAsync: submit } = useSubmitTaskItem();

  return useCallback(
    async (by: AnswerChange, item: AnsweredItem) => {
      const itemId = item.taskWorksheetItemId;
      const previous = running.get(itemId) ?? Promise.resolve(item.shopCheckContent);

      const save = async () => {
        const left = await previous;
        const onScreen = findCheckItem(itemId);
        const answer = change(onScreen ? onScreen.item.shopCheckContent : left, by);
        await submit({ itemId, submitData: toSubmitData(answer) });
        const place = findCheckItem(itemId);
        if (place) {
          const { updateWorksheet } = useSelfStore.getState();
          updateWorksheet(answer, itemId, place.worksheetIndex, place.categoryIndex, place.itemIndex);
        }
        return answer;
      };

      const saving = save();
      const settled = saving.catch(() => previous);
      running.set(itemId, settled);
      settled.then(() => running.get(itemId) === settled && running.delete(itemId));
      await saving;
    },
    [submit],
  );
};
