import type { Size } from './types';

/** The size at which something just fits into a box, its proportions kept. */
export const fitInside = ({ width, height }: Size, box: Size): Size => {
  const scale = Math.min(box.width / width, box.height / height);
  return { width: Math.round(width * scale), height: Math.round(height * scale) };
};
