import BlobUtil from 'react-native-blob-util';
import { phone } from '../phone';
import type { Files } from './types';

const { fs } = BlobUtil;

/** iOS tells one place in two ways. */
const withoutAlias = (path: string) => path.replace(/^\/private(?=\/var\/)/, '');

/**
 * On iOS a cache at "/var/x/Library/Caches" also yields "/var/x/tmp".
 */
const temporaryDirectories = () => {
  const cache = withoutAlias(fs.dirs.CacheDir);
  return phone.os === 'ios' ? [cache, cache.replace(/\/Library\/Caches$/, '/tmp')] : [cache];
};

/** Around "files/" and "cache/"; empty while the storage is not there. */
const externalDirectory = () => (phone.os === 'android' ? fs.dirs.SDCardDir.replace(/files$/, '') : '');

const remove = async (file: string) => {
  // Asking first lets the removal of an absent file pass quietly, which the methods that clear a
  // target rely on.
  if (await fs.exists(file)) await fs.unlink(file);
};

export const files: Files = {
  cacheDirectory: () => fs.dirs.CacheDir,
  // The added slash keeps "/x/cache2/a" from counting as inside "/x/cache".
  isTemporary: (file) =>
    temporaryDirectories().some((directory) => withoutAlias(file).startsWith(`${directory}/`)),
  // Without the first test an empty directory would match every path.
  isExternal: (file) => externalDirectory() !== '' && file.startsWith(externalDirectory()),
  addressOf: (file) => `file://${file}`,
  pathOf: (address) => address.replace(/^file:\/\//, ''),
  exists: (file) => fs.exists(file),
  makeDirectory: (directory) => fs.mkdir(directory),
  status: async (file) => {
    const { filename, size } = await fs.stat(file);
    return { name: filename, size: Number(size) };
  },
  list: async (directory) =>
    (await fs.lstat(directory)).map(({ filename, size }) => ({ name: filename, size: Number(size) })),
  write: async (file, base64) => {
    await fs.writeFile(file, base64, 'base64');
  },
  hash: (file) => fs.hash(file, 'sha256'),
  copy: async (file, target) => {
    await remove(target);
    await fs.cp(file, target);
  },
  copyRange: async (file, target, start, end) => {
    await remove(target);
    await fs.slice(file, target, start, end);
  },
  move: async (file, target) => {
    await remove(target);
    await fs.mv(file, target);
  },
  remove,
  append: async (form, field, file) => {
    // The phone's form takes a file's record where a browser takes its bytes.
    form.append(field, file as unknown as Blob);
  },
};
