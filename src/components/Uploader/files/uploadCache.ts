import type { PickedDocument } from '@/platform/documentPicker/types';
import { files } from '@/platform/files';
import { errorText } from '@/ui/errorText';
import { getFileKey } from './formatUploadList';

/** Holds smaller copies, copies of documents, and parts of files on their way. */
export const UPLOAD_CACHE_DIR = `${files.cacheDirectory()}/upload`;

/** The "file://" address of a path. */
export const buildUri = (path: string) => (path.startsWith('file://') ? path : files.addressOf(path));

/** The plain path of a "file://" address or of a path; the address of another app's file as it is. */
export function normalizePath(uri = '') {
  const path = files.pathOf(uri);
  if (path.startsWith('content:')) return path;
  try {
    return decodeURIComponent(path);
  } catch {
    // A name with a "%" of its own was never encoded.
    return path;
  }
}

let directory: Promise<void> | undefined;

async function makeDirectory() {
  if (await files.exists(UPLOAD_CACHE_DIR)) return;
  try {
    await files.makeDirectory(UPLOAD_CACHE_DIR);
  } catch (error) {
    if (!(await files.exists(UPLOAD_CACHE_DIR))) throw error;
  }
}

/**
 * The path for a name in the upload cache, whose directory then exists. The phone would read the address of a file only up
 * to some signs.
 */
export async function buildCachePath(name: string) {
  directory ??= makeDirectory().catch((error) => {
    directory = undefined;
    throw error;
  });
  await directory;
  return `${UPLOAD_CACHE_DIR}/${name.replace(/[#?%]/g, '_')}`;
}

/** What the files in the cache were made from in this run, by path. */
export const cacheSources = new Map<string, string>();

const numbered = (name: string, number: number) =>
  number === 1 ? name : name.replace(/(\.[^.]*)?$/, `-${number}$1`);

/** A path in the cache by the wished name, or by a similar one where that holds something made from another source. */
export async function claimCachePath(name: string, source: string) {
  for (let number = 1; ; number += 1) {
    const path = await buildCachePath(numbered(name, number));
    if ((cacheSources.get(path) ?? source) === source) {
      cacheSources.set(path, source);
      return path;
    }
  }
}

/** Another app gives the name, which must not lead out of the cache. */
const safeName = (name = '') => {
  const last = normalizePath(name).split(/[/\\]/).at(-1) ?? '';
  return ['', '.', '..'].includes(last) ? getFileKey() : last;
};

/** Copies a picked document into the cache: the address that Android gives for it is soon of no use. */
export async function getResolvedPath({ uri, name, type }: PickedDocument) {
  const path = await claimCachePath(safeName(name), uri);
  await files.copy(normalizePath(uri), path);
  return { uri: buildUri(path), name, type };
}

/** The state of the upload cache; rejects when it was never used. */
export async function cacheDirStat() {
  const status = await files.status(UPLOAD_CACHE_DIR);
  const held = await files.list(UPLOAD_CACHE_DIR);
  return { ...status, fileCount: held.length, size: held.reduce((sum, { size }) => sum + size, 0) };
}

/** Empties the upload cache and tells what that freed. */
export async function clearCache() {
  const nothing = { status: 'undo', fileCount: 0, fileSize: 0 };
  try {
    if (!(await files.exists(UPLOAD_CACHE_DIR))) {
      return { ...nothing, message: `cache dir ${UPLOAD_CACHE_DIR} not exist` };
    }
    const { fileCount, size: fileSize } = await cacheDirStat();
    if (!fileCount) return { ...nothing, message: `no cache file exist at dir ${UPLOAD_CACHE_DIR}` };
    const held = await files.list(UPLOAD_CACHE_DIR);
    await Promise.all(held.map(({ name }) => files.remove(`${UPLOAD_CACHE_DIR}/${name}`)));
    return { status: 'done', fileCount, fileSize, message: '' };
  } catch (error) {
    return { ...nothing, status: 'error', message: errorText(error) };
  }
}
