import { element } from '../element';

/** Enough to tell a subject from a flat surface, and quick to read. */
const side = 64;

/**
 * How far a photo's colours lie from their average: 0 for a single colour, 1 for half black, half white.
 */
export async function colourSpread(photo: Blob) {
  const picture = await createImageBitmap(photo, { resizeWidth: side, resizeHeight: side });
  const canvas = element('canvas', { width: side, height: side });
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context) return 0;
  context.drawImage(picture, 0, 0);
  picture.close();
  const { data } = context.getImageData(0, 0, side, side);
  const pixels = side * side;
  let variance = 0;
  for (const channel of [0, 1, 2]) {
    let sum = 0;
    let squares = 0;
    for (let at = channel; at < data.length; at += 4) {
      const value = (data[at] ?? 0) / 255;
      sum += value;
      squares += value * value;
    }
    variance += squares / pixels - (sum / pixels) ** 2;
  }
  return Math.sqrt(Math.max(0, variance) / 3) * 2;
}
