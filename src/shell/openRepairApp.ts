import { hostBridge } from '@/platform/hostBridge';
import { useAuth } from './stores/useAuth';

interface RepairEntry {
  /** A screen of the repair app, in place of its home. */
  routerName?: string;
  /** The tab to come back to. */
  fromPath?: string;
}

/** Has the host open the repair app for the user and their shop. */
export const openRepairApp = (entry: RepairEntry) => {
  const { token, currentShopInfo } = useAuth.getState();
  hostBridge.emit('qv_didozivur', 'route', { token, currentShopInfo, ...entry });
};
