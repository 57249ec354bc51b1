import { type APIRequestContext, expect, type Page } from '@playwright/test';

const readToken = async (request: APIRequestContext, mobile: string) => {
  await request.get('/zk-api/userlogin/sendSms', { params: { mobile } });
  const codes: { key: string; code: string }[] = await (await request.get('/dev/codes')).json();
  const securityCode = codes.find(({ key }) => key === `login ${mobile}`)?.code;
  const login = await request.post('/zk-api/userlogin/loginByMobile', {
    data: { mobile, securityCode },
    headers: { 'Teminal-Id': 'test' },
  });
  return (await login.json()).result;
};

/** Starts the app with a sample user logged in, without the way through the login screen. */
export const logIn = async (page: Page, mobile: string) => {
  const { request } = page;
  let token = '';
  // Another test may ask for the same user's code at the same moment, which makes this one void.
  await expect(async () => {
    token = await readToken(request, mobile);
    expect(token).toBeTruthy();
  }).toPass({ timeout: 5000 });
  const info = await request.get('/zk-api/user/getUserInfo', { headers: { 'User-Token': token } });
  const { result: user } = await info.json();
  const entry = JSON.stringify({ state: { token, user, loginStatus: 'login' }, version: 0 });
  await page.goto('/promise.html');
  await page.evaluate((text) => localStorage.setItem('mmkv.default\\APP_USER', text), entry);
  await page.goto('/');
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
};
