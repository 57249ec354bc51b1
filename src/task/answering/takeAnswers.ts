import { withTimeout } from 'es-toolkit';
import { passLoginEnd, ServerError } from '@/http/errors';
import { inLogin } from '@/shell/loginEnd';
import { showModal } from '@/ui/components/modal/showModal';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { type ItemId, UnsavedAnswers } from './createAnswers';

interface Purpose {
  /** Whether the user still has before them what is to be submitted. */
  isOnScreen: () => boolean;
  /** Says what has come to nothing: "检查表没有提交". */
  failure: string;
}

interface Handover extends Purpose {
  /** Ends when the service has all that was given. */
  allTaken: () => Promise<unknown>;
  nameOf: (id: ItemId) => string | undefined;
  /** Asks the service whether it takes no more answers. */
  isClosed: () => Promise<boolean>;
  /** Says why it takes none. */
  closedText?: string;
  /** Gives up what came too late and then loads the task again, so that the user does not hear of it twice. */
  giveUp: () => unknown;
  /** Leads on from there. */
  goOn?: () => void;
}

/** Who has turned to another screen no longer sees what would be missing: fails, and says that no more is done. */
export const needsScreen = ({ isOnScreen, failure }: Purpose) => {
  if (isOnScreen()) return;
  showToast({ title: failure, icon: 'none' });
  throw new Error('任务已离开');
};

/**
 * Loads a task again before its user is asked for what is missing: a colleague may have given it. Needs the screen still
 * then. On a bad line the user is soon asked for what is known to be missing.
 */
export const loadMissing = async (load: () => Promise<unknown>, purpose: Purpose) => {
  await inLogin(withTimeout(load, 5000)).catch(passLoginEnd);
  needsScreen(purpose);
};

/**
 * Ends when the service has all that is to be submitted, and the user is still there to see what may be missing. What
 * holds it up is named; what was answered after a colleague had submitted the worksheet is given up, and the user led on.
 */
export const takeAnswers = async (handover: Handover) => {
  const { allTaken, isOnScreen, failure, nameOf, isClosed, giveUp, goOn } = handover;
  try {
    await allTaken();
  } catch (error) {
    if (!(error instanceof UnsavedAnswers)) throw error;
    const { items, message, cause } = error as UnsavedAnswers<{ id: ItemId }>;
    const tell = (title: string) =>
      showModal({
        title,
        content: [`${items.length}个检查项没有保存：`, ...items.map(({ id }) => nameOf(id) ?? ''), message],
        showCancel: false,
      });
    const isTooLate = cause instanceof ServerError && (await isClosed().catch(() => false));
    if (!isOnScreen()) throw error;
    if (isTooLate) {
      // The submit is over, and its cover gone, while the user reads that.
      Promise.allSettled([tell(handover.closedText ?? '检查表已被他人提交'), giveUp()]).then(() => {
        if (isOnScreen()) goOn?.();
      });
    } else tell(failure);
    throw error;
  }
  needsScreen(handover);
};
