import { passLoginEnd, ServerError } from '@/http/errors';
import { untilDone } from '@/shell/untilDone';
import { useIsGone } from '@/ui/hooks/useIsGone';

/**
 * Sends what a form holds. When that fails after the form was left, the user is asked whether to try again, unless the
 * service has refused it for an answer that `findTaken` gives: somebody else's.
 */
export function useUntilSent(findTaken: () => Promise<unknown>) {
  const isGone = useIsGone();

  return <Result>(send: () => Promise<Result>, question: string) => {
    let isSettled = false;
    const sendForm = async () => {
      try {
        return await send();
      } catch (error) {
        if (isGone.current && error instanceof ServerError)
          isSettled = !!(await findTaken().catch(passLoginEnd));
        throw error;
      }
    };
    return untilDone(sendForm, question, () => isGone.current && !isSettled);
  };
}
