import { getDefaultHeaderHeight } from '@react-navigation/elements';
import { Dimensions, StatusBar } from 'react-native';
import { phone } from '@/platform/phone';

const barHeight = 44;
const isAndroid = phone.os === 'android';

const headerHeight =
  getDefaultHeaderHeight(
    Dimensions.get('window'),
    true,
    // The browser has no status bar.
    isAndroid ? (StatusBar.currentHeight ?? 0) : 0,
  ) - (isAndroid ? barHeight : 0);

/** The space above the header of a screen that draws its own. */
export const usePageHeaderHeight = () => ({ headerHeight });
