import type { Ref } from 'react';
import type { ImageSourcePropType } from 'react-native';
import type { Position } from '../location/types';

export interface Camera {
  target: Position;
  zoom: number;
}

export interface MapViewHandle {
  /** Flies to a place; the duration is in milliseconds. */
  moveCamera(camera: Camera, duration: number): void;
}

/** A place that the map itself names. */
export interface PointOfInterest {
  id: string;
  name: string;
  position: Position;
}

export const markerSize = { width: 30, height: 35 };

export interface MapViewProps {
  ref?: Ref<MapViewHandle>;
  /** Where the map begins; later changes move nothing. */
  initialCamera: Camera;
  marker: { position: Position; icon: ImageSourcePropType };
  /** Hears of the map's centre each time the map has come to rest. */
  onCameraIdle: (centre: Position) => void;
  onPressPoi: (point: PointOfInterest) => void;
}
