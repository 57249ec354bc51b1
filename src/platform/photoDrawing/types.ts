import type { ImageOverlay, Size, TextOnImage } from '../imageFiles/types';

export type DrawingOperation =
  { operation: 'text'; options: TextOnImage } | ({ operation: 'overlay' } & ImageOverlay);

export interface PhotoDrawing {
  /** Draws onto a copy of the photo, cut to `crop`, and returns the copy's address. */
  batch(uri: string, operations: DrawingOperation[], crop: Size & { x: number; y: number }): Promise<string>;
}
