import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { MapViewHandle, PointOfInterest } from '@/platform/mapView/types';
import { useSoftKeyboardEffect } from '@/shell/hooks/useSoftKeyboardEffect';
import { flightTime, mapZoom, type PlaceInfo, useLocation } from '@/shell/location/useLocation';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import useDebounce, { lastOfBurst } from '@/ui/hooks/useDebounce';
import { useInsets } from '@/ui/hooks/useInsets';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { AddressInfoList } from './AddressInfoList';
import { MapViewport } from './MapViewport';
import { pointOf } from './points';
import { SearchAddress } from './SearchAddress';
import { usePlaceSearch } from './usePlaceSearch';

/**
 * Puts the place that was chosen before back when the picker is left without a choice: whoever opened it shows that
 * place beside the point that was chosen with it.
 */
function useKeptPlace() {
  const [before] = useState(() => useLocation.getState().locationInfo);
  const hasChosen = useRef(false);
  useEffect(
    () => () => {
      if (!hasChosen.current) useLocation.getState().setLocationInfo(before);
    },
    [before],
  );
  return (place: PlaceInfo) => {
    hasChosen.current = true;
    const { setLocationInfo, setSelectedLocation } = useLocation.getState();
    setLocationInfo(place);
    setSelectedLocation(pointOf(place));
  };
}

/** The route "MapSelection": marks a place on a map, for a screen of the app or for a web page. */
export function MapScreen() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const { isSelectMap, url } = useScreenParams<'MapSelection'>();
  const { top, bottom } = useInsets();
  const map = useRef<MapViewHandle>(null);
  const { places, isLoading, hasFailed, listAround, listNamed, reload, findAt } = usePlaceSearch();
  const keep = useKeptPlace();
  useSoftKeyboardEffect();

  const changeMapLocation = useDebounce(
    (place: PlaceInfo) => {
      const target = pointOf(place);
      const { setLocationInfo, setMapLocation } = useLocation.getState();
      setLocationInfo(place);
      setMapLocation(target);
      map.current?.moveCamera({ target, zoom: mapZoom }, flightTime);
    },
    200,
    lastOfBurst,
  );

  const pressPoi = async ({ position }: PointOfInterest) => {
    const place = await findAt(position);
    if (place) changeMapLocation(place);
  };

  const giveToPage = (place: PlaceInfo) => {
    const { name, address, location } = place;
    // The page that asks stays as it is: another address would load it anew.
    const isOpen = navigation.getState()?.routes.some((route) => route.name === 'WebView');
    const answer = { mapInfo: { name, address, location }, isSelectMapFinish: true };
    navigation.navigate('WebView', isOpen ? answer : { url, ...answer }, { pop: true, merge: true });
    useLocation.getState().setLocation(pointOf(place));
  };

  const choose = (place: PlaceInfo) => {
    // A second tap while the picker closes would close the screen beneath, too.
    if (!navigation.isFocused()) return;
    if (isSelectMap) return giveToPage(place);
    keep(place);
    leave();
  };

  return (
    <View className="flex-1 bg-white" style={{ paddingTop: top, paddingBottom: bottom }}>
      <MapViewport map={map} onPressPoi={pressPoi} />
      <View className="flex-2">
        <SearchAddress listAround={listAround} listNamed={listNamed} />
        <AddressInfoList
          places={places}
          isLoading={isLoading}
          onReload={hasFailed ? reload : undefined}
          changeMapLocation={changeMapLocation}
          onChoose={choose}
        />
      </View>
    </View>
  );
}

export { MapScreen as Map };
