import type { ComponentType, ReactNode, Ref } from 'react';
import type { ImageSourcePropType, NativeSyntheticEvent } from 'react-native';
import type { Position } from '../location/types';
import type { Camera, MapViewHandle, PointOfInterest } from './types';

interface NativeMapProps {
  ref?: Ref<MapViewHandle>;
  /** 0 is the standard one. */
  mapType: number;
  initialCameraPosition: Camera;
  compassEnabled: boolean;
  zoomControlsEnabled: boolean;
  onCameraIdle(event: NativeSyntheticEvent<{ cameraPosition: Partial<Camera> }>): void;
  onPressPoi(event: NativeSyntheticEvent<PointOfInterest>): void;
  children: ReactNode;
}

/** What the app uses of the package, whose own types are those of an older React. */
interface Amap3d {
  AMapSdk: { init(key: string): void };
  MapView: ComponentType<NativeMapProps>;
  Marker: ComponentType<{ position: Position; icon: ImageSourcePropType }>;
}

export const { AMapSdk, MapView, Marker }: Amap3d = require('react-native-amap3d');
