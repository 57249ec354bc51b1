/*
 * Starts the map service before each lookup; only a failed start gets the prefix, while lookup
 * errors pass unchanged.
 */
import { stepError } from '@/http/stepError';
import { location } from '@/platform/location';
import { startMap } from './startMap';

/** Asks where the phone is. */
export const findPosition = async () => {
  await startMap().catch((cause) => {
    throw stepError('初始化失败：', cause);
  });
  return location.current();
};
