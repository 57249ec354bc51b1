/** What users do on many screens. */
import { expect, type Locator, type Page, type Route, test } from '@playwright/test';
import { logIn } from './logIn';

/** Taps a notification that opens a screen. */
export const notify = (page: Page, url: string, params = {}) =>
  page.evaluate((extras) => window.phone?.notify(extras), { appJump: 'app' as const, url, params });

/** The same for a user who has just come. */
export const open = async (page: Page, account: string, url: string, params = {}, address = '/') => {
  await logIn(page, account, address);
  await notify(page, url, params);
};

/** Presses the button on top: the screens beneath keep theirs. */
export const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().click();

/** The same for whatever can be pressed, by its text. */
export const pressText = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).last().click();

/** A card or a row that holds buttons, and so is none itself, by a text in it. */
export const cardOf = (page: Page, text: string) =>
  page.locator('[tabindex="0"]').filter({ hasText: text }).locator('visible=true');

/** Scrolls the list beneath the mouse until it draws something far down. */
export const scrollTo = (page: Page, target: Locator) =>
  expect(async () => {
    await page.mouse.wheel(0, 900);
    await expect(target).toBeAttached({ timeout: 500 });
  }).toPass();

/** Presses the phone's back button. */
export const goBack = async (page: Page, times = 1) => {
  for (let count = 0; count < times; count += 1) await page.evaluate(() => window.phone?.back());
};

/**
 * Stops the app's own clock, which the test has installed: what follows happens in one moment, however busy the machine.
 */
export const stopClock = async (page: Page) =>
  page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));

/** One of the samples that a test uses up: a second attempt finds the first one gone. */
export const unused = <Sample>(first: Sample, second: Sample) => (test.info().retry % 2 ? second : first);

/** Lets the next call of a service fail, for this page alone. */
export const failNext = (page: Page, path: string) =>
  page.route(`**${path}`, (route) => route.fulfill({ status: 500, json: {} }), { times: 1 });

/** The service refuses the request with an error envelope. */
export const refuse = (route: Route) => route.fulfill({ json: { code: 500, msg: '服务器繁忙' } });

/** The service takes the request, and its reply is lost. */
export const loseReply = async (route: Route) => {
  await route.fetch();
  await route.abort();
};

/** Takes the photo with which a visit begins or ends; the user still has to confirm it. */
export const photograph = async (page: Page, verb: string) => {
  await press(page, `拍照${verb}`);
  await page.getByTitle('拍照').click();
  await expect(page.getByText('重拍')).toBeVisible();
};
