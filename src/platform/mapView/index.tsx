import { useImperativeHandle, useRef, useState } from 'react';
import { Image } from 'react-native';
import { phone } from '../phone';
import { mapKey } from '../settings/ofSystem';
import { AMapSdk, Marker, MapView as VendorMap } from './amap3d';
import { type MapViewHandle, type MapViewProps, markerSize } from './types';

// The vendor's maps start apart from its positioning, and before the first map is drawn.
AMapSdk.init(mapKey());

export function MapView({ ref, initialCamera, marker, onCameraIdle, onPressPoi }: MapViewProps) {
  const map = useRef<MapViewHandle>(null);
  const [start, setStart] = useState({ camera: initialCamera, count: 0 });
  useImperativeHandle(
    ref,
    () => ({
      moveCamera: (camera, duration) => {
        // On an iPhone the package does not find its map, and that ends the app. A new map begins at the place instead.
        if (phone.os === 'ios') setStart(({ count }) => ({ camera, count: count + 1 }));
        else map.current?.moveCamera(camera, duration);
      },
    }),
    [],
  );
  return (
    <VendorMap
      key={start.count}
      ref={map}
      mapType={0}
      initialCameraPosition={start.camera}
      compassEnabled={false}
      zoomControlsEnabled={false}
      onCameraIdle={({ nativeEvent }) => {
        const { target } = nativeEvent.cameraPosition;
        if (target) onCameraIdle(target);
      }}
      onPressPoi={({ nativeEvent }) => onPressPoi(nativeEvent)}
    >
      <Marker position={marker.position} icon={{ ...Image.resolveAssetSource(marker.icon), ...markerSize }} />
    </VendorMap>
  );
}
