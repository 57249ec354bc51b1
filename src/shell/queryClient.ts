import { createQueryClient } from '@/ui/queryClient';
import { onLoginEnd } from './loginEnd';
import { roleTypeOf } from './roles/roleKinds';
import { useAuth } from './stores/useAuth';

/** Holds the server data of all screens. */
export const queryClient = createQueryClient();

// Most query keys name no user, so what one user loaded must be gone before the next one looks.
onLoginEnd(() => queryClient.clear());

// Requests name the role: what is still on its way for one is no answer for the next.
useAuth.subscribe(({ currentRole }, { currentRole: before }) => {
  if (!before || roleTypeOf(currentRole) === roleTypeOf(before)) return;
  const asked = queryClient
    .getQueryCache()
    .findAll({ fetchStatus: 'fetching', predicate: ({ meta }) => !meta?.isForAllRoles });
  for (const query of asked) {
    query.cancel({ revert: true });
    query.invalidate();
  }
  // By then the screens of the last role are gone. What serves every role still waits for its answer.
  setTimeout(() =>
    queryClient.refetchQueries(
      { type: 'active', predicate: (query) => asked.includes(query) && query.state.isInvalidated },
      { cancelRefetch: false },
    ),
  );
});
