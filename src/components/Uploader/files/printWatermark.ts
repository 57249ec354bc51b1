/*
 * Turns watermark entries into drawing operations and has them drawn in one batch over the whole
 * photo. Functions among the entries are called first with the photo's size, and their results
 * take their place in the order.
 */
import type { Size } from '@/platform/imageFiles/types';
import { photoDrawing } from '@/platform/photoDrawing';
import type { DrawingOperation } from '@/platform/photoDrawing/types';
import type { WatermarkEntry } from '../types';
import { buildUri } from './uploadCache';

type Drawn = Exclude<WatermarkEntry, (...args: never[]) => unknown>;

/**
 * A missing or zero length gives 30, so the text keeps a usable size when the photo's dimensions
 * are unknown.
 */
const share = (part: number, length?: number) => (length ? Math.ceil(part * length) : 30);

async function expand(entries: readonly WatermarkEntry[], size: Size) {
  const expanded: WatermarkEntry[] = [];
  for (const entry of entries) {
    expanded.push(...(typeof entry === 'function' ? [await entry(size)].flat() : [entry]));
  }
  // Functions are called one level deep; a function returned by another is dropped here.
  return expanded.filter((entry): entry is Drawn => typeof entry !== 'function');
}

/** Writes texts and pictures onto a copy of a photo and returns the copy's address. */
export async function printWatermark(image: string, entries: readonly WatermarkEntry[], size: Size) {
  const textSize = Math.min(share(0.1, size.height), share(0.025, size.width));
  let line = 0;
  const operations = (await expand(entries, size)).map((entry): DrawingOperation => {
    if (typeof entry !== 'string') {
      return 'overlay' in entry ? { operation: 'overlay', ...entry } : { operation: 'text', options: entry };
    }
    const position = { x: textSize / 2, y: textSize / 2 + textSize * line };
    // Moves on for plain strings only, so entries with their own position leave no gap.
    line += 1;
    return { operation: 'text', options: { position, textSize, color: '#FFFFFF', text: entry } };
  });
  return photoDrawing.batch(buildUri(image), operations, { x: 0, y: 0, ...size });
}
