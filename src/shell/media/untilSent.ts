import { hideToast, showModal } from '@/ui/components/modal/showModal';
import { errorText } from '@/ui/errorText';

/** Sends a photo, which may not be there to be taken again: after a failure the user can have it sent once more. */
export const untilSent = async <Result>(send: () => Promise<Result>): Promise<Result> => {
  for (;;) {
    try {
      return await send();
    } catch (error) {
      // The dialog says what the toast does, and stays.
      hideToast();
      const { confirm } = await showModal({
        title: '照片未能提交',
        content: errorText(error),
        confirmText: '重试',
        cancelText: '放弃照片',
      });
      if (!confirm) throw error;
    }
  }
};
