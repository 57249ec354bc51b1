import { showModal } from '@/ui/components/modal/showModal';
import type { ItemId, UnsavedAnswers } from './createAnswers';

/** Says which items hold something up, and why. */
export const showUnsaved = <Item extends { id: ItemId }>(
  { items, message }: UnsavedAnswers<Item>,
  title: string,
  nameOf: (id: ItemId) => string | undefined,
) =>
  showModal({
    title,
    content: [`${items.length}个检查项没有保存：`, ...items.map(({ id }) => nameOf(id) ?? ''), message],
    showCancel: false,
  });
