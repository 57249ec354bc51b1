import { host as phoneFiles } from '../files/index.web';
import type { PhotoDrawing } from './types';

const load = async (uri: string) => createImageBitmap(await phoneFiles.read(uri));

export const photoDrawing: PhotoDrawing = {
  batch: async (uri, operations, { x, y, width, height }) => {
    const canvas = new OffscreenCanvas(width, height);
    const pen = canvas.getContext('2d');
    if (!pen) throw new Error('The photo cannot be drawn on');
    pen.translate(-x, -y);
    const photo = await load(uri);
    pen.drawImage(photo, 0, 0);
    photo.close();
    pen.textBaseline = 'top';
    for (const step of operations) {
      if (step.operation === 'overlay') {
        pen.drawImage(await load(step.overlay), step.position.x, step.position.y);
      } else {
        const { text, textSize, color, position } = step.options;
        pen.font = `${textSize}px sans-serif`;
        pen.fillStyle = color;
        pen.fillText(text, position.x, position.y);
      }
    }
    return phoneFiles.add(await canvas.convertToBlob({ type: 'image/jpeg', quality: 1 }), 'drawn.jpg');
  },
};
