import { phone } from '@/platform/phone';
import { RootNavigator } from '@/shell/navigation/RootNavigator';
import { BottomSheetLayer } from '@/ui/components/bottomSheet/BottomSheetLayer';
import { Portal } from '@/ui/components/portal/Portal';
import { FocusStatusBar } from '@/ui/components/statusBar/FocusStatusBar';
import { routes } from './routes';
import { screens } from './screens';

/** The navigator with all screens, and what is drawn above them but beneath the root overlays. */
export const AllScreens = () => (
  <BottomSheetLayer>
    {phone.os === 'android' && (
      <FocusStatusBar translucent barStyle="dark-content" backgroundColor="transparent" />
    )}
    <RootNavigator routes={routes} screens={screens} />
    <Portal.Host />
  </BottomSheetLayer>
);
