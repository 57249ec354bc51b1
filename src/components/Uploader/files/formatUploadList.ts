import { kitApp } from '@/ui/kitApp';
import type { UploadItem, UploadOrigin } from '../types';
import { getFileExt } from './mediaTypes';
import { getDocumentPlaceholderIconByMimeType } from './placeholders';

let count = 0;

/** A key that no other file of this run has. */
export const getFileKey = () => {
  count += 1;
  return `_upload_v2-${Date.now()}-${count}`;
};

/** Stored files may come without an address, or with one that is no URL. */
const extensionOf = (url = '') => {
  try {
    return getFileExt(url)?.toLowerCase();
  } catch {
    return undefined;
  }
};

const placeholderFor = (origin: UploadOrigin) =>
  getDocumentPlaceholderIconByMimeType(extensionOf(origin.fileUrl));

/** Turns stored files into entries of an uploader's list. */
export const formatUploadList = (origins: readonly UploadOrigin[]): UploadItem[] =>
  origins.map((origin) => {
    const { fileUrl, snapshotUrl, previewPath, type, tag } = origin;
    const common = { key: getFileKey(), name: origin.filename, status: 'done', origin } as const;
    if (kitApp() === 'vorta') {
      return { ...common, filepath: placeholderFor(origin) ?? fileUrl, previewPath: fileUrl, type: '' };
    }
    const placeholder = () => (type ? getDocumentPlaceholderIconByMimeType(type) : placeholderFor(origin));
    return {
      ...common,
      filepath: snapshotUrl || fileUrl || placeholder(),
      previewPath: previewPath || fileUrl,
      type,
      tag,
    };
  });
