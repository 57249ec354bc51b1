import '@/shell/routes/params';
import type { ShopSelectionTarget } from './shopPicker/shopSelectionTarget';

declare module '@/shell/routes/params' {
  interface RouteParams {
    /** Chooses the shop for which the user acts, or that by which one feature filters. */
    ShopSelection: { notEditOverallType?: ShopSelectionTarget } | undefined;
  }
}
