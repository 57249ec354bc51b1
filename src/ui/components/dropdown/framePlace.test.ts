/*
 * Checks on which side of the bar a panel opens, and the frames that follow, for a 40 px bar at
 * four positions.
 */
import { placeFrame } from './framePlace';

const screen = { height: 844, top: 44, bottom: 34 };

// At 406 there are 406 - 44 = 362 px free above and 844 - 446 - 34 = 364 below, so the panel opens
// down.
test.each([
  ['near the top', 44, false, { top: 84, bottom: 0 }, { top: 0, height: 84 }, 34],
  ['near the bottom', 700, true, { top: 0, height: 700 }, { top: 700, bottom: 0 }, 44],
  // 363 px are free on either side.
  ['where both sides are equal', 407, true, { top: 0, height: 407 }, { top: 407, bottom: 0 }, 44],
  ['just above that', 406, false, { top: 446, bottom: 0 }, { top: 0, height: 446 }, 34],
])('a bar %s', (_place, targetPageY, opensUp, region, shade, inset) => {
  expect(placeFrame({ targetHeight: 40, targetPageY }, screen)).toEqual({ opensUp, region, shade, inset });
});
