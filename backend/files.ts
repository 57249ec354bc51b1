import { randomUUID } from 'node:crypto';
import { Refusal } from './service';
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
