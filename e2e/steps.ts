/** What users do on many screens. */
import { expect, type Page, test } from '@playwright/test';
import { logIn } from './logIn';

/** Opens a screen for a user as a notification does. */
export const open = async (page: Page, account: string, url: string, params = {}) => {
  await logIn(page, account);
  await page.evaluate((extras) => window.phone?.notify(extras), { appJump: 'app' as const, url, params });
};

/** Presses the button on top: the screens beneath keep theirs. */
export const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().click();

/** One of the samples that a test uses up: a second attempt finds the first one gone. */
export const unused = <Sample>(first: Sample, second: Sample) => (test.info().retry % 2 ? second : first);

/** Lets the next call of a service fail, for this page alone. */
export const failNext = (page: Page, path: string) =>
  page.route(`**${path}`, (route) => route.fulfill({ status: 500, json: {} }), { times: 1 });

/** Takes the photo with which a visit begins or ends; the user still has to confirm it. */
export const photograph = async (page: Page, verb: string) => {
  await press(page, `拍照${verb}`);
  await page.getByTitle('拍照').click();
  await expect(page.getByText('重拍')).toBeVisible();
};
