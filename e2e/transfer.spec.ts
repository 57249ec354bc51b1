/** A task goes from one inspector to another: asked for, decided on and taken over. */
import { expect, type Page, test } from '@playwright/test';
import { addPatrol, patrolsOf } from './patrols';
import { open, press } from './steps';

// The first and the last test both use 20012, but the last one answers the lists itself and so
// does not depend on what the first one leaves in the service.
test.describe.configure({ mode: 'parallel' });

/** Opens the newest application, which stands first. */
const openNewest = (page: Page) =>
  page.getByText('诊断任务', { exact: true }).filter({ visible: true }).first().click();

/**
 * The name may be a part of the radio's label, since no exact match is asked for.
 */
const choose = (page: Page, name: string) => page.getByRole('radio', { name }).click();

/**
 * Expects the choice of inspectors to be open already, and returns once the service has accepted
 * the application, so the next user can look for it.
 */
const applyFor = async (page: Page, inspector: string) => {
  await choose(page, inspector);
  await press(page, '确定');
  await page.getByPlaceholder(/申请任务转办的理由/).fill('设备故障，无法到店');
  await press(page, '确认提交');
  await expect(page.getByText('创建成功')).toBeVisible();
};

test('an inspector from outside takes over what the approver gave them', async ({ page, request }) => {
  // The name and the id are kept for the end, where the task is looked up in the list of the
  // inspector who took it over.
  const { name, taskId } = await addPatrol(request, '20011', '诊断复查');
  await open(page, '20011', 'TransferPersonnelSelect', { taskId });
  await applyFor(page, '刘军');

  await open(page, '20012', 'TransferApplyFor');
  await openNewest(page);
  await expect(page.getByText('设备故障，无法到店')).toBeVisible();
  // The application named 刘军. The approver gives the task to 马丽 instead, who is listed under 权限外
  // and still has to agree under their own login.
  await press(page, '同意');
  await page.getByText('全部人员').last().click();
  await page.getByRole('tab', { name: '权限外' }).click();
  await page.getByText('马丽 (20013)').click();
  await choose(page, '马丽');
  await press(page, '确定');
  await press(page, '确定');
  await expect(page.getByText('已处理')).toBeVisible();
  // Counts the buttons of the whole page and retries until none is left, so a decided application
  // cannot be approved a second time.
  await expect(page.getByRole('button', { name: '同意' })).toHaveCount(0);

  await open(page, '20013', 'TransferApplyFor');
  await page.getByRole('tab', { name: '权限外转办' }).click();
  await openNewest(page);
  await press(page, '同意');
  await press(page, '确定');
  await expect(page.getByText('已同意')).toBeVisible();
  // The list must hold this one id under the patrol's name: the same task has moved, and no second
  // one came with it.
  expect((await patrolsOf(request, '20013', name)).map(({ id }) => id)).toEqual([taskId]);
});

test('a colleague confirms when the task that came will be carried out', async ({ page, request }) => {
  const { taskId } = await addPatrol(request, '20001', '诊断复查');
  // This application is looked for in StrategyTransferApplyList, while the one above, sent without
  // isGrayUser, is decided in TransferApplyFor.
  await open(page, '20001', 'TransferPersonnelSelect', { taskId, isGrayUser: true });
  await applyFor(page, '陈晨');

  await open(page, '20014', 'StrategyTransferApplyList');
  await openNewest(page);
  await expect(page.getByText('设备故障，无法到店')).toBeVisible();
  await press(page, '同意');
  await press(page, '确定');
  await expect(page.getByText('已处理')).toBeVisible();
  await press(page, '操作记录');
  await expect(page.getByText('何平转办审核通过')).toBeVisible();

  // The approval is not the end here: another user still picks a time slot, and only then is 去处理
  // expected.
  await open(page, '20002', 'ExecuteConfirm');
  await page.getByRole('button', { name: '确认执行时段' }).first().click();
  await page
    .getByRole('radio', { name: /能完成到店/ })
    .first()
    .click();
  await press(page, '提交');
  await expect(page.getByText('提交成功')).toBeVisible();
  await expect(page.getByRole('button', { name: '去处理' }).first()).toBeVisible();
});

test('another tab begins with its newest applications, however far down the last one was read', async ({
  page,
}) => {
  // Ten rows named 督导1 to 督导10. The search for the first one has to be exact, as 督导1 is also the
  // beginning of 督导10.
  const rows = Array.from({ length: 10 }, (_, index) => ({
    id: index + 1,
    status: 'CREATED',
    taskType: 'NORMAL',
    dqpUser: { nickname: `督导${index + 1}` },
  }));
  // The pattern covers list and list/me, so both tabs get the same rows. Page 1 holds ten and
  // later pages are empty, which brings the list to its end. It must be set before the screen
  // opens.
  await page.route(/transfer-application\/list(\/me)?$/, (route) =>
    route.fulfill({ json: { code: 200, data: route.request().postDataJSON().pageNo === 1 ? rows : [] } }),
  );
  await open(page, '20012', 'TransferApplyFor');
  // Looked up anew at each check, and among visible texts, so it means the first row of whichever
  // tab is in front.
  const first = page.getByText('督导1', { exact: true }).filter({ visible: true });
  await expect(first).toBeInViewport();
  await page.getByRole('tab', { name: '我提交的' }).click();
  await expect(first).toBeInViewport();
  await page.getByText('没有更多了～').scrollIntoViewIfNeeded();
  // Proves that the list has really moved. Without this the last check would hold even if nothing
  // had been scrolled.
  await expect(first).not.toBeInViewport();
  await page.getByRole('tab', { name: '我处理的' }).click();
  await expect(first).toBeInViewport();
});
