/** A user logs in at the login screen, stays logged in, and is sent back there when the login ends. */
import { expect, type Page, test } from '@playwright/test';
import { logIn, logInAtScreen } from './logIn';
import { notify } from './steps';

/**
 * Leaves the opening of the page to logInAtScreen, which has to listen for the picture's key
 * before the screen asks for it.
 */
const logInByAccount = (page: Page, account: string) => logInAtScreen(page, account, () => page.goto('/'));

/** The app's own tabs; a screen may have some above them. */
const tabs = (page: Page) => page.getByRole('tablist').last().getByRole('tab');

for (const { user, account, labels } of [
  { user: 'a shop manager', account: '10001', labels: ['首页', '任务', '学院', '我的'] },
  { user: 'a supervisor', account: '20001', labels: ['首页', '日程', '学院', '我的'] },
  { user: 'a disinfection company', account: '30001', labels: ['任务', '报告', '数据', '我的'] },
  { user: 'a second-party auditor', account: '30002', labels: ['任务', '报告', '学院', '我的'] },
]) {
  test(`${user} logs in and stays on their tabs`, async ({ page }) => {
    await logInByAccount(page, account);
    // A list of labels is compared in full, so a tab too many or one in another place fails as
    // well.
    await expect(tabs(page)).toHaveText(labels);
    await expect(tabs(page).first()).toHaveAttribute('aria-selected', 'true');
    await page.reload();
    await expect(tabs(page)).toHaveText(labels);
  });
}

test('a user without rights in one role goes on in another', async ({ page }) => {
  await logInByAccount(page, '20003');
  await page.getByText('切换角色').click();
  await expect(tabs(page)).toHaveText(['首页', '任务', '学院', '我的']);
});

test('a user without any rights can only log out', async ({ page }) => {
  await logInByAccount(page, '90001');
  await expect(page.getByText('无权限访问')).toBeVisible();
  // Means something only because 无权限访问 has been seen: on a page that is still loading, the button
  // would be hidden anyway.
  await expect(page.getByText('切换角色')).toBeHidden();
  await page.getByText('退出登录').click();
  await expect(page.getByPlaceholder('请输入中台账号')).toBeVisible();
});

test('a lost network and a screen without the right to it are told', async ({ page }) => {
  await logIn(page, '30002');
  await page.evaluate(() => window.phone?.setConnected(false));
  // A request that is lost on its way has a message of its own.
  await expect(page.getByText(/无网络连接|网络连接失败/)).toBeVisible();
  await page.evaluate(() => window.phone?.setConnected(true));
  await notify(page, 'VideoScreen');
  await expect(page.getByText('暂无权限')).toBeVisible();
});

test('a switch of role that the network loses leaves the user as they were', async ({ page }) => {
  await logIn(page, '20002');
  // Tells the role: 日程 stands here on the brand's side, 任务 on the shop's. The locator looks anew
  // at each check, so it follows a switch.
  const second = tabs(page).nth(1);
  await expect(second).toHaveText('日程');
  await tabs(page).last().click();
  const becomeManager = async () => {
    await page.getByRole('button', { name: '品牌管理端' }).click();
    await page.getByRole('radio', { name: '门店端' }).click();
    await page.getByRole('radio', { name: '店长' }).click();
    await page.getByRole('button', { name: '保存' }).click();
  };
  await page.evaluate(() => window.phone?.setConnected(false));
  await becomeManager();
  await expect(page.getByText('网络连接失败')).toBeVisible();
  await expect(second).toHaveText('日程');
  await page.evaluate(() => window.phone?.setConnected(true));
  // Starts again from the button named 品牌管理端, so it also shows that the lost attempt did not
  // change the role on the page.
  await becomeManager();
  await expect(second).toHaveText('任务');
});

test('a login that breaks off on the way goes on when the user wants it to', async ({ page }) => {
  const privileges = '**/user/app/privilege';
  // Only the request for the privileges fails. The route has to be taken away before the retry,
  // which would be cut off too.
  await page.route(privileges, (route) => route.abort());
  await logInByAccount(page, '10001');
  await expect(page.getByText('网络连接失败')).toBeVisible();
  await page.unroute(privileges);
  await page.getByRole('button', { name: '重试' }).click();
  await expect(tabs(page)).toHaveCount(4);
});

test('an expired login ends at the login screen, with the reason and nothing else over it', async ({
  page,
}) => {
  // No other test logs in as this user.
  const account = '20015';
  await logIn(page, account);
  await tabs(page).last().click();
  await page.getByLabel('退出登录').click();
  const question = page.getByText('是否确认退出登录？');
  await expect(question).toBeVisible();
  // Ends the login on the server while the app still shows its question. The app is to learn of it
  // on its return from the background, which the next two lines play.
  await page.request.post('/dev/expire', { form: { account } });
  await page.evaluate(() => window.phone?.setAppState('background'));
  await page.evaluate(() => window.phone?.setAppState('active'));
  await expect(page.getByText('当前用户未登录或登录已过期')).toBeVisible();
  await expect(page.getByPlaceholder('请输入中台账号')).toBeVisible();
  // The question was open when the login ended. If it stayed, it would lie over the login screen
  // and ask about a login that is gone.
  await expect(question).toBeHidden();
});
