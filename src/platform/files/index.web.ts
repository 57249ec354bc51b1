import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import type { Files } from './types';

interface Entry {
  bytes: Blob;
  /** The browser shows and sends a file by this address. */
  address: string;
}

/** The files of the phone that the page plays, by path. */
const entries = new Map<string, Entry>();
const directories = new Set<string>();

const pathOf = (file: string) => {
  if (!file.startsWith('blob:')) return file.replace(/^file:\/\//, '');
  return [...entries].find(([, { address }]) => address === file)?.[0] ?? file;
};

const nameOf = (path: string) => path.split('/').at(-1) ?? '';

async function read(file: string) {
  const entry = entries.get(pathOf(file));
  if (entry) return entry.bytes;
  // Made by others in the page, such as a picture drawn there.
  if (/^(blob|data):/.test(file)) return (await fetch(file)).blob();
  throw new Error(`No such file '${file}'`);
}

const drop = (path: string) => {
  const entry = entries.get(path);
  if (entry?.address.startsWith('blob:')) URL.revokeObjectURL(entry.address);
  entries.delete(path);
};

const write = (path: string, bytes: Blob) => {
  drop(path);
  // Unit tests run without a page that could show the file.
  const address = 'document' in globalThis ? URL.createObjectURL(bytes) : `file://${path}`;
  entries.set(path, { bytes, address });
  return address;
};

/** Little enough to neither hold a whole video nor stop the page for long. */
const piece = 256 * 1024;

let lastFolder = 0;

/** What the page and the tests do to the phone's files. */
export const host = {
  /**
   * Puts a file where the phone's camera and pickers leave theirs, and returns its address. Like theirs, its path
   * holds nothing that could be taken for an escape.
   */
  add: (bytes: Blob, name: string) => {
    lastFolder += 1;
    return write(`/tmp/${lastFolder}/${name.replaceAll('%', '')}`, bytes);
  },
  write,
  read,
  clear: () => {
    for (const path of [...entries.keys()]) drop(path);
    directories.clear();
  },
};

export const files: Files = {
  cacheDirectory: () => '/cache',
  isTemporary: (file) => /^\/(cache|tmp)\//.test(pathOf(file)),
  isExternal: (file) => pathOf(file).startsWith('/sdcard/'),
  addressOf: (file) => {
    if (/^(blob|data):/.test(file)) return file;
    return entries.get(file)?.address ?? `file://${file}`;
  },
  pathOf,
  exists: async (file) => directories.has(file) || read(file).then(Boolean, () => false),
  makeDirectory: async (directory) => {
    directories.add(directory);
  },
  status: async (file) => ({
    name: nameOf(pathOf(file)),
    size: directories.has(file) ? 0 : (await read(file)).size,
  }),
  list: async (directory) =>
    [...entries]
      .filter(([path]) => path.startsWith(`${directory}/`))
      .map(([path, { bytes }]) => ({ name: nameOf(path), size: bytes.size })),
  write: async (file, base64) => {
    write(file, new Blob([Uint8Array.from(atob(base64), (character) => character.charCodeAt(0))]));
  },
  hash: async (file) => {
    const bytes = await read(file);
    const digest = sha256.create();
    for (let start = 0; start < bytes.size; start += piece) {
      digest.update(new Uint8Array(await bytes.slice(start, start + piece).arrayBuffer()));
    }
    return bytesToHex(digest.digest());
  },
  copy: async (file, target) => {
    write(target, await read(file));
  },
  copyRange: async (file, target, start, end) => {
    const bytes = await read(file);
    write(target, bytes.slice(start, end, bytes.type));
  },
  move: async (file, target) => {
    write(target, await read(file));
    drop(pathOf(file));
  },
  remove: async (file) => drop(pathOf(file)),
  append: async (form, field, { uri, name }) => form.append(field, await read(uri), name),
};
