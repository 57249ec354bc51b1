import { type DefaultOptions, QueryClient } from '@tanstack/react-query';

/** A cache of server data. A request that fails is not tried again by itself. */
export const createQueryClient = (queries?: DefaultOptions['queries']) =>
  new QueryClient({
    defaultOptions: {
      queries: { retry: false, ...queries },
      // Without a network a press fails at once and says so, instead of being sent unseen some time later.
      mutations: { networkMode: 'always' },
    },
  });
