/*
 * Draws texts and pictures onto a stored photo in the browser and stores the result as a new file.
 */
import { host as phoneFiles } from '../files/index.web';
import { type DrawingStep, redraw } from '../imageFiles/redraw';
import type { PhotoDrawing } from './types';

export const photoDrawing: PhotoDrawing = {
  batch: async (uri, operations, crop) => {
    const steps: DrawingStep[] = [];
    // Awaiting each overlay in turn keeps `steps` in the order of `operations`.
    for (const step of operations) {
      if (step.operation === 'text') steps.push(step.options);
      else steps.push({ position: step.position, picture: await phoneFiles.read(step.overlay) });
    }
    const photo = await phoneFiles.read(uri);
    const { bytes } = await redraw(photo, { quality: 1, type: 'image/jpeg', crop, steps });
    return phoneFiles.add(bytes, 'drawn.jpg');
  },
};
