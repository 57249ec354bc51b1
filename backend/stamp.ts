/** Width and height of a PNG or JPEG; undefined for anything else. */
const sizeOf = (bytes: Buffer) => {
  if (bytes.toString('latin1', 1, 4) === 'PNG') {
    return { width: bytes.readUInt32BE(16), height: bytes.readUInt32BE(20) };
  }
  if (bytes.readUInt16BE(0) !== 0xffd8) return undefined;
  let at = 2;
  while (at + 9 < bytes.length) {
    const marker = bytes.readUInt8(at + 1);
    const isFrame = marker >= 0xc0 && marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker);
    if (isFrame) return { width: bytes.readUInt16BE(at + 7), height: bytes.readUInt16BE(at + 5) };
    at += 2 + bytes.readUInt16BE(at + 2);
  }
  return undefined;
};

const inSvg = (text: string) => text.replace(/[<&]/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** Writes lines of text into the lower left corner of a picture; undefined when it is none that can be read. */
export const stamp = (picture: ArrayBuffer, lines: string[]) => {
  const bytes = Buffer.from(picture);
  const size = bytes.length > 24 ? sizeOf(bytes) : undefined;
  if (!size) return undefined;
  const { width, height } = size;
  const line = Math.min(width, height) / 20;
  const texts = lines.map((text, index) => {
    const y = height - line * (lines.length - index);
    return `<text x="${line}" y="${y}">${inSvg(text)}</text>`;
  });
  const type = bytes[0] === 0xff ? 'jpeg' : 'png';
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
  <image width="${width}" height="${height}" href="data:image/${type};base64,${bytes.toString('base64')}"/>
  <g fill="#fff" stroke="#0006" stroke-width="${line / 12}" paint-order="stroke" font-family="sans-serif" font-size="${line * 0.8}">${texts.join('')}</g>
</svg>`;
};
