import { useMutation } from '@tanstack/react-query';
import type { Position } from '@/platform/location/types';
import { http } from '@/shell/http/HTTPClient';
import { type PlaceInfo, useLocation } from '@/shell/location/useLocation';

export const placePaths = {
  textSearch: '/qv-api/common/v3/place/text',
  roundSearch: '/qv-api/common/v3/place/around',
  getLocation: '/qv-api/common/v3/geocode/regeo',
};

interface Geocode {
  addressComponent?: { citycode?: string };
}

/** In metres. */
const radius = 1000;
const offset = 10;
const extensions = 'all';

/** Finds places by name in the town around the map's centre. */
export const useTextSearch = () =>
  useMutation({
    mutationFn: (keywords: string) => {
      const city = useLocation.getState().citycode;
      const search = { cityLimit: true, offset, extensions, keywords, city };
      return http.post<PlaceInfo[]>(placePaths.textSearch, search);
    },
  });

/** Finds the places around a point. The service wants its latitude first here, and last everywhere else. */
export const useRoundSearch = () =>
  useMutation({
    mutationFn: ({ latitude, longitude }: Position) => {
      const search = { location: `${latitude},${longitude}`, offset, radius, extensions };
      return http.post<PlaceInfo[]>(placePaths.roundSearch, search);
    },
  });

/** Finds out about a point: its longitude, a comma, its latitude. */
export const useGetLocation = () =>
  useMutation({
    mutationFn: (point: { location: string }) => http.post<Geocode>(placePaths.getLocation, point),
  });
