import { NavigationContainer as PlatformContainer } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { phone } from '@/platform/phone';
import { splash } from '@/platform/splash';
import { bringOverlays } from '@/ui/components/overlay/screenOverlays';
import { FocusStatusBar } from '@/ui/components/statusBar/FocusStatusBar';

export const NavigationContainer = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    {/* On an iPhone the picture that the main app keeps standing covers this one, too. */}
    <PlatformContainer onReady={splash.hide} onStateChange={bringOverlays}>
      {phone.os === 'android' && (
        <FocusStatusBar translucent barStyle="dark-content" backgroundColor="transparent" />
      )}
      {children}
    </PlatformContainer>
  </SafeAreaProvider>
);
