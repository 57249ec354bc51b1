import { useCallback, useEffect } from 'react';
import { permissions } from '@/platform/permissions';
import { explainPermission } from '../hooks/useAndroidPermission';
import { locationPermission, type MapHandle, useLocation } from './useLocation';

/**
 * Asks the user for the phone's place, moves a map there if one is given, and gives the last place found: a new
 * record each time, also when the phone has not moved. A failure leaves that as it was.
 */
export function usePositioning() {
  const location = useLocation((state) => state.location);
  const onAuthorizationPosition = useCallback(async (map?: MapHandle) => {
    explainPermission({
      type: 'LOCATION',
      title: '权限申请',
      describe: '想访问您的位置信息，方便您查看门店分布以及到达门店进行定位打卡。',
    });
    try {
      const isAllowed = await permissions.request(locationPermission);
      if (isAllowed) await useLocation.getState().moveCameraWithLocation(map);
    } catch (error) {
      console.log('获取定位失败', error);
    }
  }, []);
  return { location, onAuthorizationPosition };
}

/** The phone's own place, looked for anew when the screen opens. */
export function useFreshLocation() {
  const location = useLocation((state) => state.phoneLocation);
  const { onAuthorizationPosition } = usePositioning();
  useEffect(() => {
    onAuthorizationPosition();
  }, [onAuthorizationPosition]);
  return location;
}
