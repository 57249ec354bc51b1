// Prints how long the page stands still while ten photos of 12 megapixels are picked, prepared and sent.
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { openPhone } from './openPhone.mjs';

const { page, slowDown, close } = await openPhone();
const folder = mkdtempSync(join(tmpdir(), 'photos-'));

/** A photo full of detail, so that it weighs what a phone's photos do. */
const drawPhoto = async () => {
  // Runs inside the page, so it can use browser globals but nothing from this script, and returns
  // base64 because the result must cross over as plain data.
  const canvas = new OffscreenCanvas(4000, 3000);
  const pen = canvas.getContext('2d');
  const spots = new ImageData(400, 300);
  // One call fills at most 65,536 bytes, and the 400 by 300 spots take 480,000.
  crypto.getRandomValues(spots.data.subarray(0, 65536));
  // Doubles the filled part: 65,536, 131,072, 262,144, then the rest, as copyWithin stops at the
  // end.
  for (let start = 65536; start < spots.data.length; start *= 2) spots.data.copyWithin(start, 0, start);
  // Makes each spot opaque, as its alpha byte was random too.
  for (let at = 3; at < spots.data.length; at += 4) spots.data[at] = 255;
  pen.drawImage(await createImageBitmap(spots), 0, 0, 4000, 3000);
  const bytes = new Uint8Array(
    await (await canvas.convertToBlob({ type: 'image/jpeg', quality: 0.9 })).arrayBuffer(),
  );
  let text = '';
  // Goes in slices, since spreading millions of bytes into one call would exceed the limit on
  // arguments.
  for (let at = 0; at < bytes.length; at += 8192)
    text += String.fromCharCode(...bytes.subarray(at, at + 8192));
  return btoa(text);
};

try {
  await page.goto('/?app=kit&demo=uploader');
  const buffer = Buffer.from(await page.evaluate(drawPhoto), 'base64');
  const photos = Array.from({ length: 10 }, (_, number) => join(folder, `${number}.jpg`));
  // The byte added after the picture's end makes the ten files differ while they still show the
  // same photo.
  for (const [number, file] of photos.entries())
    writeFileSync(file, Buffer.concat([buffer, Buffer.from([number])]));
  await page.getByLabel('添加').first().click();
  // Waits before the click, so that the chooser's event can't be missed.
  const choosing = page.waitForEvent('filechooser');
  await page.getByText('相册选择').click();
  const chooser = await choosing;
  const rate = await slowDown();
  await page.evaluate(() => {
    globalThis.longest = 0;
    let last = performance.now();
    // Keeps the longest gap between two frames: frames at 100, 116 and 400 ms give 284.
    const look = (now) => {
      globalThis.longest = Math.max(globalThis.longest, now - last);
      last = now;
      requestAnimationFrame(look);
    };
    requestAnimationFrame(look);
  });
  const start = performance.now();
  await chooser.setFiles(photos);
  await page.getByText('：10 个已存').waitFor({ timeout: 300_000 });
  const seconds = ((performance.now() - start) / 1000).toFixed(1);
  const pause = await page.evaluate(() => globalThis.longest);
  const size = (buffer.length / 1024 / 1024).toFixed(1);
  console.log(`10 photos of 12 megapixels and ${size} MB, processor slowed down ${rate} times`);
  console.log(`longest pause ${pause.toFixed(0)} ms, all stored after ${seconds} s`);
} finally {
  await close();
  rmSync(folder, { recursive: true });
}
