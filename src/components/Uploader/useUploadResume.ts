import { files } from '@/platform/files';
import { useLatest } from '@/ui/hooks/useLatest';
import { kitApp } from '@/ui/kitApp';
import type { PickResult } from './files/composedPicker';
import { getFileKey } from './files/formatUploadList';
import { getDocumentPlaceholderIconByMimeType } from './files/placeholders';
import { buildUri, claimCachePath, normalizePath } from './files/uploadCache';
import type { UploadItem, UploadOrigin } from './types';

export interface FileToSend {
  uri: string;
  name: string;
  type: string;
  chromaticValue?: number;
}

export interface UploadRequest {
  /** A form whose one part is the file. */
  data: FormData;
  file: FileToSend;
  /** Whether the file goes on from what the server holds. */
  resume: boolean;
}

/** Stores one file and answers what is known of it; a rejection marks the file as failed. */
// biome-ignore lint/suspicious/noConfusingVoidType: an action may learn of the stored file by another road.
export type UploadAction = (request: UploadRequest) => Promise<UploadOrigin | undefined | null | void>;

interface UploadProgress {
  /** How many bytes of the file the server holds. */
  size: number;
  fileUrl: string;
  snapshotUrl?: string;
}

export type ProgressAction = (file: string) => Promise<UploadProgress>;

const nothingHeld: UploadProgress = { size: 0, fileUrl: '' };

/** What the server lacks of a file, as a file of its own. */
async function cutRest(local: string, name: string, hash: string, offset: number, size: number) {
  const rest = await claimCachePath(`_${offset}_${name}`, hash);
  await files.copyRange(local, rest, offset, size);
  return buildUri(rest);
}

/** Identifies files and sends them, where that is allowed only what the server lacks of them. */
export function useUploadResume(
  uploadAction?: UploadAction,
  progressAction?: ProgressAction,
  allowResume: boolean | number = false,
) {
  const latest = useLatest({ uploadAction, progressAction, allowResume });

  const getFileBeforeUpload = async ({
    uri = '',
    type,
    chromaticValue,
  }: Partial<PickResult>): Promise<UploadItem> => {
    const local = normalizePath(uri);
    const { size, name } = await files.status(local);
    const { allowResume: allowed, progressAction: ask } = latest.current;
    const resume = typeof allowed === 'number' ? size > allowed : allowed;
    const hash = await files.hash(local);
    const extension = /\.[^.]*$/.exec(name)?.[0] ?? '';
    const held = (await ask?.(hash + extension).catch(() => undefined)) ?? nothingHeld;
    const isMain = kitApp() === 'main';
    const item = {
      key: getFileKey(),
      uri,
      filepath: uri,
      type,
      ...(isMain && { chromaticValue }),
      size,
      resume,
      name,
      hash,
      offset: held.size,
    };
    // An empty file is never held: nobody has told the server of it.
    if (size > 0 && size === held.size) {
      const { fileUrl, snapshotUrl } = held;
      const origin = { fileId: hash, fileUploadTime: null, filename: name, fileUrl };
      return { ...item, status: 'done', origin: isMain ? { ...origin, snapshotUrl } : origin };
    }
    const isPart = resume && held.size > 0;
    const sliceUri = isPart ? await cutRest(local, name, hash, held.size, size) : uri;
    return { ...item, sliceUri, status: 'loading' };
  };

  const uploadFile = async (item: UploadItem, sendLater = false): Promise<UploadItem> => {
    if (item.status === 'done') return item;
    const { sliceUri = '', name = '', type = '', chromaticValue, hash, size, offset, resume = false } = item;
    const shown: UploadItem = {
      ...item,
      previewPath: item.filepath,
      filepath: getDocumentPlaceholderIconByMimeType(type) ?? item.filepath,
    };
    if (sendLater) return shown;
    const isMain = kitApp() === 'main';
    try {
      const { uploadAction: send } = latest.current;
      if (!send) throw new Error('No upload action');
      const file: FileToSend = { uri: sliceUri, name, type, ...(isMain && { chromaticValue }) };
      const data = new FormData();
      await files.append(data, [hash, size, offset].join('.'), file);
      const origin = (await send({ data, file, resume })) ?? undefined;
      const filepath = (isMain && origin?.snapshotUrl) || shown.filepath;
      return { ...shown, filepath, status: 'done', origin };
    } catch {
      return { ...shown, status: 'error' };
    }
  };

  return { getFileBeforeUpload, uploadFile };
}
