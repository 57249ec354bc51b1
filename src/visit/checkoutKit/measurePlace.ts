import { getDistance } from '@/shell/location/getDistance';
import { type SignPoint, type SignShopInfo, Status } from './checkoutState';

/** A radius in metres; not a number when the service sends none. */
export const radiusOf = (value: SignShopInfo['shopSignedDistance']) => Number.parseFloat(String(value));

/** In milliseconds. */
export const hour = 3_600_000;

interface FoundPhone {
  phoneLocation: SignPoint | null;
  foundAt: number;
}

/** Where the phone is; unknown when it was last found long before the screen opened, as its user has moved on since. */
export const placeOfPhone =
  (openedAt: number) =>
  ({ phoneLocation, foundAt }: FoundPhone) =>
    foundAt < openedAt - hour ? null : phoneLocation;

/**
 * Whether the phone is at the shop, the point to send as the place of signing, and the distance to it: the shop's
 * own point there, elsewhere the one chosen on the map. A shop without a radius may be signed at from anywhere;
 * one without coordinates only once its place was reported.
 */
export const measurePlace = (
  device: SignPoint | null,
  shopInfo: SignShopInfo | undefined,
  chosen: SignPoint | null,
) => {
  const shop = { latitude: shopInfo?.shopAddressLatitude, longitude: shopInfo?.shopAddressLongitude };
  const toShop = getDistance(device, shop);
  const isElsewhere = Number.isNaN(toShop) || toShop > radiusOf(shopInfo?.shopSignedDistance);
  const point = isElsewhere ? chosen : shop;
  return {
    checkoutStatus: isElsewhere ? Status.CHECKOUT_FAILED : Status.UNCHECK,
    point,
    distance: isElsewhere ? getDistance(device, point) : toShop,
  };
};
