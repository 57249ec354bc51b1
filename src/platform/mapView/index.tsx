import { Image } from 'react-native';
import { mapKey } from '../settings/ofSystem';
import { AMapSdk, Marker, MapView as VendorMap } from './amap3d';
import { type MapViewProps, markerSize } from './types';

// The vendor's maps start apart from its positioning, and before the first map is drawn.
AMapSdk.init(mapKey());

export const MapView = ({ ref, initialCamera, marker, onCameraIdle, onPressPoi }: MapViewProps) => (
  <VendorMap
    ref={ref}
    mapType={0}
    initialCameraPosition={initialCamera}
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
