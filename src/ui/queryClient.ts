import { QueryClient } from '@tanstack/react-query';

/** A cache of server data. A request that fails is not tried again by itself. */
export const createQueryClient = () =>
  new QueryClient({
    defaultOptions: {
      queries: {
        retry: false,
        // Without a network a request fails at once and says so, instead of waiting unseen.
        networkMode: 'always',
        refetchOnReconnect: true,
        // A phone has no window; whatever is to be loaded at the return to the app follows the app's state.
        refetchOnWindowFocus: false,
      },
      mutations: { networkMode: 'always' },
    },
  });
