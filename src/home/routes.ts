import '@/shell/routes/params';

import type { ShopSelectionTarget } from '@/task/shopStores/shopSelectionTarget';
import type { ServiceId } from '@/task/types';

declare module '@/shell/routes/params' {
  interface RouteParams {
    /** With `isGrayUser` it holds the user's own messages too. */
    Notice: { isGrayUser?: boolean } | undefined;
    NoticeDetail: { id?: ServiceId };
    /** Chooses the shop for which the user acts, or that by which one feature filters. */
    ShopSelection: { notEditOverallType?: ShopSelectionTarget } | undefined;
  }
}
