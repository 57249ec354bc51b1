import { useMutation } from '@tanstack/react-query';
import { http } from '../http/HTTPClient';
import type { Id } from '../http/types';
import { vortaPaths } from '../http/vortaPaths';

interface EventLogEntry {
  /** In whole seconds. */
  duration: number;
  platform: 'APP';
  event: 'ADD_SHOP_ORDER';
  eventValue: Id;
}

/** Notes what a user did. Nobody waits for it, or need hear that it failed. */
export const useEventLog = () =>
  useMutation({
    mutationFn: (entry: EventLogEntry) =>
      http.post<unknown>(vortaPaths.LOG_ADD, { ...entry }, { handleError: false }),
  });
