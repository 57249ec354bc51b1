import { useState } from 'react';

/** What a refresh control needs to load again when it is pulled, and to turn for as long as that takes. */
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
