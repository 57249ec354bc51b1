/**
 * Draws the app's pictures: every SVG under src/assets/svg becomes the PNG of the same path under src/assets,
 * three times its own size. Run it after a change of a source: `node scripts/draw-pictures.mjs [PART OF A PATH]`.
 */
import { mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { launchBrowser } from './launchBrowser.mjs';

const browser = await launchBrowser();
const page = await browser.newPage({ deviceScaleFactor: 3 });
const wanted = process.argv[2] ?? '';

const folder = 'src/assets/svg';
const sources = readdirSync(folder, { recursive: true }).map((path) => join(folder, path));

for (const source of sources.filter((path) => path.endsWith('.svg') && path.includes(wanted))) {
  const target = source.replace('/svg/', '/').replace(/svg$/, 'png');
  mkdirSync(dirname(target), { recursive: true });
  await page.setContent(`<body style="margin:0">${readFileSync(source, 'utf8')}`);
  await page.locator('svg').first().screenshot({ path: target, omitBackground: true });
  console.log(target);
}
await browser.close();
