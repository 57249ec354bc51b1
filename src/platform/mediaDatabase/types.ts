/** The folder of a shop whose cameras the user has captured. */
export interface File {
  id: string;
  /** Where on the phone it lies. */
  path: string;
  /** The shop's id, one blank and the shop's name. */
  name: string;
  /** Of its first capture. */
  date: Date;
}

/** A screenshot or a recording. */
export interface Asset {
  id: string;
  /** The file on the phone. */
  path: string;
  type: 'picture' | 'video';
  parentName: string;
  createdAt: Date;
}

/** Lists what was captured on this phone, in the order of writing. It outlives restarts and logins. */
export interface MediaDatabase {
  files(): File[];
  assets(): Asset[];
  /** Both answer with the new record's id. */
  addFile(file: Omit<File, 'id'>): string;
  addAsset(asset: Omit<Asset, 'id'>): string;
  /** Tells whether there was such a record. */
  deleteAsset(id: string): boolean;
}
