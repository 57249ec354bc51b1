import * as ImageCropPicker from 'react-native-image-crop-picker';
import type { CropPicker } from './types';

export const cropPicker: CropPicker = {
  openPicker: async (options) => {
    const chosen: ImageCropPicker.ImageOrVideo | ImageCropPicker.ImageOrVideo[] =
      await ImageCropPicker.openPicker(options);
    return [chosen].flat();
  },
  openCamera: (options) => ImageCropPicker.openCamera(options),
};
