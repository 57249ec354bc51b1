/*
 * Ties a screen's life to the viewing tracker: one effect opens and ends the session, the other
 * reports the camera and tab on view.
 */
import { useEffect } from 'react';
import { _useVideoStatus as useVideoStatus } from '../player/useVideoStatus';
import { useTrackerSession, viewOf } from './useTrackerSession';

/** Has the viewing of a shop noted for as long as the calling screen shows it. */
export const useTrackVideoOperation = (shopId?: string) => {
  const { startHeartbeat, stopHeartbeat, setDevice, setTab, reportVideoOperation } = useTrackerSession();
  const device = useVideoStatus((status) => status.device);
  const tab = useVideoStatus((status) => status.tab);

  // Must stay above the next effect. `startHeartbeat` sets the shop before its first wait, so a
  // report made in the same pass finds it.
  useEffect(() => {
    if (shopId) startHeartbeat(shopId);
    return stopHeartbeat;
  }, [shopId, startHeartbeat, stopHeartbeat]);

  // Runs again for another camera or tab, and each such change is reported as a new view.
  useEffect(() => {
    if (!device) return;
    setDevice(device);
    reportVideoOperation({
      channelId: device.channelId,
      channelName: device.channelName,
      operationType: viewOf(tab),
    });
    setTab(tab);
  }, [device, tab, setDevice, setTab, reportVideoOperation]);
};
