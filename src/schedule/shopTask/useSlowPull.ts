import { useEffect, useRef, useState } from 'react';

/** Turns while the user's pull loads again, and long enough after it to be seen. */
export function useSlowPull(reload: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false);
  const ending = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(ending.current), []);
  const onRefresh = async () => {
    clearTimeout(ending.current);
    setRefreshing(true);
    try {
      await reload();
    } catch (error) {
      // The user has been told; what was loaded before stays.
      console.log('刷新列表失败: ', error);
    }
    ending.current = setTimeout(() => setRefreshing(false), 1000);
  };
  return { refreshing, onRefresh };
}
