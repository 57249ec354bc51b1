/** The ways in by SMS: a login without a password, and a password set anew. */
import { expect, test } from '@playwright/test';
import { digest, tryLogin, waitingCode } from './logIn';
import { pressText } from './steps';

/** No other test uses this user: a reset password ends the logins, and a new code replaces the last. */
const account = '10006';
const mobile = '13800010006';

test.use({ viewport: { width: 360, height: 640 } });

test('a code by SMS logs in without a password', async ({ page }) => {
  await page.goto('/');
  await pressText(page, '短信验证码登录');
  await page.getByPlaceholder('请输入中台账号').fill(mobile);
  await pressText(page, '获取验证码');
  await expect(page.getByText(/\d+秒后重发/)).toBeVisible();
  // A wrong code, entered after the countdown has shown that a real one was sent. The failed try
  // must leave the real one valid, as it is used next.
  await page.getByPlaceholder('请输入短信验证码').fill('000000');
  await page.getByLabel('同意协议').click();
  await pressText(page, '确认');
  await expect(page.getByText('验证码错误或已过期')).toBeVisible();
  // Codes wait under their purpose and number, so one for a login is not taken for one that resets
  // a password.
  await page.getByPlaceholder('请输入短信验证码').fill(await waitingCode(page.request, `login ${mobile}`));
  // The loading toast of the first try still covers the screen.
  await expect(page.getByText('登录中')).toBeHidden();
  await pressText(page, '确认');
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
});

test('a forgotten password is set anew, which ends the logins', async ({ page, request }) => {
  // Whatever the password is by now.
  const { token } = await (await request.post(`/dev/login/${account}`)).json();
  // Differs from the password that is typed in the repetition at first, and is used again for the
  // login at the end.
  const password = 'new123!';
  await page.goto('/');
  await pressText(page, '忘记密码');
  // As long as the real number but beginning with 128, so it is the form of the number that is
  // refused, before any code is asked for.
  await page.getByPlaceholder('请输入手机号').fill('12800010006');
  await pressText(page, '下一步');
  await expect(page.getByText('请输入正确的手机号')).toBeVisible();
  await page.getByPlaceholder('请输入手机号').fill(mobile);
  await pressText(page, '下一步');
  await expect(page.getByText('输入验证码')).toBeVisible();
  await page.getByLabel('验证码', { exact: true }).fill(await waitingCode(page.request, `reset ${mobile}`));
  await pressText(page, '完成验证');
  await page.getByPlaceholder('请输入新密码').fill(password);
  await page.getByPlaceholder('请再次输入新密码').fill('abc123');
  await pressText(page, '确认');
  await expect(page.getByText('两次密码输入不一致')).toBeVisible();
  await page.getByPlaceholder('请再次输入新密码').fill(password);
  await pressText(page, '确认');
  await expect(page.getByText('重置密码成功')).toBeVisible();
  await pressText(page, '确定');
  await expect(page.getByPlaceholder('请输入中台账号')).toBeVisible();

  // The token was given out before the reset, so it shows whether logins that were open at that
  // time have ended.
  const known = await request.get('/zk-api/user/getUserInfo', { headers: { 'User-Token': token } });
  expect(known.status()).toBe(401);
  // Without a password of its own the call uses the usual one, which must no longer be accepted.
  expect(await tryLogin(request, account)).toMatchObject({ msg: '账号或密码错误' });
  const { result } = await tryLogin(request, account, { password });
  // Changes the password once more, with the token of the new login, as the earlier one is refused
  // by now. The service gets digests of both passwords, not the passwords.
  const changed = await request.post('/zk-api/userlogin/updatePassword', {
    data: { oldPassword: digest(password), newPassword: digest('abc123!') },
    headers: { 'User-Token': result.token },
  });
  expect(await changed.json()).toMatchObject({ code: 200 });
});
