import { files } from '@/platform/files';

/** The tests look for a part of the MIME type, in lower case as the pickers write it. */
export const isImage = (type: string) => type.includes('image/');
export const isMp4 = (type: string) => type.includes('video/mp4');
export const isCompressSupportType = (type: string) => isImage(type) || isMp4(type);

/** For what the services tell of a stored file, which may be in any case or missing. */
export const isVideo = ({ contentType }: { contentType?: string | null }) =>
  !!contentType?.toLowerCase().startsWith('video');

const extension = /\.[^.]*$/;

/** The dotted extension of an address, query and fragment aside. Throws for what is no absolute URL. */
export const getFileExt = (url: string) => extension.exec(new URL(url).pathname)?.[0];

/** The path of an address or of a plain file, for telling its kind. */
export const pathOfAddress = (address = '') => files.pathOf(address).replace(/[?#].*$/s, '');

/** The address of a smaller picture, as the object storage makes one. */
export const getThumbnailImageUrl = (url = '', width = 80, height = 80) =>
  !url || url.includes('.mp4') ? url : `${url}?x-image-process=image/resize,m_fill,h_${height},w_${width}`;
