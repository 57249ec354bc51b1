import '@/shell/routes/params';

type TaskCenterTab = 'self' | 'general' | 'disinfection' | 'rectify';

declare module '@/shell/routes/params' {
  interface RouteParams {
    /** The shop's tasks by kind; `activeTab` is shown first. */
    ShopTaskCenter: { activeTab?: TaskCenterTab } | undefined;
    HistorySelfTask: undefined;
  }
}
