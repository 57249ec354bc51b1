import { QueryClientProvider } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';
import { createQueryClient } from '@/ui/queryClient';
import { onLoginEnd } from './loginEnd';
import { useOnLineManager } from './useOnLineManager';

const queryClient = createQueryClient();

// Most query keys name no user, so what one user loaded must be gone before the next one looks.
onLoginEnd(() => queryClient.clear());

/** The server data of all screens. */
export function ApiProvider({ children }: PropsWithChildren) {
  useOnLineManager();
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>;
}
