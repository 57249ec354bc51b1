import { useCallback, useEffect } from 'react';
import { permissions } from '@/platform/permissions';
import { explainPermission } from '../hooks/useAndroidPermission';
import { findPosition } from './findPosition';
import { useLocation } from './useLocation';

/** Asks the user for the phone's place, and gives the last one found; a failure leaves that as it was. */
export function usePositioning() {
  const location = useLocation((state) => state.location);
  const onAuthorizationPosition = useCallback(async () => {
    explainPermission({
      type: 'LOCATION',
      title: '权限申请',
      describe: '想访问您的位置信息，方便您查看门店分布以及到达门店进行定位打卡。',
    });
    try {
      const isAllowed = await permissions.request({
        android: 'android.permission.ACCESS_COARSE_LOCATION',
        ios: 'ios.permission.LOCATION_WHEN_IN_USE',
      });
      if (isAllowed) useLocation.getState().setLocation(await findPosition());
    } catch (error) {
      console.log('获取定位失败', error);
    }
  }, []);
  return { location, onAuthorizationPosition };
}

/** The phone's place, looked for anew when the screen opens. */
export function useFreshLocation() {
  const { location, onAuthorizationPosition } = usePositioning();
  useEffect(() => {
    onAuthorizationPosition();
  }, [onAuthorizationPosition]);
  return location;
}
