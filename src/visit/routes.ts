import '@/shell/routes/params';

/** By what plans are filtered: one plan, its creator, a worksheet. */
export type PlanFilterType = 'task' | 'inspector' | 'worksheet';

declare module '@/shell/routes/params' {
  interface RouteParams {
    /** Chooses one to filter by; `showPanel` opens the filters again. */
    PlanSelectionSheet: { type: PlanFilterType; showPanel: () => void };
  }
}
