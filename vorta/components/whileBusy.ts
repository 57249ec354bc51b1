import { Toast } from '@/ui/components/toast/Toast';

/**
 * Covers the screen with a message until the work ends, however it ends. The back button waits, too: what follows the
 * work would otherwise move whichever screen is on top by then.
 */
export const whileBusy = async <Result>(message: string, work: () => Promise<Result>) => {
  const toast = Toast.loading({ message, duration: 0, overlay: true, onRequestClose: () => true });
  try {
    return await work();
  } finally {
    toast.close();
  }
};
