import { timeout } from 'es-toolkit';
import { files } from '@/platform/files';
import { objectStorage } from '@/platform/objectStorage';
import { settings } from '@/platform/settings';
import { inLogin } from '../loginEnd';
import type { StsToken } from '../stores/useOssToken';

/** The security token that the phone's one uploader holds. */
let held: string | undefined;

/** Gives the uploader its credentials, which it keeps until others come. */
export const initStorage = ({ securityToken = '', accessKeyId, accessKeySecret, expiration }: StsToken) => {
  objectStorage.initSDK(securityToken, accessKeyId, accessKeySecret, settings.OBJECT_STORAGE_URL, expiration);
  held = securityToken;
};

/** What a slow line still carries, in bytes a millisecond. */
const slowest = 50;

/**
 * Ends what would never end by itself on a phone that has changed its network: after two minutes, or as long as a large
 * file takes on a slow line.
 */
const giveUpInTime = async (uri: string) => {
  const { size } = await files.status(files.pathOf(uri)).catch(() => ({ size: 0 }));
  await timeout(Math.max(120_000, size / slowest));
};

/**
 * Stores a file under the credentials that its key was made for. Nothing may come between giving them to the
 * uploader and the upload's start: others use the same uploader.
 */
export const storeObject = async (token: StsToken, key: string, uri: string, contentType: string) => {
  if (held !== token.securityToken) initStorage(token);
  const upload = objectStorage.asyncUploadFile(token.bucket, key, uri, contentType);
  await inLogin(Promise.race([upload, giveUpInTime(uri)]));
};
