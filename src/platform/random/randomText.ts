const byteValues = 256;

/** A text of `length` characters drawn evenly from `alphabet` (at most 256) by the secure random source. */
export const randomText = (length: number, alphabet = 'abcdefghijklmnopqrstuvwxyz0123456789') => {
  const even = byteValues - (byteValues % alphabet.length);
  let text = '';
  while (text.length < length) {
    for (const byte of crypto.getRandomValues(new Uint8Array(length - text.length))) {
      if (byte < even) text += alphabet[byte % alphabet.length];
    }
  }
  return text;
};
