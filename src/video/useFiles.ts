import { groupBy } from 'es-toolkit';
import { HikVision } from '@/platform/cameraSdk';
import type { EZVideoType } from '@/platform/cameraSdk/types';
import { files } from '@/platform/files';
import { mediaDatabase } from '@/platform/mediaDatabase';
import type { Asset } from '@/platform/mediaDatabase/types';

/** A shop's captures of one day. */
export interface AssetDayGroup {
  /** The day in UTC, "YYYY-MM-DD". */
  time: string;
  images: Asset[];
}

export interface CapturedShop {
  id: string;
  name?: string;
}

interface Capture {
  /** `filepath` is the name of the file with a slash before it. */
  item: { filepath: string; type: Asset['type'] };
  shop: CapturedShop;
  /** The stream that is captured. */
  type: EZVideoType;
  /** A recording runs from now on. */
  onBegun?: () => void;
  /** A recording that had begun could not be written after all. */
  onRefused?: () => void;
}

const mainFolder = '22222';

/** Under which the library keeps a shop's captures. */
export const folderNameOf = ({ id, name = '' }: CapturedShop) => `${id} ${name}`;

const getFile = (name: string) => mediaDatabase.files().find((file) => file.name === name);

const getFileByPath = (path: string) => mediaDatabase.files().filter((file) => file.path === path);

const getAsset = (id: string) => mediaDatabase.assets().find((asset) => asset.id === id) ?? null;

/** Has the shop listed among the folders. */
const createMainDirectory = async (shop: CapturedShop) => {
  try {
    const path = await HikVision.createdFolder(mainFolder);
    const name = folderNameOf(shop);
    if (!getFile(name)) mediaDatabase.addFile({ path, name, date: new Date() });
  } catch (error) {
    console.log('创建图库失败', error);
  }
};

/** Takes a picture, or begins a recording, into the shop's folder. Tells whether that worked. */
const createFile = async ({ item, shop, type, onBegun, onRefused }: Capture) => {
  try {
    const path = `${await HikVision.createdFolder(String(shop.id))}${item.filepath}`;
    const isPicture = item.type === 'picture';
    if (isPicture) await HikVision.capturePicture(type, path);
    const recording = isPicture ? undefined : HikVision.startLocalRecordWithPath(type, path);
    const id = mediaDatabase.addAsset({
      path,
      type: item.type,
      parentName: folderNameOf(shop),
      createdAt: new Date(),
    });
    recording?.then(onBegun, (error) => {
      console.log('录像失败', error);
      mediaDatabase.deleteAsset(id);
      onRefused?.();
    });
    return true;
  } catch (error) {
    console.log('保存文件失败', error);
    return false;
  }
};

/** The folders whose name contains the text; without one, all. */
const getFolders = async (search = '') => mediaDatabase.files().filter(({ name }) => name.includes(search));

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

export const mediaLibrary = {
  createMainDirectory,
  createFile,
  getFolders,
  getAssets,
  getAsset,
  getFile,
  getFileByPath,
  deleteFile,
};

/** The screenshots and recordings that are kept on this phone. */
export const useFiles = () => mediaLibrary;
