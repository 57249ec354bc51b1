/*
 * Feeds `measurePlace` one phone, shop and radius per row and checks the resulting status.
 */
import { getDistance } from '@/shell/location/getDistance';
import { Status } from './checkoutState';
import { measurePlace } from './measurePlace';

const device = { latitude: 31.2, longitude: 121.4 };
const shop = { shopAddressLatitude: 31.21, shopAddressLongitude: '121.4' };
/**
 * Measured with the function that the code itself uses, so the edge row compares equal numbers: a
 * distance that equals the radius is not beyond it, while a radius 0.01 smaller is exceeded.
 */
const toShop = getDistance(device, { latitude: 31.21, longitude: 121.4 });
const { UNCHECK, CHECKOUT_FAILED } = Status;

test.each([
  ['at the very edge', device, { ...shop, shopSignedDistance: toShop }, UNCHECK],
  ['a step beyond it', device, { ...shop, shopSignedDistance: String(toShop - 0.01) }, CHECKOUT_FAILED],
  ['at a shop without a radius', device, { ...shop, shopSignedDistance: undefined }, UNCHECK],
  ['at a shop without coordinates', device, { shopSignedDistance: 500 }, CHECKOUT_FAILED],
  ['without a position', null, { ...shop, shopSignedDistance: 5000 }, CHECKOUT_FAILED],
  ['without a shop', device, undefined, CHECKOUT_FAILED],
])('%s', (_, from, shopInfo, checkoutStatus) => {
  // No point is chosen here; that argument affects the point and distance, not the status.
  expect(measurePlace(from, shopInfo, null).checkoutStatus).toBe(checkoutStatus);
});
