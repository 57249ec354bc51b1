import { location } from '@/platform/location';
import { stepError } from '../stepError';
import { startMap } from './startMap';

/** Asks where the phone is. */
export const findPosition = async () => {
  await startMap().catch((cause) => {
    throw stepError('初始化失败：', cause);
  });
  return location.current();
};
