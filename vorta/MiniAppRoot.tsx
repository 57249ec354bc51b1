/*
 * Draws the root of the app and does what must happen before its first screen. Loading the module
 * starts crash reporting in production; the first render then takes over the main app's login and
 * tells the host that the app runs. After that the navigator is drawn inside a fixed nest of
 * layers, with its first route and parameters both read from `routerName`.
 */
import '../global.css';
import '@/ui/language';
import { type PropsWithChildren, useState } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { crashReporting } from '@/platform/crashReporting';
import { hostBridge } from '@/platform/hostBridge';
import { phone } from '@/platform/phone';
import { settings } from '@/platform/settings';
import { queryClient, VortaApiProvider } from '@/ui/components/apiProvider/VortaApiProvider';
import { ComposeProviders } from '@/ui/components/composeProviders/ComposeProviders';
import { ErrorHandler } from '@/ui/components/errorHandler/ErrorHandler';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { Portal } from '@/ui/components/portal/Portal';
import { useColorScheme } from '@/ui/hooks/useColorScheme';
import { copyMainLogin } from './login/useAuth';
import { NavigationContainer } from './navigation/NavigationContainer';
import { RootNavigator } from './navigation/RootNavigator';
import { getUrlParams, routeOf } from './vortaUtils';

// Runs once, when the module is loaded, so that errors in the first render can be reported too.
if (settings.ENV === 'prod') {
  crashReporting.start({
    address: settings.CRASH_REPORTING_URL,
    environment: settings.ENV,
    release:
      phone.os === 'ios'
        ? `vorta--ios-${settings.APP_IOS_VERSION}`
        : `vorta-android-${settings.APP_ANDROID_VERSION}`,
  });
}

const GestureRoot = ({ children }: PropsWithChildren) => (
  <GestureHandlerRootView style={{ flex: 1 }}>{children}</GestureHandlerRootView>
);

/**
 * The host follows the children, so its content is drawn over them. As the innermost layer it lies
 * within the navigation container and the API provider, and what is shown there can use both.
 */
const PortalLayer = ({ children }: PropsWithChildren) => (
  <>
    {children}
    <Portal.Host />
  </>
);

/** What fails with one reply of a service may go well with another. */
const SafeScreens = ({ children }: PropsWithChildren) => (
  <ErrorHandler onReset={() => queryClient.clear()}>{children}</ErrorHandler>
);

/** Outermost first. */
const layers = [GestureRoot, OverlayHost, SafeScreens, NavigationContainer, VortaApiProvider, PortalLayer];

/** The repair app. `routerName` is the host's: a route to begin with, with its parameters. */
export function MiniAppRoot({ routerName }: { routerName?: string }) {
  useColorScheme();
  // The first screen already asks for the shop's data when it is drawn.
  useState(() => {
    // A state initializer runs before the children are rendered, whereas an effect here would run
    // after theirs.
    copyMainLogin();
    hostBridge.emit('vorta', 'vorta_run_status', {});
  });
  return (
    <ComposeProviders components={layers}>
      <RootNavigator initialRouteName={routeOf(routerName ?? '')} initialParams={getUrlParams(routerName)} />
    </ComposeProviders>
  );
}
