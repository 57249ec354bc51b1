import { phone } from '../phone';
import type { Permissions } from './types';

/** What the user of the played phone answers. */
export const host = {
  /** The permissions that the app has asked for, the notification check among them. */
  asked: [] as string[],
  /** The permissions that the user refuses. */
  refused: new Set<string>(),
  /** What an iPhone tells the app of its place. */
  locationAccuracy: 'full' as 'full' | 'reduced',
};

const ask = async (permission: string | undefined) => {
  if (!permission) return true;
  host.asked.push(permission);
  return !host.refused.has(permission);
};

export const permissions: Permissions = {
  request: (permission) => ask(permission[phone.os]),
  checkLocationAccuracy: async () => host.locationAccuracy,
  checkNotifications: () => ask('notifications'),
};
