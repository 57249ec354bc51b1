/*
 * Measures a picture by letting the browser decode it, and copies one by handing its bytes to
 * `redraw` and returning an object URL for the result.
 */
import { files } from '../files/index.web';
import { fitInside } from './fitInside';
import { redraw } from './redraw';
import type { ImageFiles } from './types';

export { fitInside };

export const imageFiles: ImageFiles = {
  readSize: async (uri) => {
    const image = new Image();
    image.src = uri;
    await image.decode();
    return { width: image.naturalWidth, height: image.naturalHeight };
  },
  copy: async (uri, { box, format, quality }) => {
    const picture = await fetch(files.addressOf(uri));
    const type = `image/${format.toLowerCase()}`;
    // Callers count quality to 100, the canvas to 1: 80 becomes 0.8.
    const { bytes } = await redraw(await picture.blob(), { box, type, quality: quality / 100 });
    return URL.createObjectURL(bytes);
  },
};
