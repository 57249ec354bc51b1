import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { hostBridge } from '@/platform/hostBridge';
import { phone } from '@/platform/phone';
import { push } from '@/platform/push';
import { leaveOverlays } from '@/ui/components/overlay/screenOverlays';
import { getUrlParams, routeOf } from '../vortaUtils';
import { routes } from './routes';

/** Opens tapped notifications. Only iPhones tell this app of them; those of the main app go to the host. */
export function useAliyunPush() {
  const navigation = useNavigation();

  useEffect(() => {
    if (phone.os !== 'ios') return;
    return push.onMessage(({ actionIdentifier, extras }) => {
      if (actionIdentifier !== 'opened') return;
      const { appJump, url, params } = extras ?? {};
      if (appJump !== 'vorta') return hostBridge.emit('vorta', 'navigation', { appJump, url, params });
      const target = routes.find(({ name }) => name === routeOf(url ?? ''));
      if (!target) return;
      leaveOverlays(navigation.getState());
      navigation.dispatch(CommonActions.navigate(target.name, getUrlParams(url)));
    });
  }, [navigation]);
}
