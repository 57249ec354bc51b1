import { UnauthorizedError } from '@/http/errors';
import { hideToast, showModal } from '@/ui/components/modal/showModal';
import { errorText } from '@/ui/errorText';
import { onLoginEnd } from './loginEnd';
import { useAuth } from './stores/useAuth';

const asked = new Map<string, ReturnType<typeof showModal>>();
// Their dialogs are closed then, and never answered.
onLoginEnd(() => asked.clear());

/** Asks once for all that fail for the same reason: without a network each scanned product does. */
const askForRetry = (reason: string, question: string) => {
  const content = [reason, question];
  const key = content.join();
  const answer =
    asked.get(key) ??
    // What is to be saved would be lost with a question that goes with its screen.
    showModal({ title: '提示', content, confirmText: '重试', outlivesScreen: true }).finally(() =>
      asked.delete(key),
    );
  asked.set(key, answer);
  return answer;
};

/**
 * Repeats what fails for as long as the user wants, so that nothing they have given is lost. Answers of a task go
 * through `createAnswers` instead, which asks nothing. `isWanted` tells whether another try is: a form whose screen still
 * holds what was written needs none, and what the service takes no more would be refused again. A `question` may depend
 * on the failure, too.
 */
export const untilDone = async <Result>(
  work: () => Promise<Result>,
  question: string | ((error: unknown) => string),
  isWanted: (error: unknown) => boolean | Promise<boolean> = () => true,
): Promise<Result> => {
  const { user } = useAuth.getState();
  for (;;) {
    try {
      return await work();
    } catch (error) {
      if (error instanceof UnauthorizedError || !(await isWanted(error))) throw error;
      // The user has to log in first, and a dialog would stand before that; another one is not asked.
      const { user: now } = useAuth.getState();
      const isSameUser = now && now.shUserId === user?.shUserId;
      if (!isSameUser) throw error;
      // The dialog says what the toast does, and stays.
      hideToast();
      const text = typeof question === 'string' ? question : question(error);
      const { confirm } = await askForRetry(errorText(error), text);
      if (!confirm) throw error;
    }
  }
};
