// Prints how long the tree of 3,000 shops takes to answer, and how many rows each answer draws.
import { spawn, spawnSync } from 'node:child_process';
import { chromium } from '@playwright/test';

/** How many times slower than this machine's processor the page runs: about a cheap phone's. */
const slowdown = 6;

const server = spawn(process.execPath, ['--import', 'tsx', 'backend/server.ts'], {
  env: { ...process.env, PORT: '0' },
});
const address = await new Promise((resolve, reject) => {
  server.stdout.on('data', (text) => resolve(/http:\S+/.exec(text)?.[0]));
  server.on('exit', () => reject(new Error('The local server did not start.')));
});
const executablePath = spawnSync('sh', ['scripts/find-browser.sh'], { encoding: 'utf8' }).stdout.trim();
const browser = await chromium.launch({ executablePath: executablePath || undefined });
const page = await browser.newPage({ viewport: { width: 390, height: 844 } });

/** Measures from the user's touch or key to the frame that shows its result. */
const measure = async (what, act, result) => {
  await page.evaluate(() => {
    performance.clearMarks();
    globalThis.touched = undefined;
  });
  const shown = page.waitForFunction(
    (selector) => globalThis.touched && document.querySelector(selector) && performance.now() - touched,
    result,
  );
  const [time] = await Promise.all([shown, act()]);
  const milliseconds = await time.jsonValue();
  // The list goes on drawing rows beyond the screen.
  await page.waitForTimeout(1000);
  const rows = await page.evaluate(() => performance.getEntriesByName('shop drawn').length);
  // Search results draw no marked labels.
  const drawn = rows ? `${rows} rows drawn`.padStart(16) : '';
  console.log(`${what.padEnd(24)}${milliseconds.toFixed(0).padStart(5)} ms${drawn}`);
};

const row = (label, state = '') => `[role=checkbox][aria-label="${label}"]${state}`;
const tick = (what, label, result = label) =>
  measure(what, () => page.click(row(label)), row(result, '[aria-checked=true]'));

try {
  await page.goto(`${address}/?app=kit`);
  await page.evaluate(() => {
    const touch = (event) => {
      globalThis.touched = event.timeStamp;
    };
    addEventListener('pointerup', touch, { capture: true });
    addEventListener('keydown', touch, { capture: true });
  });
  const processor = await page.context().newCDPSession(page);
  await processor.send('Emulation.setCPUThrottlingRate', { rate: slowdown });

  console.log(`3,000 shops, processor slowed down ${slowdown} times`);
  await measure('open', () => page.getByText('三千家门店的树').click(), row('60100 人民路1号店'));
  await tick('tick a shop', '60105 长江路1号店');
  await tick('tick a region of 100', '第2大区', '60110 人民路2号店');
  await page.click('input');
  await page.keyboard.type('学院路1');
  await measure('search', () => page.keyboard.type('0'), row('60099 学院路10号店'));
  await tick('tick a result', '60099 学院路10号店');
} finally {
  await browser.close();
  server.kill();
}
