/*
 * Keeps uploaded objects in memory and lets them in only with temporary credentials. Issued
 * credentials are held by their security token together with the account, so an upload is checked
 * against the stored record for bucket, prefix and expiry. Objects lie in a second map by bucket
 * and key, and last as long as the process.
 */
import { randomUUID } from 'node:crypto';
import { Refusal } from './service';

interface Credentials {
  securityToken: string;
  accessKeyId: string;
  accessKeySecret: string;
  expiration: string;
  bucket: string;
  prefix: string;
}

interface StoredObject {
  contentType: string;
  bytes: ArrayBuffer;
}

const bucket = 'local';
const hour = 3600_000;

const issued = new Map<string, Credentials & { account: string }>();
const objects = new Map<string, StoredObject>();

/** Credentials with which a user stores files under the prefix for an hour. */
export const issueCredentials = (account: string, prefix: string): Credentials => {
  const credentials = {
    securityToken: randomUUID(),
    accessKeyId: 'local',
    accessKeySecret: randomUUID(),
    expiration: new Date(Date.now() + hour).toISOString(),
    bucket,
    prefix,
  };
  // The map gets its own copy, so a later expiry changes what putObject checks but not the object
  // that the caller was handed.
  issued.set(credentials.securityToken, { ...credentials, account });
  return credentials;
};

export const expireCredentials = (account: string) => {
  for (const credentials of issued.values()) {
    // The epoch has long passed, so putObject refuses the token as expired, while the record stays
    // in the map.
    if (credentials.account === account) credentials.expiration = new Date(0).toISOString();
  }
};

export interface Place {
  bucket: string;
  key: string;
}

const addressOf = ({ bucket, key }: Place) => `${bucket}/${key}`;

/** Stores an object, when the credentials are valid ones for its place. */
export const putObject = (
  place: Place,
  object: StoredObject,
  shown: Pick<Partial<Credentials>, 'securityToken' | 'accessKeyId' | 'accessKeySecret'>,
) => {
  const credentials = issued.get(shown.securityToken ?? '');
  if (
    !credentials ||
    shown.accessKeyId !== credentials.accessKeyId ||
    shown.accessKeySecret !== credentials.accessKeySecret
  ) {
    throw new Refusal('上传凭证无效', 403);
  }
  if (Date.parse(credentials.expiration) <= Date.now()) throw new Refusal('上传凭证已过期', 403);
  if (place.bucket !== credentials.bucket || !place.key.startsWith(credentials.prefix)) {
    throw new Refusal('上传凭证不适用于该路径', 403);
  }
  objects.set(addressOf(place), object);
};

export const findObject = (place: Place) => objects.get(addressOf(place));
