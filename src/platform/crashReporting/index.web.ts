import type { CrashReporting, CrashReportingStart } from './types';

/** What would have been sent: a browser page has no crash-reporting service. */
export const host = {
  started: undefined as CrashReportingStart | undefined,
  errors: [] as unknown[],
  notes: [] as string[],
};

export const crashReporting: CrashReporting = {
  start: (options) => {
    host.started = options;
  },
  capture: (error) => {
    host.errors.push(error);
  },
  note: (message) => {
    host.notes.push(message);
  },
  setUser: () => {},
};
