/*
 * Turns a string of digits into a palette PNG held in a Buffer. Pixels live as one byte each in a
 * flat buffer, row after row: drawDigits scatters the specks first and paints the digits over
 * them, png cuts the buffer into rows, and chunk frames each part of the file. The buffer's size,
 * the header and the cutting into rows all rest on the same width and height, so these must change
 * together.
 */
import { randomInt } from 'node:crypto';
import { crc32, deflateSync } from 'node:zlib';

const width = 120;
const height = 44;
const dot = 4;

/** Each digit as five columns by seven rows. */
const digits = [
  '01110 10001 10011 10101 11001 10001 01110',
  '00100 01100 00100 00100 00100 00100 01110',
  '01110 10001 00001 00110 01000 10000 11111',
  '11111 00010 00100 00010 00001 10001 01110',
  '00010 00110 01010 10010 11111 00010 00010',
  '11111 10000 11110 00001 00001 10001 01110',
  '00110 01000 10000 11110 10001 10001 01110',
  '11111 00001 00010 00100 01000 01000 01000',
  '01110 10001 10001 01110 10001 10001 01110',
  '01110 10001 10001 01111 00001 00010 01100',
].map((rows) => rows.split(' '));

/**
 * The length counts the data alone, while the checksum covers the type as well, as PNG asks.
 */
const chunk = (type: string, data: Buffer) => {
  const typed = Buffer.concat([Buffer.from(type), data]);
  const length = Buffer.alloc(4);
  length.writeUInt32BE(data.length);
  const sum = Buffer.alloc(4);
  sum.writeUInt32BE(crc32(typed));
  return Buffer.concat([length, typed, sum]);
};

/** A PNG of pixels given as one byte each, an index into the palette. */
const png = (pixels: Buffer, palette: number[]) => {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, 3], 8);
  const rows = Array.from({ length: height }, (_, y) =>
    Buffer.concat([Buffer.from([0]), pixels.subarray(y * width, (y + 1) * width)]),
  );
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('PLTE', Buffer.from(palette)),
    chunk('IDAT', deflateSync(Buffer.concat(rows))),
    chunk('IEND', Buffer.alloc(0)),
  ]);
};

/** The picture of a four-digit code: slanted digits over a speckled ground. */
export function drawDigits(code: string) {
  const pixels = Buffer.alloc(width * height);
  for (let speck = 0; speck < 160; speck += 1) pixels[randomInt(pixels.length)] = 1;
  [...code].forEach((digit, place) => {
    // With four digits the last starts at 94 at most and ends at 113, or 115 when slanted, within
    // the 120 of a row; a fifth would run over into the next row.
    const left = 10 + place * 27 + randomInt(4);
    const top = 5 + randomInt(7);
    const slant = (randomInt(5) - 2) / 12;
    const colour = 2 + randomInt(3);
    for (let y = 0; y < 7 * dot; y += 1) {
      for (let x = 0; x < 5 * dot; x += 1) {
        // A character that is no digit finds no rows here and leaves its place blank.
        if (digits[Number(digit)]?.[Math.floor(y / dot)]?.[Math.floor(x / dot)] !== '1') continue;
        pixels[(top + y) * width + left + x + Math.round((14 - y) * slant)] = colour;
      }
    }
  });
  return png(
    pixels,
    [0xf4, 0xf6, 0xfa, 0xa8, 0xb4, 0xc8, 0x1f, 0x4f, 0xa8, 0x8a, 0x3b, 0x2e, 0x1d, 0x6b, 0x4a],
  );
}
