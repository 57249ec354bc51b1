import { Image } from 'react-native';
import { phone } from '../phone';
import { settings } from '../settings';
import { AMapSdk, Marker, MapView as VendorMap } from './amap3d';
import { type MapViewProps, markerSize } from './types';

// The vendor's maps start apart from its positioning, and before the first map is drawn.
AMapSdk.init(phone.os === 'ios' ? settings.APP_KX_AMAP_IOS_KEY : settings.APP_KX_AMAP_ANDROID_KEY);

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
