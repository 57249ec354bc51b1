/** The search for places on a map. */
import { distanceBetween, places } from '../samples/places';
import { body, give, service } from '../service';

/**
 * Taken from the samples, so a new member there reaches the answers through inAnswer.
 */
type Place = (typeof places)[number];

/**
 * Replaces the two numbers by one text, longitude first and with six decimals: longitude 121.5 and
 * latitude 31.25 give "121.500000,31.250000".
 */
const inAnswer = ({ latitude, longitude, ...place }: Place) => ({
  ...place,
  location: `${longitude.toFixed(6)},${latitude.toFixed(6)}`,
});

/**
 * Without a radius every place stays in. A radius is in the unit of distanceBetween, and a place
 * exactly on the edge counts.
 */
const nearestTo = (latitude = 0, longitude = 0, radius = Number.POSITIVE_INFINITY) =>
  places
    .map((place) => ({ place, distance: distanceBetween(place, { latitude, longitude }) }))
    .filter(({ distance }) => distance <= radius)
    .sort((one, other) => one.distance - other.distance)
    .map(({ place }) => place);

export const routes = service();

routes.post('/qv-api/common/v3/place/text', async (c) => {
  const { keywords, city, offset } = await body<{ keywords: string; city?: string; offset: number }>(
    c,
    'keywords',
    'offset',
  );
  // The city must equal the citycode, and no city means all of them.
  const found = places.filter(
    ({ name, address, citycode }) =>
      (!city || city === citycode) && (name.includes(keywords) || address.includes(keywords)),
  );
  // offset works as a limit: 5 gives the first five matches, in the order of places.
  return give(c, found.slice(0, offset).map(inAnswer));
});

/** Takes the latitude first, unlike everything else here. */
routes.post('/qv-api/common/v3/place/around', async (c) => {
  const { location, radius, offset } = await body<{ location: string; radius: number; offset: number }>(
    c,
    'location',
    'radius',
    'offset',
  );
  const [latitude, longitude] = location.split(',').map(Number);
  return give(c, nearestTo(latitude, longitude, radius).slice(0, offset).map(inAnswer));
});

routes.post('/qv-api/common/v3/geocode/regeo', async (c) => {
  const { location } = await body<{ location: string }>(c, 'location');
  // Longitude first here. The nearest place lends its citycode, however far away it is; with no
  // places at all, citycode is undefined.
  const [longitude, latitude] = location.split(',').map(Number);
  return give(c, { addressComponent: { citycode: nearestTo(latitude, longitude)[0]?.citycode } });
});
