import { objectStorage } from '@/platform/objectStorage';
import { settings } from '@/platform/settings';
import type { StsToken } from '../stores/useOssToken';

/** The security token that the phone's one uploader holds. */
let held: string | undefined;

/** Gives the uploader its credentials, which it keeps until others come. */
export const initStorage = ({ securityToken = '', accessKeyId, accessKeySecret, expiration }: StsToken) => {
  held = securityToken;
  objectStorage.initSDK(securityToken, accessKeyId, accessKeySecret, settings.OBJECT_STORAGE_URL, expiration);
};

/**
 * Stores a file under the credentials that its key was made for. Nothing may come between giving them to the
 * uploader and the upload's start: others use the same uploader.
 */
export const storeObject = (token: StsToken, key: string, uri: string, contentType: string) => {
  if (held !== token.securityToken) initStorage(token);
  return objectStorage.asyncUploadFile(token.bucket, key, uri, contentType);
};
