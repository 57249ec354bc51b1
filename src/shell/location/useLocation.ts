import { create } from 'zustand';
import type { Position } from '@/platform/location/types';
import type { MapViewHandle } from '@/platform/mapView/types';
import { permissions } from '@/platform/permissions';
import type { PermissionNames } from '@/platform/permissions/types';
import { phone } from '@/platform/phone';
import { errorText } from '@/ui/errorText';
import { findPosition } from './findPosition';

/** What the app needs to know where it is. An Android phone offers the exact place only where both are asked for at once. */
export const locationPermission: PermissionNames = {
  android: 'android.permission.ACCESS_COARSE_LOCATION',
  androidToo: 'android.permission.ACCESS_FINE_LOCATION',
  ios: 'ios.permission.LOCATION_WHEN_IN_USE',
};

/** A place as the place service describes it. */
export interface PlaceInfo {
  id: string;
  name: string;
  address: string;
  /** The longitude, a comma, the latitude. */
  location: string;
}

/** Holds the map to move, if one is shown. */
export interface MapHandle {
  readonly current: MapViewHandle | null;
}

interface LocationState {
  /** The place that was highlighted or chosen last on the map; empty before. */
  locationInfo: Partial<PlaceInfo>;
  /** What pages are told: where the phone was last found, or the place chosen on the map for one of them. */
  location: Position | null;
  /** Where the phone itself was last found. */
  phoneLocation: Position | null;
  /** When that was, in epoch milliseconds. */
  foundAt: number;
  /** The centre of the map. */
  mapLocation: Position;
  citycode: string | null;
  /** The point chosen on the map. */
  selectedLocation: Position | null;
  /** Whether the phone gives away only roughly where it is. */
  isObscurePositioning: boolean;
  /** Looks for the phone and moves the map there. Ends once the user has been asked: the place comes later. */
  moveCameraWithLocation(map?: MapHandle): Promise<void>;
  setLocationInfo(place: Partial<PlaceInfo>): void;
  setLocation(location: Position): void;
  setSelectedLocation(point: Position | null): void;
  setMapLocation(centre: Position): void;
  setCityCode(citycode: string | null): void;
}

/** Where a map begins that knows no place yet. */
const defaultCentre: Position = { latitude: 39.91095, longitude: 116.37296 };

export const mapZoom = 18;

/** How long the map flies to a place, in milliseconds. */
export const flightTime = 1000;

export const useLocation = create<LocationState>()((set) => ({
  locationInfo: {},
  location: null,
  phoneLocation: null,
  foundAt: 0,
  mapLocation: defaultCentre,
  citycode: null,
  selectedLocation: null,
  isObscurePositioning: false,
  moveCameraWithLocation: async (map) => {
    if (phone.os === 'android') {
      // The map vendor's service says itself what it lacks.
      await permissions.request(locationPermission).catch((error) => console.log('获取定位权限失败', error));
    }
    findPosition().then(
      ({ latitude, longitude }) => {
        set({
          isObscurePositioning: false,
          mapLocation: { latitude, longitude },
          location: { latitude, longitude },
          phoneLocation: { latitude, longitude },
          foundAt: Date.now(),
        });
        const target = {
          latitude: latitude ?? defaultCentre.latitude,
          longitude: longitude ?? defaultCentre.longitude,
        };
        map?.current?.moveCamera({ target, zoom: mapZoom }, flightTime);
      },
      (error) => {
        console.log('获取定位失败', error);
        if (errorText(error).includes('糊定位失败')) set({ isObscurePositioning: true });
      },
    );
  },
  setLocationInfo: (locationInfo) => set({ locationInfo }),
  setLocation: (location) => set({ location }),
  setSelectedLocation: (selectedLocation) => set({ selectedLocation }),
  setMapLocation: (mapLocation) => set({ mapLocation }),
  setCityCode: (citycode) => set({ citycode }),
}));
