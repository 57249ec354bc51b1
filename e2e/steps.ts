/** What users do on many screens. */
import { expect, type Page } from '@playwright/test';
import { logIn } from './logIn';

/** Opens a screen for a user as a notification does. */
export const open = async (page: Page, account: string, url: string, params = {}) => {
  await logIn(page, account);
  await page.evaluate((extras) => window.phone?.notify(extras), { appJump: 'app' as const, url, params });
};

/** Presses the button on top: the screens beneath keep theirs. */
export const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().click();

/** Takes the photo with which a visit begins or ends; the user still has to confirm it. */
export const photograph = async (page: Page, verb: string) => {
  await press(page, `拍照${verb}`);
  await page.getByTitle('拍照').click();
  await expect(page.getByText('重拍')).toBeVisible();
};
