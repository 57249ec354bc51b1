import type { ObjectStorage } from './types';

let endpoint = '';
let credentials: Record<string, string> = {};

/** Some callers put the scheme of files before every address. */
const readFile = async (uri: string) => (await fetch(uri.replace(/^file:\/\/(?=\w+:)/, ''))).blob();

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
    const answer = await fetch(address, { method: 'PUT', headers, body: await readFile(uri) });
    if (!answer.ok) throw new Error((await answer.text()) || `${answer.status}`);
  },
};
