import { QueryClientProvider } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';
import { createQueryClient } from '@/ui/queryClient';
import { useAuth } from './stores/useAuth';
import { useOnLineManager } from './useOnLineManager';

const queryClient = createQueryClient();

let cachedFor = useAuth.getState().user?.shUserId;

/** Most query keys name no user, so what one user loaded must be gone before the next one looks. */
useAuth.subscribe(({ user }) => {
  if (!user?.shUserId || user.shUserId === cachedFor) return;
  if (cachedFor) queryClient.clear();
  cachedFor = user.shUserId;
});

/** The server data of all screens. */
export function ApiProvider({ children }: PropsWithChildren) {
  useOnLineManager();
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>;
}
