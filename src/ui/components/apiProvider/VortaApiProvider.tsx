import { focusManager, onlineManager, QueryClientProvider } from '@tanstack/react-query';
import { type PropsWithChildren, useEffect } from 'react';
import { appState } from '@/platform/appState';
import { network } from '@/platform/network';
import { createQueryClient } from '@/ui/queryClient';

export const queryClient = createQueryClient();

/** The server data of the repair app's screens, which knows when the phone is offline or the app behind. */
export function VortaApiProvider({ children }: PropsWithChildren) {
  useEffect(() => appState.onChange((state) => focusManager.setFocused(state === 'active')), []);
  useEffect(() => {
    onlineManager.setEventListener((setOnline) =>
      network.onChange(({ isConnected }) => setOnline(isConnected === true)),
    );
    return () => onlineManager.setEventListener(() => undefined);
  }, []);
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>;
}
