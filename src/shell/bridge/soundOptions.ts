import { pickBy } from 'es-toolkit';
import { withTexts } from '@/http/sound';

/** No message can carry a function, and a header ends the app with anything else in place of one. */
const drawn = [
  'header',
  'headerLeft',
  'headerRight',
  'headerBackground',
  'unstable_headerLeftItems',
  'unstable_headerRightItems',
];

/** The options of a screen that a page names, without those that no screen can have. */
export const soundOptions = (options: { [option: string]: unknown }) =>
  pickBy(
    withTexts(options, 'title', 'headerTitle'),
    (value, option) => value !== undefined && !drawn.includes(option),
  );
