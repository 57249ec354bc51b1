import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { pickBy } from 'es-toolkit';
import { withTexts } from '@/http/sound';

/** No message can carry the functions that these need, and a header ends the app with anything else in their place. */
const drawn = [
  'header',
  'headerLeft',
  'headerRight',
  'headerBackground',
  'headerSearchBarOptions',
  'unstable_headerLeftItems',
  'unstable_headerRightItems',
];

/** The words that a phone knows. Any other ends the app there. */
const words: {
  [Option in keyof NativeStackNavigationOptions]?: readonly NativeStackNavigationOptions[Option][];
} = {
  presentation: [
    'card',
    'modal',
    'transparentModal',
    'containedModal',
    'containedTransparentModal',
    'fullScreenModal',
    'formSheet',
    'pageSheet',
  ],
  animation: [
    'default',
    'none',
    'fade',
    'fade_from_bottom',
    'flip',
    'simple_push',
    'slide_from_bottom',
    'slide_from_right',
    'slide_from_left',
    'ios_from_right',
    'ios_from_left',
  ],
  animationTypeForReplace: ['push', 'pop'],
  gestureDirection: ['horizontal', 'vertical'],
  headerBackButtonDisplayMode: ['default', 'generic', 'minimal'],
  headerBlurEffect: [
    'none',
    'extraLight',
    'light',
    'dark',
    'regular',
    'prominent',
    'systemUltraThinMaterial',
    'systemThinMaterial',
    'systemMaterial',
    'systemThickMaterial',
    'systemChromeMaterial',
    'systemUltraThinMaterialLight',
    'systemThinMaterialLight',
    'systemMaterialLight',
    'systemThickMaterialLight',
    'systemChromeMaterialLight',
    'systemUltraThinMaterialDark',
    'systemThinMaterialDark',
    'systemMaterialDark',
    'systemThickMaterialDark',
    'systemChromeMaterialDark',
  ],
};

const isSound = (value: unknown, option: string) => {
  // A page is no sheet and draws its own edges. One wrong value among these closes all screens.
  if (value === undefined || drawn.includes(option) || /^(unstable_)?sheet|^scrollEdge/.test(option)) {
    return false;
  }
  const known: readonly unknown[] | undefined = words[option as keyof typeof words];
  return !known || known.includes(value);
};

/** The options of a screen that a page names, without those that no screen can have. */
export const soundOptions = (options: { [option: string]: unknown }) =>
  pickBy(withTexts(options, 'title', 'headerTitle'), isSound);
