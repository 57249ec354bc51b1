/*
 * Plays the phone's photo picker in a browser page, with a file choice for the album and the
 * viewfinder for the camera. Both ways end in `prepare`, which redraws photos and only measures
 * the rest, and both reject with the same code when the user chooses nothing.
 */
import { openViewfinder } from '../camera/viewfinder';
import { cancelError } from '../cancelError';
import { type ChosenFile, chooseFiles } from '../files/chooseFiles';
import { host as phoneFiles } from '../files/index.web';
import { measureVideo } from '../files/measureVideo';
import { redraw } from '../imageFiles/redraw';
import type { CropCameraOptions, CropPicker, CropPickerFile } from './types';

const accepted = { photo: 'image/*', video: 'video/*', any: 'image/*,video/*' };

/** Writes a photo as the phone's picker would: less exact, and cut out of the middle where it is cropped. */
async function prepare(
  { uri, name, type, size }: ChosenFile,
  { cropping, width, height }: CropCameraOptions,
  quality: number,
): Promise<CropPickerFile> {
  // A video keeps its file and address; only its measures are added.
  if (!type.startsWith('image/')) return { path: uri, mime: type, size, ...(await measureVideo(uri)) };
  const { bytes, ...drawn } = await redraw(await phoneFiles.read(uri), {
    quality,
    cutTo: cropping ? { width, height } : undefined,
  });
  // The redrawn photo is stored as a file of its own, and type and size are those of the new
  // bytes, not of the chosen file.
  return { path: phoneFiles.add(bytes, name), mime: bytes.type, size: bytes.size, ...drawn };
}

export const cropPicker: CropPicker = {
  openPicker: async ({ multiple = false, compressImageQuality, ...options }) => {
    const chosen = await chooseFiles({ accept: accepted[options.mediaType], multiple });
    if (!chosen.length) throw cancelError('E_PICKER_CANCELLED');
    const ready: CropPickerFile[] = [];
    // One after another, so that only one picture is unpacked in memory.
    for (const file of chosen) ready.push(await prepare(file, options, compressImageQuality));
    return ready;
  },
  openCamera: async (options) => {
    // The viewfinder knows no "any": whatever is not "video" becomes a photo.
    const file = await openViewfinder({ mediaType: options.mediaType === 'video' ? 'video' : 'photo' });
    if (!file) throw cancelError('E_PICKER_CANCELLED');
    return prepare(file, options, 1);
  },
};
