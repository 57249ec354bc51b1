import { files } from '../files';
import type { Asset, File, MediaDatabase } from './types';

interface Store {
  getAllKeys(): string[];
  getString(key: string): string | undefined;
  set(key: string, text: string): void;
  remove(key: string): unknown;
}

const lastId = 'lastId';

/** On an iPhone. Each update of the app gives it another id and moves the files along. */
const appFolder = /^.*\/Application\/[^/]+/;

const inTodaysFolder = (path: string) =>
  path.replace(appFolder, (former) => appFolder.exec(files.cacheDirectory())?.[0] ?? former);

const readers: Partial<Record<string, (text: string) => unknown>> = {
  date: (text) => new Date(text),
  createdAt: (text) => new Date(text),
  path: inTodaysFolder,
};

/** Keeps each record under a key of its own, so that a capture writes a few bytes however many there are. */
export function createMediaDatabase(store: Store): MediaDatabase {
  const list = <Row extends { id: string }>(kind: string): Row[] =>
    store
      .getAllKeys()
      .filter((key) => key.startsWith(`${kind}:`))
      .map((key) => JSON.parse(store.getString(key) ?? '', (name, value) => readers[name]?.(value) ?? value))
      .sort((one: Row, other: Row) => Number(one.id) - Number(other.id));

  const add = (kind: string, row: object) => {
    // Never the id of a deleted record, which a screen may still show.
    const id = String(Number(store.getString(lastId) ?? 0) + 1);
    store.set(lastId, id);
    store.set(`${kind}:${id}`, JSON.stringify({ ...row, id }));
    return id;
  };

  return {
    files: () => list<File>('file'),
    assets: () => list<Asset>('asset'),
    addFile: (file) => add('file', file),
    addAsset: (asset) => add('asset', asset),
    deleteAsset: (id) => {
      const key = `asset:${id}`;
      const isKnown = store.getString(key) !== undefined;
      store.remove(key);
      return isKnown;
    },
  };
}
