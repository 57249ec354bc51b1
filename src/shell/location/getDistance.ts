interface Point {
  latitude?: number | string | null;
  longitude?: number | string | null;
}

/** The mean radius of the earth in metres. */
const earthRadius = 6_371_008.8;

/** Services send coordinates as numbers or as text; a missing one is not a number, and not 0 either. */
const toRadians = (degrees: Point['latitude']) => (Number.parseFloat(String(degrees)) * Math.PI) / 180;

/** The distance between two points in metres; not a number while a coordinate is missing. */
export function getDistance(from?: Point | null, to?: Point | null) {
  const [north, otherNorth] = [toRadians(from?.latitude), toRadians(to?.latitude)];
  const height = Math.sin((otherNorth - north) / 2);
  const width = Math.sin((toRadians(to?.longitude) - toRadians(from?.longitude)) / 2);
  const half = height ** 2 + Math.cos(north) * Math.cos(otherNorth) * width ** 2;
  return 2 * earthRadius * Math.asin(Math.min(1, Math.sqrt(half)));
}
