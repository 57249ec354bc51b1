import { imageFiles } from '@/platform/imageFiles';
import type { CopySettings, Size } from '@/platform/imageFiles/types';
import { type Callbacks, errorHandler, successHandler } from '@/ui/callbacks';
import { errorText } from '@/ui/errorText';

export interface CompressImageResult {
  errMsg: string;
  /** The address of the copy; empty after a failure. */
  tempFilePath: string;
}

export interface CompressImageOptions extends Callbacks<CompressImageResult>, Partial<Size> {
  /** The picture's path or address. */
  src: string;
  /** From 0 to 100. */
  quality?: number;
}

/** Some cameras say 0 or nothing for the size of a shot. */
const sideOf = (given?: number) => (given && given > 0 ? given : 800);

/** Writes a smaller copy of a picture; the original stays. */
export async function compressImage({
  src,
  quality = 40,
  width,
  height,
  ...callbacks
}: CompressImageOptions) {
  const settings: CopySettings = {
    box: { width: sideOf(width), height: sideOf(height) },
    format: src.toLowerCase().endsWith('.png') ? 'PNG' : 'JPEG',
    quality,
  };
  try {
    await imageFiles.readSize(src);
  } catch {
    settings.box = { width: 800, height: 800 };
  }
  let tempFilePath: string;
  try {
    tempFilePath = await imageFiles.copy(src, settings);
  } catch (error) {
    throw errorHandler(callbacks)({ errMsg: errorText(error), tempFilePath: '' });
  }
  return successHandler(callbacks)({ errMsg: 'compressImage:ok', tempFilePath });
}
