/** Brand staff goes through the day's tasks: finds them by kind, signs in at a shop and hands a task over. */
import { expect, type Page, test } from '@playwright/test';
import { logIn } from './logIn';
import { addPatrol } from './patrols';
import { failNext, goBack, photograph, press } from './steps';

// Signing in includes taking a photo. With the permission granted beforehand, no browser prompt
// holds the test up.
test.use({ permissions: ['camera'] });

/** Nobody else gives this user patrols. */
const account = '20012';

const openSchedule = async (page: Page) => {
  await logIn(page, account);
  await page.getByRole('tab', { name: '日程' }).click();
};

/**
 * The pattern is anchored and demands a count: "巡检任务 (3)" matches, the bare name does not. The
 * name goes into the expression unescaped, so it must not contain characters special to regular
 * expressions.
 */
const kind = (page: Page, name: string) =>
  page.getByRole('tab', { name: new RegExp(`^${name} \\(\\d+\\)$`) });

/**
 * Reads the label once and does not wait for the number to settle. A caller has to make sure first
 * that the count has been loaded.
 */
const countOf = async (page: Page, name: string) =>
  Number((await kind(page, name).innerText()).match(/\d+/)?.[0]);

test('patrols are signed in at the shop, and can then be carried out', async ({ page, request }) => {
  await addPatrol(request, account, '月度巡检');
  await openSchedule(page);
  // Waits for the loaded count, since a 0 read too early would make the comparison with before + 1
  // fail later.
  await expect(kind(page, '巡检任务')).not.toHaveText('巡检任务 (0)');
  const before = await countOf(page, '巡检任务');
  await kind(page, '巡检任务').click();
  await expect(page.getByRole('button', { name: '巡店' }).first()).toBeDisabled();

  // The list and its count are loaded again together.
  await addPatrol(request, account, '月度巡检');
  await page.getByRole('tab', { name: '首页' }).click();
  await page.getByRole('tab', { name: '日程' }).click();
  // Leaving the tab and coming back causes the reload. The exact number, say 3 after 2, can be
  // expected only because no one else adds patrols for this account.
  await expect(kind(page, '巡检任务')).toHaveText(`巡检任务 (${before + 1})`);

  await page.evaluate(() => window.phone?.setPlace({ shopId: '1002' }));
  await press(page, '签到');
  await photograph(page, '签到');
  await press(page, '确定');
  const patrolPage = page.frameLocator('iframe[title=web-view]').last();
  await expect(patrolPage.getByText(/#\/patrol\/shopcheck\?taskId=\d+/)).toBeVisible();
  await goBack(page);
  await expect(page.getByRole('button', { name: '巡店' }).first()).toBeEnabled();
  await expect(page.getByText('进行中', { exact: true }).first()).toBeVisible();
});

test('a task is handed over to a colleague, and shows so in the list', async ({ page, request }) => {
  const { name } = await addPatrol(request, account, '月度巡检');
  await openSchedule(page);
  await page.getByRole('tab', { name: /^待办任务/ }).click();
  await kind(page, '巡检任务').click();
  // The shop's card may hold more patrols than it shows at first.
  await expect(page.getByText('截止时间：').first()).toBeVisible();
  const unfold = page.getByRole('button', { name: '展开全部' });
  // isVisible answers at once without waiting, which is why a deadline has to be on screen before
  // it. Asked earlier, it could miss the button and leave the wanted row folded.
  if (await unfold.isVisible()) await unfold.click();
  // Steps from the unique name up to its parent, so that the buttons found are those of this task.
  // The locator is resolved anew at each use and therefore also shows the row's state after the
  // handover.
  const row = page.getByText(name).locator('..');
  await row.getByRole('button', { name: '转办' }).click();
  await page.getByRole('button', { name: /张伟/ }).click();
  await expect(page.getByText('确定指派张伟？')).toBeVisible();
  await press(page, '确定');
  await page.getByPlaceholder(/申请任务转办的理由/).fill('设备故障，无法到店');

  // Set up before the press, so that the first submission fails and the second goes through. In
  // between, the message must vanish and the typed reason must still be there.
  await failNext(page, '/transfer-application/create');
  await press(page, '确认提交');
  await expect(page.getByText('服务异常（500）')).toBeVisible();
  await expect(page.getByText('服务异常（500）')).toBeHidden();
  await expect(page.getByPlaceholder(/申请任务转办的理由/)).toHaveValue('设备故障，无法到店');
  await press(page, '确认提交');
  await expect(page.getByText('创建成功')).toBeVisible();
  await expect(row.getByText('转办审核中')).toBeVisible();
  await expect(row.getByRole('button', { name: '转办' })).toHaveCount(0);
});
