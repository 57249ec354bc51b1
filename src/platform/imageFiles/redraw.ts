import type { Size } from './types';

interface RedrawSettings {
  /** From 0 to 1. */
  quality: number;
  /** The longest side at most. */
  maxSide?: number;
  /** The exact size of the result, cut out of the middle. */
  cutTo?: Size;
}

interface Redrawn extends Size {
  bytes: Blob;
}

/** Runs beside the page, which would else stand still for each large photo. */
const work = `onmessage = async ({ data: { bytes, quality, maxSide, cutTo } }) => {
  try {
    const picture = await createImageBitmap(bytes);
    const { width, height } = picture;
    const scale = cutTo
      ? Math.max(cutTo.width / width, cutTo.height / height)
      : Math.min(1, (maxSide || Infinity) / Math.max(width, height));
    const size = cutTo || { width: Math.round(width * scale), height: Math.round(height * scale) };
    const canvas = new OffscreenCanvas(size.width, size.height);
    const left = (size.width - width * scale) / 2;
    const top = (size.height - height * scale) / 2;
    canvas.getContext('2d').drawImage(picture, left, top, width * scale, height * scale);
    picture.close();
    const type = bytes.type === 'image/png' ? 'image/png' : 'image/jpeg';
    postMessage({ done: { bytes: await canvas.convertToBlob({ type, quality }), ...size } });
  } catch (error) {
    postMessage({ failure: String(error) });
  }
}`;

/** Draws a photo anew in the browser, smaller or less exact. */
export const redraw = (bytes: Blob, settings: RedrawSettings) =>
  new Promise<Redrawn>((resolve, reject) => {
    const address = URL.createObjectURL(new Blob([work], { type: 'text/javascript' }));
    const worker = new Worker(address);
    worker.onmessage = ({ data: { done, failure } }) => {
      worker.terminate();
      URL.revokeObjectURL(address);
      if (done) resolve(done);
      else reject(new Error(failure));
    };
    worker.postMessage({ bytes, ...settings });
  });
