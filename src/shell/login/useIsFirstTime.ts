import { useCallback, useSyncExternalStore } from 'react';
import { storage } from '@/platform/keyValueStore/storage';

const key = 'IS_FIRST_TIME';
const read = () => storage.getBoolean(key) ?? true;

/** Whether the app has never been marked as started on this phone. */
export function useIsFirstTime() {
  const isFirstTime = useSyncExternalStore(storage.onChange, read);
  const setIsFirstTime = useCallback((value: boolean) => storage.set(key, value), []);
  return [isFirstTime, setIsFirstTime] as const;
}
