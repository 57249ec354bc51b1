/*
 * Checks getDistance against a table of point pairs, in both directions, since a distance must not
 * depend on the order of its points.
 */
import { getDistance } from './getDistance';

const shop = { latitude: 31.2379, longitude: 121.4797 };

// One degree north is 6,371,008.8 × π / 180 ≈ 111,195 m. A degree east shrinks by the cosine of
// the latitude: 111,195 × 0.855 ≈ 95,074 m.
test.each([
  ['none', shop, shop, 0],
  ['a degree to the north', shop, { ...shop, latitude: 32.2379 }, 111_195],
  [
    'a degree to the east, which is shorter far from the equator',
    shop,
    { ...shop, longitude: 122.4797 },
    95_074,
  ],
  [
    '500 m, with text coordinates',
    { latitude: '31.2379', longitude: '121.4797' },
    { ...shop, latitude: 31.2424 },
    500,
  ],
  [
    'from here to the other side of the earth',
    { latitude: 0, longitude: 0 },
    { latitude: 0, longitude: 180 },
    20_015_114,
  ],
  ['unknown without a shop', shop, undefined, Number.NaN],
  ['unknown without a latitude', shop, { longitude: 121 }, Number.NaN],
  [
    'unknown with an empty coordinate, which is not the equator',
    shop,
    { latitude: '', longitude: null },
    Number.NaN,
  ],
])('%s', (_what, from, to, metres) => {
  expect(Math.round(getDistance(from, to))).toBe(metres);
  expect(Math.round(getDistance(to, from))).toBe(metres);
});
