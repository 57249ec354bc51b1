import type { Position } from '../location/types';

export interface Camera {
  target: Position;
  zoom: number;
}

export interface MapViewHandle {
  /** Flies to a place; the duration is in milliseconds. */
  moveCamera(camera: Camera, duration: number): void;
}
