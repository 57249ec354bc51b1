// Prints how long a start takes to the first text and to the login screen, and how many modules run before that.
import { median } from './median.mjs';
import { openPhone } from './openPhone.mjs';

const starts = 9;

const { openPage, slowDown, close } = await openPhone();

/** Notes when a text stands first, and every module that runs, in the page to come. */
const watch = () => {
  globalThis.modulesRun = 0;
  let define;
  Object.defineProperty(globalThis, '__d', {
    get: () => define,
    set: (original) => {
      define = (run, ...rest) =>
        original(
          (...args) => {
            globalThis.modulesRun += 1;
            run(...args);
          },
          ...rest,
        );
    },
  });
  new MutationObserver((_, observer) => {
    // The platform's texts have it.
    if (!document.querySelector('[dir=auto]')) return;
    observer.disconnect();
    globalThis.firstText = performance.now();
  }).observe(document, { childList: true, subtree: true });
};

const start = async () => {
  const page = await openPage();
  await page.addInitScript(watch);
  const rate = await slowDown(page);
  await page.goto('/');
  const shown = await page.waitForFunction(
    () =>
      document.querySelector('input[type=password]') && {
        text: globalThis.firstText,
        login: performance.now(),
        modules: globalThis.modulesRun,
      },
  );
  const result = await shown.jsonValue();
  await page.close();
  return { rate, ...result };
};

try {
  const results = [];
  for (let count = 0; count < starts; count++) results.push(await start());
  const time = (member) => `${median(results.map((result) => result[member])).toFixed(0)} ms`;
  console.log(`start of the app, processor slowed down ${results[0].rate} times`);
  console.log(`first text after ${time('text')}, login screen after ${time('login')}`);
  console.log(`${results[0].modules} modules run before the login screen`);
} finally {
  await close();
}
