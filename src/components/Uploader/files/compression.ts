import { files } from '@/platform/files';
import { mediaCompressor } from '@/platform/mediaCompressor';
import { kitApp } from '@/ui/kitApp';
import type { PickedFile } from '../types';
import { isCompressSupportType } from './mediaTypes';
import { buildCachePath, buildUri, cacheSources, normalizePath } from './uploadCache';

type Compressor = (uri: string) => Promise<string>;

/** "IMG_20.jpg" becomes "IMG_20.mini.jpg". */
function getMiniFilename(name: string) {
  const pieces = name.split('.');
  return [...pieces.slice(0, -1), 'mini', pieces.at(-1)].join('.');
}

/** Where the smaller copy of these bytes stands or belongs. Cameras use the same names for other files. */
async function findPlace(name: string, digest: string) {
  const mini = getMiniFilename(name);
  const place = await buildCachePath(mini);
  const source = cacheSources.get(place);
  const isFree = source === undefined && !(await files.exists(place));
  return source === digest || isFree ? place : buildCachePath(`${digest.slice(0, 16)}.${mini}`);
}

async function compressorAction(uri: string, removeSource: boolean, run: Compressor) {
  const local = normalizePath(uri);
  if (!(await files.exists(local))) throw new Error(`文件不存在 ${uri}`);
  const { name } = await files.status(local);
  const digest = await files.hash(local);
  const target = await findPlace(name, digest);
  if (await files.exists(target)) return buildUri(target);
  const output = normalizePath(await run(uri));
  // A file that cannot be made smaller may come back itself.
  await (output === local ? files.copy : files.move)(output, target);
  cacheSources.set(target, digest);
  if (removeSource && files.isTemporary(local)) files.remove(local).catch(() => undefined);
  return buildUri(target);
}

let last: Promise<unknown> = Promise.resolve();

/** One after another: a cheap phone has no memory for two unpacked photos, and two files may want one name. */
const takeTurns = <Result>(work: () => Promise<Result>) => {
  const turn = last.then(work);
  last = turn.catch(() => undefined);
  return turn;
};

export const compressorImage = (uri: string, removeSource = false) =>
  takeTurns(() => compressorAction(uri, removeSource, mediaCompressor.compressImage));

export const compressorVideo = (uri: string, removeSource = false) =>
  takeTurns(() =>
    compressorAction(uri, removeSource, (source) =>
      mediaCompressor.compressVideo(
        source,
        kitApp() === 'main' ? { maxSize: 1280, progressDivider: 20 } : undefined,
      ),
    ),
  );

/** Makes a photo or video smaller; undefined when that fails. */
export const compress = (uri: string, type: string) =>
  (type.includes('video') ? compressorVideo : compressorImage)(uri, true).catch(() => undefined);

/** A file as the pickers and cameras give it. */
interface PickedMedia {
  path: string;
  mime: string;
  /** In bytes. */
  size?: number;
  chromaticValue?: number;
}

const megabyte = 1024 * 1024;
const largestVideo = 10 * megabyte;

const isTooLarge = ({ mime, size = 0 }: PickedMedia) =>
  kitApp() === 'vorta' || (mime.includes('video') && size > largestVideo);

/** Makes picked photos and videos ready to be sent; files of other types are left out. */
export async function compressImageOrVideo(picked: readonly PickedMedia[] = [], shouldCompress = false) {
  const ready: PickedFile[] = [];
  for (const file of picked) {
    const { path, mime, chromaticValue } = file;
    if (!isCompressSupportType(mime)) continue;
    const smaller = shouldCompress && isTooLarge(file) ? await compress(path, mime) : undefined;
    ready.push({
      name: path.split('/').at(-1) ?? '',
      // A video that this phone cannot make smaller is sent as it was taken, not lost.
      uri: smaller ?? path,
      type: mime,
      ...(kitApp() === 'main' && { chromaticValue }),
    });
  }
  return ready;
}
