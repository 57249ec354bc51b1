export interface CrashReportingStart {
  address: string;
  environment: string;
  release: string;
}

/** Sends failures to the crash-reporting service. Before the start nothing is sent. */
export interface CrashReporting {
  start(options: CrashReportingStart): void;
  capture(error: unknown): void;
  /** Reports something that is no error. */
  note(message: string, facts: { extra: Record<string, string>; tags: Record<string, string> }): void;
  setUser(user: { id?: string; username?: string; mobile?: string }): void;
}
