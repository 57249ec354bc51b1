import { cropPicker } from '@/platform/cropPicker';
import type { CropPickerFile } from '@/platform/cropPicker/types';
import { documentPicker } from '@/platform/documentPicker';
import { phone } from '@/platform/phone';
import { kitApp } from '@/ui/kitApp';
import type { ComposedPickerOptions, CropMediaType, PickedFile, WatermarkCandidate } from '../types';
import { compressImageOrVideo } from './compression';
import { isImage } from './mediaTypes';
import { printWatermark } from './printWatermark';
import { getResolvedPath } from './uploadCache';

/** A document's name may be missing. */
export type PickResult = Omit<PickedFile, 'name'> & { name?: string };
export type PickFiles = (options: ComposedPickerOptions) => Promise<PickResult[]>;

const buttons = { cropperChooseText: '确认', cropperCancelText: '取消' };

/** Leaves out what the uploader has no room for. */
const fitting = <File>(chosen: File[], { maxCount, currentCount }: ComposedPickerOptions) =>
  chosen.slice(0, Math.max(0, maxCount - currentCount));

/** The address of the photo with its watermark, or of the photo itself where none is wanted. */
export function withWatermark(
  path: string,
  type: string,
  file: WatermarkCandidate & { width: number; height: number },
  { watermark, shouldPrintWatermark: rule }: ComposedPickerOptions,
  source: string,
  ...mediaType: [CropMediaType?]
) {
  const isWanted = () => (typeof rule === 'function' ? rule(file, source, ...mediaType) : rule);
  if (!isImage(type) || !isWanted() || !watermark.length) return path;
  return printWatermark(path, watermark, { width: file.width, height: file.height });
}

export const cameraSource = (mediaType: CropMediaType) =>
  mediaType === 'photo' ? 'cropCameraPhoto' : 'cropCameraVideo';

/** Photos and videos of the album. */
export const openCropPicker: PickFiles = async (options) => {
  const { multiple, allowCount, width, height, cropping, cropMediaType, compress, onStartCompress } = options;
  const chosen = await cropPicker.openPicker({
    multiple,
    maxFiles: allowCount,
    width,
    height,
    cropping,
    mediaType: cropMediaType,
    ...buttons,
    compressImageQuality: phone.os === 'android' ? 0.6 : 0.8,
  });
  const kept = fitting(chosen, options);
  if (kept.length) onStartCompress?.();
  const printed: CropPickerFile[] = [];
  for (const file of kept) {
    const path = await withWatermark(file.path, file.mime, file, options, 'cropPicker', cropMediaType);
    printed.push({ ...file, path });
  }
  return compressImageOrVideo(printed, compress);
};

/** A photo or video taken now. */
export const openCropCamera: PickFiles = async (options) => {
  const { width, height, cropping, cropMediaType, compress, onStartCompress } = options;
  const file = await cropPicker.openCamera({
    width,
    height,
    cropping,
    mediaType: cropMediaType,
    ...buttons,
    ...(kitApp() === 'main' && { compressVideoPreset: 'HighestQuality' }),
  });
  onStartCompress?.();
  const path = await withWatermark(file.path, file.mime, file, options, cameraSource(cropMediaType));
  return compressImageOrVideo([{ ...file, path }], compress);
};

/** Files of any type. */
export const openDocumentPicker: PickFiles = async (options) => {
  const chosen = await documentPicker.pick({ multiple: options.multiple ?? false });
  // Android takes the right to read them back when the app goes away.
  const copies = phone.os === 'android' ? await Promise.all(chosen.map(getResolvedPath)) : chosen;
  return fitting(copies, options);
};

/** The ways to choose files, by picker type. The main app adds its own camera. */
export const composedPicker: Partial<Record<string, PickFiles>> = {
  cropPicker: openCropPicker,
  cropCameraPhoto: openCropCamera,
  cropCameraVideo: openCropCamera,
  documentPicker: openDocumentPicker,
};
