import { bareError } from './bareError';
import type { CrashReporting, CrashReportingStart } from './types';

/** What would have been sent: a browser page has no crash-reporting service. */
export const host = {
  started: undefined as CrashReportingStart | undefined,
  errors: [] as Error[],
  notes: [] as string[],
};

export const crashReporting: CrashReporting = {
  start: (options) => {
    host.started = options;
  },
  capture: (error) => {
    host.errors.push(bareError(error));
  },
  note: (message) => {
    host.notes.push(message);
  },
  setUser: () => {},
};
