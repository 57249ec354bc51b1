import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { hostBridge } from '@/platform/hostBridge';
import { phone } from '@/platform/phone';
import { push } from '@/platform/push';
import { leaveOverlays } from '@/ui/components/overlay/screenOverlays';
import { billKeys } from '../audits/auditApi';
import { useReload } from '../http/useChange';
import { acceptanceKeys } from '../orders/orderApi';
import { getUrlParams, routeOf } from '../vortaUtils';
import { routes } from './routes';

/** Opens tapped notifications. Only iPhones tell this app of them; those of the main app go to the host. */
export function useAliyunPush() {
  const navigation = useNavigation();
  const reload = useReload();

  useEffect(() => {
    if (phone.os !== 'ios') return;
    return push.onMessage(({ actionIdentifier, extras }) => {
      if (actionIdentifier !== 'opened') return;
      const { appJump, url, params } = extras ?? {};
      if (appJump !== 'vorta') return hostBridge.emit('vorta', 'navigation', { appJump, url, params });
      const target = routes.find(({ name }) => name === routeOf(url ?? ''));
      if (!target) return;
      // It tells of a step that its order or bill, when that is open already, does not show yet.
      reload([...acceptanceKeys, ...billKeys]);
      leaveOverlays(navigation.getState());
      navigation.dispatch(CommonActions.navigate(target.name, getUrlParams(url)));
    });
  }, [navigation, reload]);
}
