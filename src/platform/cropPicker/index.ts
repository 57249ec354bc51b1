import * as ImageCropPicker from 'react-native-image-crop-picker';
import type { CropPicker } from './types';

/** Android's album does not open for a choice of more. */
const mostFiles = 100;

export const cropPicker: CropPicker = {
  openPicker: async ({ maxFiles, ...options }) => {
    const chosen: ImageCropPicker.ImageOrVideo | ImageCropPicker.ImageOrVideo[] =
      await ImageCropPicker.openPicker({ ...options, maxFiles: Math.min(maxFiles, mostFiles) });
    return [chosen].flat();
  },
  openCamera: (options) => ImageCropPicker.openCamera(options),
};
