import { Image } from 'expo-image';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { phone } from '../phone';
import { fitInside } from './fitInside';
import type { ImageFiles } from './types';

export { fitInside };

/** Android opens addresses only, iOS plain paths too. */
const addressOf = (file: string) =>
  phone.os === 'android' && file.startsWith('/') ? `file://${file}` : file;

/** Enough for the proportions, and little to decode on a slow phone. */
const sample = { maxWidth: 512, maxHeight: 512 };

export const imageFiles: ImageFiles = {
  readSize: async (uri) => {
    const image = await Image.loadAsync(addressOf(uri), sample);
    const { width, height } = image;
    image.release();
    return { width, height };
  },
  copy: async (uri, { box, format, quality }) => {
    const context = ImageManipulator.manipulate(addressOf(uri));
    const original = await context.renderAsync();
    const isLarger = original.width > box.width || original.height > box.height;
    const copy = isLarger ? await context.resize(fitInside(original, box)).renderAsync() : original;
    try {
      const file = await copy.saveAsync({ format: SaveFormat[format], compress: quality / 100 });
      return file.uri;
    } finally {
      // Several photos of 50 MB each would else wait for the garbage collector.
      for (const held of new Set([context, original, copy])) held.release();
    }
  },
};
