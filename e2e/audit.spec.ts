/** A second-party auditor signs in at a shop, audits it and signs out. */
import { expect, type Page, test } from '@playwright/test';
import { logIn } from './logIn';
import { addPatrol } from './patrols';
import { item } from './selfCheckTask';
import { goBack, notify, photograph, press } from './steps';

test.use({ permissions: ['camera'] });

const account = '30002';

/**
 * Signing in and signing out take the same steps, a photo and then 确定; the verb tells which button
 * starts them.
 */
const sign = async (page: Page, verb: string) => {
  await photograph(page, verb);
  await press(page, '确定');
};

/** A list that still comes to rest takes a press for itself: what it leaves open is pressed again. */
const pass = async (page: Page, content: string) => {
  const choice = item(page, content).getByRole('checkbox', { name: '合格 (10分)', exact: true });
  // Each round presses only if the choice is still open, because a second press on a checkbox
  // could clear it again. The short timeout starts the next round soon when a press was lost.
  await expect(async () => {
    if (!(await choice.isChecked())) await choice.click();
    await expect(choice).toBeChecked({ timeout: 2000 });
  }).toPass();
};

/** Opens the auditor's tasks of one shop, with a new one among them, at that shop. */
const openTasks = async (page: Page, sample: string, shopId: string) => {
  // The task is added before the login, so that the list already has it when it is first loaded.
  await addPatrol(page.request, account, sample);
  await logIn(page, account);
  // The phone must stand at the shop before the tasks are used, since signing there depends on the
  // place.
  await page.evaluate((id) => window.phone?.setPlace({ shopId: id }), shopId);
  await page.getByRole('tab', { name: '任务' }).click();
  await page.getByText('门店', { exact: true }).first().click();
  await page.getByText(`${shopId}  `).last().click();
};

test('an auditor signs in at the shop, and the list knows', async ({ page }) => {
  await openTasks(page, '二方稽核', '1001');
  await press(page, '签到并巡店');
  await sign(page, '签到');
  await expect(page.getByRole('heading', { name: '任务详情-策略' })).toBeVisible();
  // Two steps back lead from the task's details to the list, which must show the task as running
  // without a reload.
  await goBack(page);
  await goBack(page);
  await expect(page.getByText('进行中', { exact: true }).first()).toBeVisible();
});

test('an auditor signs out from the card of a running task', async ({ page }) => {
  await openTasks(page, '免签稽核', '1007');
  // Starts to wait before the presses; a quick reply would otherwise be over before anybody
  // listens.
  const sent = page.waitForResponse((response) => response.url().endsWith('/patrol/sign-out'));
  await press(page, '签离');
  await sign(page, '签离');
  // Looks into the body, because the result is a code of its own there, apart from the HTTP
  // status.
  expect(await (await sent).json()).toMatchObject({ code: 200 });
  await expect(page.getByRole('tab', { name: '任务' })).toBeVisible();
});

test('an auditor signs out with the report, and sees it submitted', async ({ page }) => {
  const { taskId } = await addPatrol(page.request, account, '进行中巡检（跟随系统）');
  await logIn(page, account);
  await page.evaluate(() => window.phone?.setPlace({ shopId: '1005' }));
  // Opens the very task just added by its id, whatever else the auditor's list holds.
  await notify(page, 'PatrolTaskDetailStrategy', { taskId });
  for (const worksheet of ['食品安全检查表', '服务质量检查表', '设备设施检查表', '红线问题检查表']) {
    await page.getByRole('tab', { name: worksheet }).click();
    // The worksheets repeat the same two items, so the new one must be selected first, or a press
    // could land in the sheet being left. Four sheets with two items make eight answers.
    await expect(page.getByRole('tab', { name: worksheet, selected: true })).toBeVisible();
    for (const content of ['生熟分开存放', '洗手池有洗手液']) await pass(page, content);
  }
  await page.getByLabel('巡检总结').fill('整体良好');
  await press(page, '预览报告');
  await page.getByText('设为"合格"(得满分)').click();
  await press(page, '提交报告');
  await press(page, '确定');
  await sign(page, '签离');
  await expect(page.getByText('任务状态：待确认')).toBeVisible();
  // The report is read from its top.
  await expect(page.getByText('操作记录')).toBeInViewport();
  await goBack(page);
  await expect(page.getByRole('tab', { name: '任务' })).toBeVisible();
});
