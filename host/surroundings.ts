import { host as location } from '@/platform/location/index.web';
import { host as network } from '@/platform/network/index.web';
import { host as permissions } from '@/platform/permissions/index.web';
import { moved, shopPlaces } from '../backend/samples/places';
import { cutRequests } from './cutRequests';

/** At a shop or some metres north of it, with only a rough idea of the place, or where no signal reaches. */
export type Whereabouts = { shopId: string; metresOff?: number } | 'rough' | 'lost';

/** What is around the played phone. It stays when an app starts anew, and holds for both apps. */
export interface Surroundings {
  isConnected: boolean;
  place: Whereabouts;
}

const entry = 'phone-surroundings';

const atFirst: Surroundings = { isConnected: true, place: { shopId: '1001' } };

const listeners = new Set<(surroundings: Surroundings) => void>();

export const readSurroundings = (): Surroundings => ({
  ...atFirst,
  ...JSON.parse(sessionStorage.getItem(entry) ?? '{}'),
});

const tell = () => {
  for (const listener of listeners) listener(readSurroundings());
};

export const changeSurroundings = (change: Partial<Surroundings>) => {
  sessionStorage.setItem(entry, JSON.stringify({ ...readSurroundings(), ...change }));
  tell();
};

// The page around the phone and each of the phone's apps are documents of their own.
window.addEventListener('storage', ({ key }) => {
  if (key === entry) tell();
});
// Without the computer's own network the phone has none either.
for (const change of ['online', 'offline']) window.addEventListener(change, tell);

/** Tells the listener now, and at every change. */
export const onSurroundings = (listener: (surroundings: Surroundings) => void) => {
  listeners.add(listener);
  listener(readSurroundings());
};

const positionAt = (place: Whereabouts) => {
  if (place === 'rough') return '模糊定位失败';
  if (place === 'lost') return '没有定位信号';
  const { latitude, longitude } = shopPlaces.find(({ shopId }) => shopId === place.shopId) ?? {};
  return latitude && longitude ? moved({ latitude, longitude }, 0, place.metresOff ?? 0) : '没有定位信号';
};

/** Lets the app in this document feel what is around the phone. */
export const feelSurroundings = () =>
  onSurroundings(({ isConnected, place }) => {
    network.setConnected(isConnected && navigator.onLine);
    cutRequests(!isConnected);
    location.place = positionAt(place);
    permissions.locationAccuracy = place === 'rough' ? 'reduced' : 'full';
  });
