import { ServerError } from '@/http/errors';
import { showModal } from '@/ui/components/modal/showModal';
import type { ItemId, UnsavedAnswers } from './createAnswers';

/** The title in place of any other when a colleague has submitted the worksheet before. */
export const closedMeanwhile = '检查表已被他人提交';

/** Whether answers were refused for good, as their worksheet takes none any more. `isClosed` asks the service for that. */
export const isTooLate = async ({ cause }: UnsavedAnswers<unknown>, isClosed: () => Promise<boolean>) =>
  cause instanceof ServerError && (await isClosed().catch(() => false));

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
