/*
 * Converts between degrees and pixels in the Web Mercator projection, with y growing southwards.
 * The two conversions undo each other only at the same zoom.
 */
import type { Position } from '../location/types';

interface Pixel {
  x: number;
  y: number;
}

/**
 * Doubles with each zoom step: 256 pixels at 0, 1024 at 2.
 */
const worldWidth = (zoom: number) => 256 * 2 ** zoom;

/** Where a place lies on a drawing of the whole world. */
export const toPixel = ({ latitude, longitude }: Position, zoom: number): Pixel => {
  const height = Math.sin((latitude * Math.PI) / 180);
  return {
    x: (longitude / 360 + 0.5) * worldWidth(zoom),
    y: (0.5 - Math.atanh(height) / (2 * Math.PI)) * worldWidth(zoom),
  };
};

export const toPosition = ({ x, y }: Pixel, zoom: number): Position => ({
  latitude: (Math.asin(Math.tanh((0.5 - y / worldWidth(zoom)) * 2 * Math.PI)) * 180) / Math.PI,
  longitude: (x / worldWidth(zoom) - 0.5) * 360,
});
