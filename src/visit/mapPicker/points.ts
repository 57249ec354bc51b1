import type { Position } from '@/platform/location/types';
import type { PlaceInfo } from '@/shell/location/useLocation';

/** The point of a place, whose text has the longitude first. */
export const pointOf = ({ location }: PlaceInfo): Position => {
  const [longitude, latitude] = location.split(',');
  return { longitude: Number(longitude), latitude: Number(latitude) };
};

/** To about ten centimetres: a map that has come to rest is that far from where it was sent. */
const rounded = (degrees = 0) => Math.round(degrees * 1e6) / 1e6;

export const roundedPoint = ({ latitude, longitude }: Partial<Position>): Position => ({
  latitude: rounded(latitude),
  longitude: rounded(longitude),
});
