import '@/shell/routes/params';

/** Whose appeals are listed. */
export interface AppealSource {
  id: string;
  name: string;
}

declare module '@/shell/routes/params' {
  interface RouteParams {
    /** Appeals that wait for a decision; without parameters those of the user's shops. */
    CrossCheck: { type?: 'Shop' | 'Organization'; list?: AppealSource[] } | undefined;
  }
}
