import { passLoginEnd, ServerError } from '@/http/errors';
import { untilDone } from '@/shell/untilDone';
import { useIsGone } from '@/ui/hooks/useIsGone';

/**
 * Sends what a form holds. When that fails after the form was left, the user is asked whether to try again, unless the
 * service has refused it for an answer that `findTaken` gives: somebody else's.
 */
export function useUntilSent(findTaken: () => Promise<unknown>) {
  const isGone = useIsGone();
  const isWanted = async (error: unknown) =>
    isGone.current && !(error instanceof ServerError && (await findTaken().catch(passLoginEnd)));

  return <Result>(send: () => Promise<Result>, question: string) => untilDone(send, question, isWanted);
}
