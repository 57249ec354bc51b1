import { type DefaultOptions, QueryClient } from '@tanstack/react-query';

/** A cache of server data. A request that fails is not tried again by itself. */
export const createQueryClient = (queries?: DefaultOptions['queries']) =>
  new QueryClient({
    defaultOptions: {
      // Without a network a request fails at once and says so, instead of waiting unseen.
      queries: { retry: false, networkMode: 'always', refetchOnReconnect: true, ...queries },
      mutations: { networkMode: 'always' },
    },
  });
