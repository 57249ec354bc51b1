import { fitInside, imageFiles } from '@/platform/imageFiles';

/** The size at which a picture fits into a box; rejects when the picture cannot be read. */
export const resizeImage = async (uri: string, maxWidth: number, maxHeight: number) =>
  fitInside(await imageFiles.readSize(uri), { width: maxWidth, height: maxHeight });
