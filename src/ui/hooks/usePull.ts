import { useState } from 'react';

/** What a `RefreshControl` takes: it turns while the user's pull loads, and for no other loading. */
export const usePull = (reload: () => Promise<unknown>) => {
  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = async () => {
    setRefreshing(true);
    try {
      await reload();
    } finally {
      setRefreshing(false);
    }
  };
  return { refreshing, onRefresh };
};
