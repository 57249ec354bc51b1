const cookie = /RNWebview=([^;]*)/.exec(document.cookie)?.[1];

/** Who is logged in to the app, as its cookie tells pages; none without a login. */
export const login = cookie ? JSON.parse(cookie) : undefined;

/** Asks a service as this user; posts when there is a body. */
export const ask = async (path, body) => {
  const answer = await fetch(path, {
    method: body ? 'POST' : 'GET',
    headers: { 'User-Token': login?.BRK_VRANE_H5_TOKEN_V1 ?? '' },
    body: body && JSON.stringify(body),
  });
  return answer.json();
};

const hex = (bytes) => Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');

/** Seals the parameters of a shop visit as the app opens them: AES-GCM under the login's token, in hex. */
export const seal = async (value) => {
  const encoder = new TextEncoder();
  const secret = await crypto.subtle.digest('SHA-256', encoder.encode(login.BRK_VRANE_H5_TOKEN_V1));
  const key = await crypto.subtle.importKey('raw', secret, 'AES-GCM', false, ['encrypt']);
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const text = encoder.encode(JSON.stringify(value));
  const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, text);
  return hex(iv) + hex(new Uint8Array(sealed));
};
