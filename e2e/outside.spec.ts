/** What comes from outside the app opens the right place in it. */
import { randomUUID } from 'node:crypto';
import { expect, test } from '@playwright/test';
import type { PushExtras } from '../src/platform/push/types';
import { logIn } from './logIn';
import { cardOf, goBack, notify, open, press } from './steps';

test('a notification opens a tab of the role that it is for', async ({ page }) => {
  await logIn(page, '20002');
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  await expect(tab('日程')).toBeVisible();
  // The user starts on the brand's side, where the second tab is 日程. The roleType has to put them
  // on the shop's side, where it is 任务.
  const forManager = { roleType: '2', appJump: 'app', url: 'Task' };
  await page.evaluate((extras) => window.phone?.notify(extras), forManager);
  await expect(tab('任务')).toHaveAttribute('aria-selected', 'true');

  await page.reload();
  // The reload brings the first role back, so the start below has to switch it once more.
  await expect(tab('日程')).toBeVisible();
  await page.evaluate((notification) => window.phone?.start({ notification }), forManager);
  await expect(tab('任务')).toHaveAttribute('aria-selected', 'true');
});

test('a sheet waits with its screen for the way back, and goes with the role', async ({ page, request }) => {
  // The random end of the name lets the test find its own card among tasks of the same shop that
  // other tests or runs may have made.
  const name = `换海报 ${randomUUID().slice(0, 8)}`;
  await request.post('/dev/routine-task', { form: { shopId: '1001', sample: '更换门头灯箱海报', name } });
  await logIn(page, '20002');
  // Takes the place of the imported notify within this test, because some of these messages also
  // carry a role.
  const notify = (extras: PushExtras) =>
    page.evaluate((each) => window.phone?.notify({ appJump: 'app', ...each }), extras);
  await notify({ roleType: '2', url: 'Task', params: { taskType: 'todoSelfTask' } });
  await page.getByRole('tab', { name: '常规任务' }).click();
  await cardOf(page, name).getByText('拒绝').click();
  const reason = page.getByPlaceholder('填写拒绝理由');
  await reason.fill('海报未到货');

  // Names no role, so the user keeps theirs and the screen comes to lie over the sheet.
  await notify({ url: 'License' });
  await expect(page.getByRole('tab', { name: '资质信息' })).toBeVisible();
  await expect(reason).toBeHidden();
  await goBack(page);
  await expect(reason).toBeVisible();
  await expect(reason).toHaveValue('海报未到货');

  await notify({ roleType: '1', url: 'Task' });
  await expect(page.getByRole('tab', { name: '日程' })).toBeVisible();
  // Stricter than toBeHidden, which was enough above while the sheet only waited: with the role,
  // the sheet has to leave the page altogether.
  await expect(reason).toHaveCount(0);
});

test('the choice of a role waits on its tab while a notification opens a screen of another role', async ({
  page,
}) => {
  await logIn(page, '20002');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('品牌管理端').click();
  const choice = page.getByText('请选择身份');
  await expect(choice).toBeVisible();
  const forManager = { roleType: '2', appJump: 'app', url: 'License' } as const;
  await page.evaluate((extras) => window.phone?.notify(extras), forManager);
  const licence = page.getByRole('tab', { name: '资质信息' });
  await expect(licence).toBeVisible();
  await expect(choice).toBeHidden();
  await goBack(page);
  await expect(licence).toBeHidden();
  // The licence was opened for another role than the one in which the choice was made, so the tab
  // has to keep its choice through the switch and the way back.
  await expect(choice).toBeVisible();
});

test('a notification that starts the app waits for the rights to its screen', async ({ page }) => {
  await logIn(page, '20002');
  await expect(page.getByRole('tab', { name: '日程' })).toBeVisible();
  const path = '**/user/app/info';
  // Set only after the first start, which would fail too. The second start then has a notification
  // but cannot load the rights to its screen.
  await page.route(path, (route) => route.abort());
  const notification = { roleType: '2', appJump: 'app', url: 'License' };
  await page.evaluate((extras) => window.phone?.start({ notification: extras }), notification);
  await expect(page.getByText('权限没有加载，是否重试？')).toBeVisible();
  await page.unroute(path);
  await page.getByRole('button', { name: '重试' }).click();
  // No second notification is sent: the retry has to carry the first one on to its screen.
  await expect(page.getByRole('tab', { name: '资质信息' })).toBeVisible();
});

test('the repair app opens from a notification and ends a login that is refused there', async ({ page }) => {
  await logIn(page, '10001');
  // Any character in the frame will do as a sign that the repair page has drawn something. The
  // test closes that page in three ways: by the way back, by a notification for another screen and
  // by a refused token.
  const open = async () => {
    await page.evaluate(() => window.phone?.notify({ appJump: 'vorta', url: 'audit-detail?id=1' }));
    await expect(page.frameLocator('iframe[title=repair]').getByText(/./).first()).toBeVisible();
  };
  await open();
  await goBack(page);
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  await expect(page.getByTitle('repair')).toBeHidden();
  await open();
  await notify(page, 'License');
  await expect(page.getByTitle('repair')).toBeHidden();
  await expect(page.getByRole('tab', { name: '资质信息' })).toBeVisible();
  await open();
  await page.evaluate(() => window.phone?.receive('vorta', 'tokenInvalid', {}));
  await expect(page.getByTitle('repair')).toBeHidden();
  await expect(page.getByRole('tab', { name: '我的' })).toBeHidden();
});

test('a link opens its screen above the tabs, also when it starts the app', async ({ page }) => {
  await logIn(page, '10001');
  const link = 'qv-didozivur://taskdetail/12/34?mobile=13800010001';
  const title = page.getByRole('heading', { name: '任务详情' });
  const tab = page.getByRole('tab', { name: '我的' });
  await page.evaluate((url) => window.phone?.openLink(url), link);
  await expect(title).toBeVisible();
  await goBack(page);
  await expect(tab).toBeVisible();
  await page.evaluate((url) => window.phone?.start({ link: url }), link);
  await expect(title).toBeVisible();
  await goBack(page);
  await expect(title).toBeHidden();
  // The tabs have to lie beneath the screen even when the link has started the app, or the way
  // back would lead nowhere.
  await expect(tab).toBeVisible();
  await page.evaluate(() => window.phone?.openLink('qv-didozivur://taskdetail/12/34?mobile=1'));
  await expect(tab).toBeHidden();
});

test('a link leaves the task that is open beneath its own', async ({ page }) => {
  await logIn(page, '10001');
  const title = page.getByRole('heading', { name: '任务详情' });
  const tab = page.getByRole('tab', { name: '我的' });
  for (const task of ['12', '13']) {
    const link = `qv-didozivur://taskdetail/${task}/34?mobile=13800010001`;
    await page.evaluate((url) => window.phone?.openLink(url), link);
    // Both tasks have the same heading, and a check on a locator that finds two would fail. The
    // last one belongs to the newer screen.
    await expect(title.last()).toBeVisible();
  }
  await goBack(page);
  // The first step back leads from task 13 to task 12, still above the tabs; the second reaches
  // them.
  await expect(tab).toBeHidden();
  await goBack(page);
  await expect(tab).toBeVisible();
});

test('a notification for a tab asks before it throws away a finding', async ({ page }) => {
  await open(page, '30001', 'SituationDescription', { init: { id: 1 }, pass: false });
  const remark = page.getByPlaceholder(/输入详细的情况说明/);
  const question = page.getByText('您的内容尚未保存，是否确认离开？');
  await remark.fill('灶台下方有蟑螂');
  await notify(page, 'Task');
  await expect(question).toBeVisible();
  await press(page, '取消');
  await expect(question).toBeHidden();
  await expect(remark).toHaveValue('灶台下方有蟑螂');

  await notify(page, 'Task');
  await press(page, '确定');
  await expect(page.getByRole('tab', { name: '任务', exact: true })).toHaveAttribute('aria-selected', 'true');
  // Sends the same parameters as before, so an empty field means that the finding was thrown away,
  // not that another one was opened.
  await notify(page, 'SituationDescription', { init: { id: 1 }, pass: false });
  await expect(remark).toHaveValue('');
});

test('a form that a notification for a tab has closed is found as it was, one that was left is not', async ({
  page,
}) => {
  await open(page, '10001', 'ProblemFeedback');
  const problem = page.getByPlaceholder(/输入详细的情况说明/);
  await problem.fill('列表加载很慢');
  await notify(page, 'Task');
  await expect(page.getByRole('tab', { name: '任务', exact: true })).toHaveAttribute('aria-selected', 'true');
  await notify(page, 'ProblemFeedback');
  await expect(problem).toHaveValue('列表加载很慢');
  await goBack(page);
  // Waits for the form to go, as the last check could otherwise look at the one that is being
  // left.
  await expect(problem).toBeHidden();
  await notify(page, 'ProblemFeedback');
  await expect(problem).toHaveValue('');
});

test('a licence that is being written waits when a refresh puts its user into another role', async ({
  page,
}) => {
  await logIn(page, '20002');
  const schedule = page.getByRole('tab', { name: '日程' });
  await expect(schedule).toBeVisible();
  // Runs once before and once after the refresh; the second time it has to come upon the form as
  // the first left it.
  const goOn = async () => {
    await page.evaluate(() => window.phone?.notify({ roleType: '2', appJump: 'app', url: 'License' }));
    await page.getByText('更新资质证照').click();
  };
  await goOn();
  const name = page.getByLabel('营业执照名称');
  await name.fill('南京路餐饮店');
  await page.route('**/user/app/info', async (route) => {
    const answer = await (await route.fetch()).json();
    // Passes on the real answer with nothing but the nickname changed, so the app gets user data
    // that differs from what it holds.
    await route.fulfill({ json: { ...answer, result: { ...answer.result, nickname: '小陈' } } });
  });
  await page.evaluate(() => window.phone?.setAppState('background'));
  await page.evaluate(() => window.phone?.setAppState('active'));
  // The refresh has put the user back into the role with 日程, which takes the licence form out of
  // view before it is opened again.
  await expect(schedule).toBeVisible();
  await goOn();
  await expect(name).toHaveValue('南京路餐饮店');
});
