import { type RefObject, useEffect, useState } from 'react';
import { View } from 'react-native';
import markerIcon from '@/assets/images/markerLocationIconDefault.png';
import { MapView } from '@/platform/mapView';
import type { MapViewHandle, PointOfInterest } from '@/platform/mapView/types';
import { mapZoom, useLocation } from '@/shell/location/useLocation';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { BackButton, PositionButton } from './MapButtons';

interface MapViewportProps {
  map: RefObject<MapViewHandle | null>;
  onPressPoi: (point: PointOfInterest) => void;
}

/** The map, with the marker in its middle. It begins at the phone's place as soon as that is known. */
export function MapViewport({ map, onPressPoi }: MapViewportProps) {
  const { leave } = useOwnStack();
  const { mapLocation, setMapLocation, moveCameraWithLocation } = useLocation();
  const [initialCamera] = useState({ target: mapLocation, zoom: mapZoom });

  useEffect(() => {
    moveCameraWithLocation(map);
    return () => {
      // Whoever opened the picker goes on with the phone's present place.
      moveCameraWithLocation(map);
    };
  }, [map, moveCameraWithLocation]);

  const { latitude = 0, longitude = 0 } = mapLocation;
  return (
    <View className="flex-3">
      <MapView
        ref={map}
        initialCamera={initialCamera}
        marker={{ position: { latitude, longitude }, icon: markerIcon }}
        onCameraIdle={setMapLocation}
        onPressPoi={onPressPoi}
      />
      <BackButton onPress={() => leave()} />
      <PositionButton bottom="5%" onPress={() => moveCameraWithLocation(map)} />
    </View>
  );
}
