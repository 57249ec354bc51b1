import { host as phoneFiles } from '../files/index.web';
import type { ObjectStorage } from './types';

let endpoint = '';
let credentials: Record<string, string> = {};

export const objectStorage: ObjectStorage = {
  initSDK: (securityToken, accessKeyId, accessKeySecret, address) => {
    endpoint = address;
    credentials = {
      'Security-Token': securityToken,
      'Access-Key-Id': accessKeyId,
      'Access-Key-Secret': accessKeySecret,
    };
  },
  asyncUploadFile: async (bucket, key, uri, contentType) => {
    const address = `${endpoint}${bucket}/${key.split('/').map(encodeURIComponent).join('/')}`;
    const headers = { ...credentials, 'Content-Type': contentType };
    // Some callers put the scheme of files before every address.
    const body = await phoneFiles.read(uri.replace(/^file:\/\/(?=\w+:)/, ''));
    const answer = await fetch(address, { method: 'PUT', headers, body });
    const text = await answer.text();
    // The storage says nothing of a file that it has taken: a page comes from a Wi-Fi that asks for a login.
    if (!answer.ok || text) throw new Error(text || `${answer.status}`);
  },
};
