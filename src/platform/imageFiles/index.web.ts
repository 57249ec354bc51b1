import { fitInside } from './fitInside';
import type { ImageFiles } from './types';

export { fitInside };

async function load(uri: string) {
  const image = new Image();
  image.src = uri;
  await image.decode();
  return image;
}

export const imageFiles: ImageFiles = {
  readSize: async (uri) => {
    const { naturalWidth, naturalHeight } = await load(uri);
    return { width: naturalWidth, height: naturalHeight };
  },
  copy: async (uri, { box, format, quality }) => {
    const image = await load(uri);
    const original = { width: image.naturalWidth, height: image.naturalHeight };
    const isLarger = original.width > box.width || original.height > box.height;
    const canvas = Object.assign(
      document.createElement('canvas'),
      isLarger ? fitInside(original, box) : original,
    );
    canvas.getContext('2d')?.drawImage(image, 0, 0, canvas.width, canvas.height);
    return new Promise((resolve, reject) =>
      canvas.toBlob(
        (blob) =>
          blob ? resolve(URL.createObjectURL(blob)) : reject(new Error('The picture cannot be written')),
        `image/${format.toLowerCase()}`,
        quality / 100,
      ),
    );
  },
};
