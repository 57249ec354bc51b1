import { useMutation, useQueryClient } from '@tanstack/react-query';
import { isEqual, withTimeout } from 'es-toolkit';
import { useCallback, useRef } from 'react';
import { earlierTaken, isInDoubt, ServerError } from '@/http/errors';
import { Toast } from '@/ui/components/toast/Toast';
import { http } from './HTTPClient';

/** Has what is shown loaded again, by the keys of its queries. */
export const useReload = () => {
  const client = useQueryClient();
  return useCallback(
    (keys: readonly string[]) => {
      for (const key of keys) void client.invalidateQueries({ queryKey: [key] });
    },
    [client],
  );
};

interface ChangeOptions<Change, Made> {
  /** For a screen that does a part of the reload itself, or leaves as soon as the change is made. */
  keysOnceMade?: readonly string[];
  /** What a refusal shows to be outdated: somebody else may have been first. */
  keysOnceRefused?: readonly string[];
  /** False when the screen tells of a failure. */
  handleError?: boolean;
  /**
   * Asks the service what came of a change whose reply was lost, at once and before the next is sent: nothing when it was
   * not made. Left out where a change may be made twice, as it replaces all that was there.
   */
  findMade?: (change: Change) => Promise<Made | false | undefined>;
}

/** How long the question after a lost reply may keep the user, who has waited for that already, in milliseconds. */
const patience = 10_000;

/** A list changes several things, known by their ids; any other screen only one. */
const subjectOf = (change: object) => ('id' in change ? change.id : undefined);

/** Sends a change, and has all that shows it loaded again, by its keys: also when it was refused or left unanswered. */
export const useChange = <Change extends object, Made = unknown>(
  path: string,
  keys: readonly string[],
  options: ChangeOptions<Change, Made> = {},
) => {
  const { handleError, findMade, keysOnceMade = keys, keysOnceRefused = findMade ? keys : [] } = options;
  const reload = useReload();
  const { current: lost } = useRef(new Map<unknown, Change>());
  return useMutation({
    mutationFn: async (change: Change) => {
      const earlier = lost.get(subjectOf(change));
      const made = earlier && (await findMade?.(earlier));
      if (made) {
        // Beside what the screen says of its success.
        if (!isEqual(earlier, change)) Toast({ message: earlierTaken, position: 'bottom' });
        return made;
      }
      try {
        return await http.post<Made>(path, change, { handleError: false });
      } catch (error) {
        if (isInDoubt(error)) {
          const taken = await withTimeout(async () => findMade?.(change), patience).catch(() => undefined);
          if (taken) return taken;
          lost.set(subjectOf(change), change);
        }
        http.report(error, handleError);
        throw error;
      }
    },
    onSuccess: (_made, change) => {
      lost.delete(subjectOf(change));
      reload(keysOnceMade);
    },
    onError: (error) => {
      if (isInDoubt(error)) reload(keys);
      else if (error instanceof ServerError) reload(keysOnceRefused);
    },
  });
};
