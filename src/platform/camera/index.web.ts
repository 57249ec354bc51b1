/*
 * Plays the phone's camera in a browser: photos and videos come from a viewfinder, library
 * pictures from a file chooser. Either way a file is known by its `uri`, through which its bytes
 * are read back and measured. Leaving without a file is answered with `didCancel` and does not
 * throw.
 */
import { type ChosenFile, chooseFiles } from '../files/chooseFiles';
import { host as phoneFiles } from '../files/index.web';
import { measureVideo } from '../files/measureVideo';
import { colourSpread } from './colourSpread';
import type { Camera, CameraAnswer, CameraAsset, PhotoOptions } from './types';
import { openViewfinder } from './viewfinder';

const base64Of = (bytes: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    // The result reads like `data:image/png;base64,AAAA`; only the part after the comma is wanted.
    reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(bytes);
  });

const photoOf = async (
  { uri, name: fileName, type, size: fileSize }: ChosenFile,
  includeBase64?: boolean,
): Promise<CameraAsset> => {
  const bytes = await phoneFiles.read(uri);
  const picture = await createImageBitmap(bytes);
  // Read before `close`, which frees the picture and sets both to 0.
  const { width, height } = picture;
  picture.close();
  const base64 = includeBase64 ? await base64Of(bytes) : undefined;
  return { uri, fileName, type, width, height, fileSize, base64 };
};

const shoot = async (options: PhotoOptions & { cameraMask?: string }): Promise<CameraAnswer> => {
  const file = await openViewfinder(options);
  if (!file) return { didCancel: true };
  const { checkSolidColor, threshold = 0, includeBase64 } = options;
  const chromaticValue = await colourSpread(await phoneFiles.read(file.uri));
  // A spread of 0.04 is refused at a threshold of 0.1. At the default of 0 nothing is, as the
  // spread is never negative.
  if (checkSolidColor && chromaticValue < threshold) return { errorCode: 'solidColor' };
  return { assets: [{ ...(await photoOf(file, includeBase64)), chromaticValue }] };
};

export const camera: Camera = {
  launchCamera: async (options) => {
    if (options.mediaType === 'photo') return shoot(options);
    const file = await openViewfinder(options);
    if (!file) return { didCancel: true };
    const { uri, name: fileName, type, size: fileSize } = file;
    return { assets: [{ uri, fileName, type, fileSize, ...(await measureVideo(uri)) }] };
  },
  launchCustomCamera: shoot,
  launchImageLibrary: async ({ includeBase64, selectionLimit }) => {
    // The chooser is told only one or many, so the limit is applied below: of five files with a
    // limit of 3, the first three are kept.
    const chosen = await chooseFiles({ accept: 'image/*', multiple: selectionLimit > 1 });
    if (!chosen.length) return { didCancel: true };
    const assets: CameraAsset[] = [];
    // One after another, so that only one picture is unpacked in memory.
    for (const file of chosen.slice(0, selectionLimit)) assets.push(await photoOf(file, includeBase64));
    return { assets };
  },
};
