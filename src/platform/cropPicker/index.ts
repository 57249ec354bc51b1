import * as ImageCropPicker from 'react-native-image-crop-picker';
import { files } from '../files';
import { phone } from '../phone';
import type { CropPicker } from './types';

/** Android's album does not open for a choice of more. */
const mostFiles = 100;

/** An iPhone names photos by their path, and videos by their address. Android writes "file://" before any path. */
const addressOf = (path: string) => {
  if (path.startsWith('/')) return files.addressOf(path);
  return phone.os === 'android' ? path.replace(/[#?%]/g, encodeURIComponent) : path;
};

const withAddress = (file: ImageCropPicker.ImageOrVideo) => ({ ...file, path: addressOf(file.path) });

export const cropPicker: CropPicker = {
  openPicker: async ({ maxFiles, ...options }) => {
    const chosen: ImageCropPicker.ImageOrVideo | ImageCropPicker.ImageOrVideo[] =
      await ImageCropPicker.openPicker({
        ...options,
        maxFiles: Math.min(maxFiles, mostFiles),
        // An iPhone would hand over several photos in full size, and as HEIC, which many others cannot show.
        forceJpg: true,
      });
    return [chosen].flat().map(withAddress);
  },
  openCamera: async (options) => withAddress(await ImageCropPicker.openCamera(options)),
};
