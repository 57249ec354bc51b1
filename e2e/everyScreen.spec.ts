/** Every tab and every screen above the tabs, as each kind of user finds them. */
import { expect, type Page, type Request, test } from '@playwright/test';
import { users } from '../backend/samples/users';
import { routes } from '../src/routes';
import type { RouteName } from '../src/shell/routes/names';
import { logIn } from './logIn';
import { sampleParams, screensBelow } from './sampleParams';

test.describe.configure({ mode: 'parallel' });
// A trace of hundreds of screens would take longer than the screens themselves.
test.use({ permissions: ['camera'], trace: 'off' });

/** What the user sees once the page has drawn what it knows. */
const look = async () => {
  const nextFrame = () => new Promise(requestAnimationFrame);
  await nextFrame();
  await nextFrame();
  const isSeen = (element?: Element | null) => {
    if (!element?.checkVisibility({ visibilityProperty: true })) return false;
    const { left, right, top, bottom } = element.getBoundingClientRect();
    // The pages beside the one on view are drawn too, and pictures further down wait until they come near.
    const isInView = left < innerWidth && right > 0 && top < innerHeight && bottom > 0;
    return isInView && !element.closest('[aria-hidden=true]');
  };
  const find = (selector: string) => [...document.querySelectorAll(selector)].filter(isSeen);
  const words: string[] = [];
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) {
    const { parentElement, textContent } = texts.currentNode;
    if (textContent?.trim() && !parentElement?.closest('h1, [role=alert]') && isSeen(parentElement))
      words.push(textContent);
  }
  return {
    text: words.join(' '),
    notice: find('[role=alert]')
      .map(({ textContent }) => textContent)
      .join(' '),
    // The header's button back is a link with a picture.
    hasPictureOrField: find('img, video, canvas, iframe, input').some(
      (picture) => !picture.closest('a, [role=alert]'),
    ),
    // An indicator at rest hides its drawing.
    isLoading: find('[role=progressbar]:not([aria-valuenow])').some(
      ({ firstElementChild: drawing }) => !drawing || isSeen(drawing),
    ),
    // A screen reader finds the outer one alone.
    buttonsWithinButtons: find('button :is(button, [role=radio], [role=checkbox], [role=switch])').map(
      (button) => button.ariaLabel ?? button.textContent,
    ),
    atTabs: find('[role=tab]').some(({ textContent }) => textContent === '我的'),
  };
};

type View = Awaited<ReturnType<typeof look>>;
/** Says what is wrong with a view, or nothing. */
type Check = (view: View) => string;

const atTabs: Check = (view) => (view.atTabs ? '' : 'no tabs');
const aboveTabs: Check = (view) => (view.atTabs ? 'not open' : '');
const refused: Check = (view) => (view.notice.includes('暂无权限') ? atTabs(view) : 'not refused');

/** Keeps an eye on a page: what it still waits for, and what went wrong in it. */
const watch = (page: Page) => {
  const errors: string[] = [];
  const waiting = new Set<Request>();
  const end = (request: Request) => waiting.delete(request);
  page.on('pageerror', ({ message }) => errors.push(message));
  page.on('request', (request) => {
    const isUsageLog = request.url().endsWith('/log/report');
    if (['fetch', 'xhr'].includes(request.resourceType()) && !isUsageLog) waiting.add(request);
  });
  page.on('requestfinished', end);
  page.on('requestfailed', end);

  /** Does something, after which the check has to find nothing wrong before long. */
  const expectAfter = async (name: string, act: () => Promise<unknown>, check: Check) => {
    waiting.clear();
    await act();
    const patience = Date.now() + 15_000;
    let fault: string;
    do fault = check(await page.evaluate(look));
    while (fault && Date.now() < patience);
    expect.soft([fault, ...errors.splice(0)].filter(Boolean), name).toEqual([]);
  };

  /** The same for a screen, which has to be drawn with all that it loads. */
  const expectScreen = (name: string, act: () => Promise<unknown>, check: Check) =>
    expectAfter(name, act, (view) => {
      const { text, hasPictureOrField, isLoading, buttonsWithinButtons } = view;
      if (text.includes('出了问题')) return text;
      if (waiting.size) return `waits for ${[...waiting].map((request) => request.url())}`;
      if (isLoading || text.includes('加载中')) return `still loading: ${text}`;
      if (buttonsWithinButtons.length) return `within buttons: ${buttonsWithinButtons}`;
      return check(view) || (text || hasPictureOrField ? '' : 'nothing to see');
    });

  return { expectAfter, expectScreen };
};

for (const account of ['10001', '10002', '20001', '20011', '20012', '30001', '30002', '90001']) {
  test(`${account} finds something on every screen`, async ({ page }) => {
    const user = users.find((each) => each.account === account);
    if (!user) throw new Error(`no user ${account}`);
    const params = sampleParams(user);
    const codes = user.roles.flatMap(({ privileges }) => privileges);
    const { expectAfter, expectScreen } = watch(page);
    await logIn(page, account);

    const open = (name: RouteName) => () =>
      page.evaluate((extras) => window.phone?.notify(extras), {
        appJump: 'app',
        url: name,
        params: { ...params[name] },
      });
    const back = () => page.evaluate(() => window.phone?.back());

    for (const tab of await page.getByRole('tablist').last().getByRole('tab').all())
      await expectScreen((await tab.textContent()) ?? '', () => tab.click(), atTabs);

    for (const { name, permission } of routes) {
      if (permission && !permission.some((code) => codes.includes(code))) {
        await expectAfter(name, open(name), refused);
        continue;
      }
      const lower = screensBelow[name];
      if (lower) await expectScreen(`${lower} below ${name}`, open(lower), aboveTabs);
      // Offers nothing to who may create no task.
      const isBlank =
        name === 'CreateTask' && !codes.some((code) => code.startsWith('dataBoard:tasks:create:'));
      await (isBlank ? expectAfter : expectScreen)(name, open(name), aboveTabs);
      if (lower) await back();
      await expectAfter(`back from ${name}`, back, atTabs);
    }
  });
}

// As the host and messages without parameters do it.
test('every screen opens by no more than its name', async ({ page }) => {
  const { expectAfter, expectScreen } = watch(page);
  await logIn(page, '10001');
  for (const { name } of routes) {
    const start = async () => {
      const isStarted = page.waitForEvent('load');
      await page.evaluate((fromPath) => window.phone?.start({ fromPath }), name);
      await isStarted;
    };
    // Their choices depend on what they are told and on the user's rights.
    const expectOpen = ['PlanSelectionSheet', 'CreateTask'].includes(name) ? expectAfter : expectScreen;
    await expectOpen(name, start, screensBelow[name] ? atTabs : aboveTabs);
  }
});
