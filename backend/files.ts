import { randomUUID } from 'node:crypto';
import type { Context } from 'hono';
import { originOf, Refusal } from './service';
import { findObject, type Place } from './storage';

/** What the app tells of a file that it has stored. */
export interface FileNote extends Place {
  originName?: string;
  contentType?: string;
}

export interface RegisteredFile extends Required<FileNote> {
  id: string;
  /** What stands on the picture. */
  watermark: string[];
}

const files = new Map<string, RegisteredFile>();

/** Registers a stored object; one that is not there is refused. */
export const registerFile = (
  { key, bucket, originName, contentType }: FileNote,
  watermark: string[] = [],
) => {
  const object = findObject({ key, bucket });
  if (!object) throw new Refusal('文件不存在，请重新上传');
  const file = {
    id: randomUUID(),
    key,
    bucket,
    originName: originName ?? key,
    contentType: contentType ?? object.contentType,
    watermark,
  };
  files.set(file.id, file);
  return file;
};

export const findFile = (id: string) => files.get(id);

/** The record of a file as the app receives it; `origin` is the server that the app asked. */
export const recordOf = ({ id, originName, contentType }: RegisteredFile, origin: string) => {
  const extension = contentType.split('/').at(-1);
  const url = `${origin}/files/${id}/file.${extension}`;
  const snapshotUrl = contentType.startsWith('video/') ? `${origin}/files/${id}/still.svg` : url;
  return { id, name: originName, url, snapshotUrl, contentType };
};

/** A file by its id, or by its path on this server. */
export const fileOf = (c: Context, id: string) => {
  if (id.startsWith('/')) {
    const url = originOf(c) + id;
    return {
      id,
      name: '照片',
      url,
      snapshotUrl: url,
      contentType: 'image/svg+xml',
      type: 'IMG',
      fileType: 'IMG',
    };
  }
  const file = findFile(id);
  if (!file) throw new Refusal('照片不存在，请重新拍摄');
  const type = file.contentType.startsWith('image/') ? 'IMG' : 'VIDEO';
  return { ...recordOf(file, originOf(c)), type, fileType: type };
};

export const filesOf = (c: Context, ids: string[] = []) => ids.map((id) => fileOf(c, id));
