import {
  getActionFromState,
  type NavigationAction,
  NavigationContainer as PlatformContainer,
  useNavigationContainerRef,
} from '@react-navigation/native';
import { type PropsWithChildren, useState } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { splash } from '@/platform/splash';
import { bringOverlays, leaveOverlays } from '@/ui/components/overlay/screenOverlays';
import { Toast } from '@/ui/components/toast/Toast';
import { WebViewPlugin } from '../bridge/WebViewPlugin';
import { QVLinking } from '../routes/links';
import type { RootParams } from '../routes/params';
import { openAbove } from './openAbove';
import { pageReports } from './pageReports';
import { Starting } from './Starting';

const targetOf = ({ payload }: NavigationAction) =>
  payload && 'name' in payload && typeof payload.name === 'string' ? payload.name : undefined;

/** Holds the screens; links, the web pages' bridge and the usage log move and watch them from here. */
export function NavigationContainer({ children }: PropsWithChildren) {
  const navigation = useNavigationContainerRef<RootParams>();
  const [pages] = useState(pageReports);
  const [plugin] = useState(() => new WebViewPlugin());

  const reportPage = () => pages.see(navigation.getCurrentRoute()?.name);

  const actOnLink: typeof getActionFromState = (linked, options) => {
    const action = getActionFromState(linked, options);
    const shown = navigation.getRootState();
    if (action?.type !== 'NAVIGATE' || !shown) return action;
    const { name, params } = action.payload;
    leaveOverlays(shown);
    // The type leaves out what a stack alone can do.
    return openAbove(name, params)(shown) as typeof action;
  };

  const start = () => {
    splash.hide();
    plugin.init(navigation);
    reportPage();
  };

  const refuse = (action: Readonly<NavigationAction>) => {
    const target = targetOf(action);
    if (!target || navigation.getRootState()?.routeNames?.some((name) => name === target)) return;
    Toast({ type: 'warn', message: '暂无权限' });
  };

  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      <PlatformContainer
        ref={navigation}
        // Notifications, the host and many screens name a tab without its navigator.
        navigationInChildEnabled
        linking={{ ...QVLinking, getActionFromState: actOnLink }}
        fallback={<Starting />}
        onReady={start}
        onStateChange={(state) => {
          reportPage();
          bringOverlays(state);
        }}
        onUnhandledAction={refuse}
      >
        {children}
      </PlatformContainer>
    </SafeAreaProvider>
  );
}
