/*
 * Takes one photo, has it watermarked and hands it to the compression step, which returns the list
 * for the uploader. The mask leads to the custom camera only when the crop type is "photo". An
 * answer without a picture gives an empty list.
 */
import { ImagePickerModule } from '@/shell/media/ImagePickerModule';
import { cameraSource, type PickFiles, withWatermark } from './composedPicker';
import { compressImageOrVideo } from './compression';

const camera = new ImagePickerModule();

/** A photo of the main app's own camera, which may refuse shots of one flat colour. */
export const openCamera: PickFiles = async (options) => {
  const { checkSolidColor, cameraMask, cropMediaType, compress, onStartCompress } = options;
  const request = { checkSolidColor, noBase64: true, cameraType: 'back' } as const;
  const answer =
    cameraMask && cropMediaType === 'photo'
      ? await camera.openCustomCamera({ ...request, cameraMask })
      : await camera.openCamera(request);
  const asset = answer?.data?.image.data[0];
  if (!asset) return [];
  // Called once a photo exists and before the watermark is drawn, even when compression is not
  // asked for.
  onStartCompress?.();
  const path = await withWatermark(asset.uri, asset.type, asset, options, cameraSource(cropMediaType));
  return compressImageOrVideo(
    [{ path, mime: asset.type, size: asset.fileSize, chromaticValue: asset.chromaticValue }],
    compress,
  );
};
