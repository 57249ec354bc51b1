import { NavigationContainer as PlatformContainer } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { phone } from '@/platform/phone';
import { bringOverlays } from '@/ui/components/overlay/screenOverlays';
import { FocusStatusBar } from '@/ui/components/statusBar/FocusStatusBar';

export const NavigationContainer = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider initialMetrics={initialWindowMetrics}>
    <PlatformContainer onStateChange={bringOverlays}>
      {phone.os === 'android' && (
        <FocusStatusBar translucent barStyle="dark-content" backgroundColor="transparent" />
      )}
      {children}
    </PlatformContainer>
  </SafeAreaProvider>
);
