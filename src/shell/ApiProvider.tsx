import { QueryClientProvider } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';
import { queryClient } from './queryClient';
import { useOnLineManager } from './useOnLineManager';

/** The server data of all screens. */
export function ApiProvider({ children }: PropsWithChildren) {
  useOnLineManager();
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>;
}
