import type { ImageOverlay, Size, TextOnImage } from './types';

/** Something drawn onto the photo. */
export type DrawingStep = TextOnImage | (Omit<ImageOverlay, 'overlay'> & { picture: Blob });

interface RedrawSettings {
  /** From 0 to 1. */
  quality: number;
  /** The MIME type of the result; a PNG stays one and all else becomes a JPEG when absent. */
  type?: string;
  /** What the result must fit in. */
  box?: Size;
  /** The exact size of the result, cut out of the middle. */
  cutTo?: Size;
  /** The part that is kept, in its own size. */
  crop?: Size & { x: number; y: number };
  steps?: DrawingStep[];
}

interface Redrawn extends Size {
  bytes: Blob;
}

/** Runs beside the page, which would else stand still for each large photo. */
const work = `onmessage = async ({ data: { bytes, quality, type, box, cutTo, crop, steps = [] } }) => {
  try {
    const picture = await createImageBitmap(bytes);
    const { width, height } = picture;
    let scale = 1;
    if (cutTo) scale = Math.max(cutTo.width / width, cutTo.height / height);
    if (box) scale = Math.min(1, box.width / width, box.height / height);
    const size = cutTo || crop || { width: Math.round(width * scale), height: Math.round(height * scale) };
    const canvas = new OffscreenCanvas(size.width, size.height);
    const pen = canvas.getContext('2d');
    if (cutTo) pen.translate((size.width - width * scale) / 2, (size.height - height * scale) / 2);
    if (crop) pen.translate(-crop.x, -crop.y);
    pen.drawImage(picture, 0, 0, width * scale, height * scale);
    picture.close();
    pen.textBaseline = 'top';
    for (const { position, text, textSize, color, picture } of steps) {
      if (picture) {
        pen.drawImage(await createImageBitmap(picture), position.x, position.y);
      } else {
        pen.font = textSize + 'px sans-serif';
        pen.fillStyle = color;
        pen.fillText(text, position.x, position.y);
      }
    }
    const format = type || (bytes.type === 'image/png' ? 'image/png' : 'image/jpeg');
    const redrawn = await canvas.convertToBlob({ type: format, quality });
    postMessage({ done: { bytes: redrawn, width: size.width, height: size.height } });
  } catch (error) {
    postMessage({ failure: String(error) });
  }
}`;

/** Draws a photo anew in the browser, smaller, less exact or with something on it. */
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
