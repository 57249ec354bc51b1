/*
 * Hands compression to react-native-compressor; passing a settings object switches a video from
 * automatic to manual compression.
 */
import { Image, Video } from 'react-native-compressor';
import type { MediaCompressor } from './types';

export const mediaCompressor: MediaCompressor = {
  compressImage: (uri) => Image.compress(uri, { compressionMethod: 'auto' }),
  compressVideo: (uri, settings) =>
    Video.compress(uri, { compressionMethod: settings ? 'manual' : 'auto', ...settings }),
};
