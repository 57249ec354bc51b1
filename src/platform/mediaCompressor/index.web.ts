import { host as phoneFiles } from '../files/index.web';
import { redraw } from '../imageFiles/redraw';
import type { MediaCompressor } from './types';

export const mediaCompressor: MediaCompressor = {
  compressImage: async (uri) => {
    const { bytes } = await redraw(await phoneFiles.read(uri), {
      quality: 0.8,
      box: { width: 1280, height: 1280 },
    });
    return phoneFiles.add(bytes, 'compressed');
  },
  // A browser would film the whole video again in its own time: the copy keeps its size.
  compressVideo: async (uri) => phoneFiles.add(await phoneFiles.read(uri), 'compressed'),
};
