import { spawn } from 'node:child_process';
import { launchBrowser } from './launchBrowser.mjs';

/** How many times slower than this machine's processor the page runs: about a cheap phone's. */
const slowdown = 6;

/** Starts the built app's server and an empty page of a phone's size, for measurements. */
export async function openPhone() {
  const browser = await launchBrowser();
  const server = spawn(process.execPath, ['--import', 'tsx', 'backend/server.ts'], {
    env: { ...process.env, PORT: '0' },
  });
  const baseURL = await new Promise((resolve, reject) => {
    server.stdout.on('data', (text) => resolve(/http:\S+/.exec(text)?.[0]));
    server.on('exit', () => reject(new Error('The local server did not start.')));
  });
  const openPage = () => browser.newPage({ baseURL, viewport: { width: 390, height: 844 } });
  const page = await openPage();
  await page.addInitScript(() => {
    const touch = (event) => {
      globalThis.touched = event.timeStamp;
    };
    addEventListener('pointerup', touch, { capture: true });
    addEventListener('keydown', touch, { capture: true });
  });
  return {
    page,
    /** Opens another page, which knows nothing of the ones before. */
    openPage,
    /** Milliseconds from the user's touch or key to the frame that shows its result. */
    timeUntil: async (result, act) => {
      await page.evaluate(() => {
        performance.clearMarks();
        globalThis.touched = undefined;
      });
      const shown = page.waitForFunction(
        (selector) => globalThis.touched && document.querySelector(selector) && performance.now() - touched,
        result,
      );
      const [time] = await Promise.all([shown, act()]);
      return time.jsonValue();
    },
    /** How often a part of the app that marks its drawing was drawn since the last touch that was timed. */
    countDrawn: (mark) => page.evaluate((name) => performance.getEntriesByName(name).length, mark),
    slowDown: async (slowed = page) => {
      const processor = await slowed.context().newCDPSession(slowed);
      await processor.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
      return slowdown;
    },
    close: async () => {
      await browser.close();
      server.kill();
    },
  };
}
