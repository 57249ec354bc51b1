import { groupBy } from 'es-toolkit';
import { files } from '@/platform/files';
import { mediaDatabase } from '@/platform/mediaDatabase';
import type { Asset } from '@/platform/mediaDatabase/types';

/** A shop's captures of one day. */
export interface AssetDayGroup {
  /** The day in UTC, "YYYY-MM-DD". */
  time: string;
  images: Asset[];
}

/** The folders whose name contains the text; an empty text finds all. */
const getFolders = async (search: string) =>
  mediaDatabase.files().filter(({ name }) => name.includes(search));

const getAssets = (folderName: string) => {
  const assets = mediaDatabase.assets().filter(({ parentName }) => parentName === folderName);
  const days = groupBy(assets, ({ createdAt }) => createdAt.toISOString().slice(0, 10));
  return Object.entries(days).map(([time, images]): AssetDayGroup => ({ time, images }));
};

/** Calls `done` once both the file and its record are gone. */
const deleteFile = async ({ id, path }: Asset, done?: () => void) => {
  try {
    await files.remove(path);
    if (mediaDatabase.deleteAsset(id)) done?.();
  } catch (error) {
    console.log('删除文件失败', error);
  }
};

const operations = { getFolders, getAssets, deleteFile };

/** The screenshots and recordings that are kept on this phone. */
export const useFiles = () => operations;
