import { createHash } from 'node:crypto';
import { type APIRequestContext, expect, type Page } from '@playwright/test';

export const digest = (text: string) => createHash('sha256').update(text).digest('hex');

/** The code that waits to be typed for a picture's key, or for a purpose and a phone number. */
export const waitingCode = async (request: APIRequestContext, key: string) => {
  const codes: { key: string; code: string }[] = await (await request.get('/dev/codes')).json();
  return codes.find((entry) => entry.key === key)?.code ?? '';
};

/** Sends what the login screen sends; a picture's code is the caller's own, also while other tests log in. */
export const tryLogin = async (
  request: APIRequestContext,
  username: string,
  { password = 'abc123!', code = '' } = {},
) => {
  const { checkCodeKey } = (await (await request.post('/zk-api/userlogin/getCheckCode')).json()).result;
  const checkCode = code || (await waitingCode(request, checkCodeKey));
  const answer = await request.post('/zk-api/userlogin/teminalLogin', {
    data: { username, password: digest(password), checkCodeKey, checkCode },
    headers: { 'Teminal-Id': 'test' },
  });
  return answer.json();
};

export const openLogin = async (request: APIRequestContext, account: string): Promise<string> =>
  (await tryLogin(request, account)).result.token;

/** Starts the app with a sample user logged in, without the way through the login screen. */
export const logIn = async (page: Page, account: string, address = '/') => {
  const { request } = page;
  const token = await openLogin(request, account);
  const info = await request.get('/zk-api/user/getUserInfo', { headers: { 'User-Token': token } });
  const { result: user } = await info.json();
  const entry = JSON.stringify({ state: { token, user, loginStatus: 'login' }, version: 0 });
  await page.goto('/promise.html');
  await page.evaluate((text) => localStorage.setItem('mmkv.default\\APP_USER', text), entry);
  await page.goto(address);
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
};

/** Logs in at the login screen, as a user does; `show` leads there. */
export const logInAtScreen = async (page: Page, account: string, show: () => Promise<unknown>) => {
  const picture = page.waitForResponse('**/userlogin/getCheckCode');
  await show();
  const { checkCodeKey } = (await (await picture).json()).result;
  await page.getByPlaceholder('请输入中台账号').fill(account);
  await page.getByPlaceholder('请输入密码').fill('abc123!');
  await page.getByPlaceholder('请输入图形验证码').fill(await waitingCode(page.request, checkCodeKey));
  await page.getByLabel('同意协议').click();
  await page.getByText('确认', { exact: true }).click();
};

/** Opens a page of the kit for a sample user, who can store files from then on. */
export const openDemo = async (page: Page, account: string, demo: string) => {
  await logIn(page, account);
  const credentials = page.waitForResponse(
    // The page that is left may still be waiting for its own.
    (response) => response.url().endsWith('/common/sts') && page.url().includes(demo),
  );
  await page.goto(`/?app=kit&demo=${demo}`);
  await credentials;
};
