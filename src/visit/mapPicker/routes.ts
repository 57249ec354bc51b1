declare module '@/shell/routes/params' {
  interface RouteParams {
    MapSelection:
      | {
          /** Hands the choice to the web page that asks for it, not to the app. */
          isSelectMap?: boolean;
          /** The path of that page. */
          url?: string;
        }
      | undefined;
  }
}

export {};
