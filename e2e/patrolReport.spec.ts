/** A patrol from its answers to the report, its review, and the shop's confirmation. */
import { type APIRequestContext, expect, type Page, test } from '@playwright/test';
import { openLogin } from './logIn';
import { addPatrol } from './patrols';
import { item } from './selfCheckTask';
import { open, photograph, press, pressText } from './steps';

test.use({ permissions: ['camera'] });
// Tests of this file may run at the same time, so a test adds its own patrol and finds it by its
// taskId or name.
test.describe.configure({ mode: 'parallel' });

const inspector = '20014';

/**
 * Waits for the number of the task, so that the steps that follow do not act on a page that was
 * open before.
 */
const openPatrol = async (page: Page, account: string, params: { taskId: number; hasReview?: boolean }) => {
  await open(page, account, 'PatrolTaskDetailStrategy', params);
  await expect(page.getByText(`任务单号：${params.taskId}`)).toBeVisible();
};

/**
 * Asks the service directly and as the inspector, whoever is logged in on the page. That is how
 * the report can still be read after the shop's user has taken over the page.
 */
const ask = async (request: APIRequestContext, part: string, taskId: number) => {
  const headers = { 'User-Token': await openLogin(request, inspector) };
  return (await (await request.get(`/jx-api/common/report/${part}?id=${taskId}`, { headers })).json()).result;
};
const infoOf = (request: APIRequestContext, taskId: number) => ask(request, 'base-info', taskId);
const figuresOf = (request: APIRequestContext, taskId: number) => ask(request, 'detail-statistics', taskId);

/** What a shop manager still has to put right. */
const toRectify = async (request: APIRequestContext, account: string, shopId: string) => {
  const headers = { 'User-Token': await openLogin(request, account) };
  const answer = await request.post('/jx-api/shop/uncompletedIssueTaskList', {
    data: { shopId },
    headers,
  });
  return (await answer.json()).result;
};

test('an inspector judges a patrol and submits its report, which the shop confirms', async ({ page }) => {
  const { taskId } = await addPatrol(page.request, inspector, '到店巡检（免签到）');
  await openPatrol(page, inspector, { taskId });
  // The wheel turns whatever lies under the mouse, so the mouse goes onto the list first.
  await item(page, '生熟分开存放').hover();
  await page.mouse.wheel(0, 5000);
  // Without this the next press would prove nothing, as the item might have stayed in sight all
  // along.
  await expect(item(page, '生熟分开存放')).not.toBeInViewport();
  await pressText(page, '红线问题检查表');
  await expect(item(page, '生熟分开存放')).toBeInViewport();
  // The name matches as a part of the label. That is enough here: 合格 (10分) is not contained in 不合格
  // (0分), because the points differ.
  const judge = (content: string, name: string) =>
    item(page, content).getByRole('checkbox', { name }).click();
  await judge('生熟分开存放', '不合格 (0分)');
  // Confirmed without a reason at first, which has to be refused; the same button is accepted once
  // 未执行 is chosen.
  await pressText(page, '确定');
  await expect(page.getByText('请选择不合格原因')).toBeVisible();
  await pressText(page, '未执行');
  await pressText(page, '确定');
  await judge('洗手池有洗手液', '合格 (10分)');
  await judge('出餐速度', '打分');
  // 确认 accepts the score as the dialog offers it. The explanation that follows is closed by
  // another button, 确定.
  await pressText(page, '确认');
  await page.getByPlaceholder('输入详细的情况说明，最多140字').fill('超过 10 分钟');
  await pressText(page, '确定');
  await expect(page.getByText('超过 10 分钟')).toBeVisible();

  // Too early: three of the four worksheets have no answers yet, so the preview is refused with a
  // count of what is missing.
  await pressText(page, '预览报告');
  await expect(page.getByText(/还有\d项必填项，请确认后再提交报告/)).toBeVisible();
  for (const worksheet of ['食品安全检查表', '服务质量检查表', '设备设施检查表']) {
    await pressText(page, worksheet);
    // The same two contents stand in more than one worksheet, so the worksheet has to be chosen
    // before an item is looked up. Other items stay open and are settled by the choice of full
    // points at the second preview.
    for (const content of ['生熟分开存放', '洗手池有洗手液']) await judge(content, '合格 (10分)');
  }
  await page.getByLabel('巡检总结').fill('整体良好');
  await pressText(page, '预览报告');
  await pressText(page, '设为"合格"(得满分)');
  await expect(page.getByText('报告得分')).toBeVisible();
  // Taken before the report is submitted and compared afterwards: submitting must not change the
  // figures that the inspector has seen.
  const previewed = await figuresOf(page.request, taskId);
  await pressText(page, '提交报告');
  // The page of the task closes when the report has gone out. Asking the service before that could
  // still give the old status.
  await expect(page.getByText('任务单号')).toBeHidden();
  expect(await figuresOf(page.request, taskId)).toEqual(previewed);
  expect(await infoOf(page.request, taskId)).toMatchObject({
    reportStatus: 'WAITING_CONFIRM',
    summary: '整体良好',
  });

  await openPatrol(page, '10005', { taskId });
  await pressText(page, '确认报告');
  await expect(page.getByText('任务单号')).toBeHidden();
  const info = await infoOf(page.request, taskId);
  expect(info).toMatchObject({ reportStatus: 'CONFIRMED' });
  // The shop may have other issues open, so the list has to contain this one but need not equal
  // it.
  expect(await toRectify(page.request, '10005', info.shopId)).toContainEqual(
    expect.objectContaining({ worksheetName: '红线问题检查表', nonconformityReasons: ['未执行'] }),
  );
});

test('a report that was taken back is corrected and sent again, and raises only what still fails', async ({
  page,
}) => {
  const { taskId, name } = await addPatrol(page.request, inspector, '已提交的巡检');
  const withdraw = async () => {
    await open(page, inspector, 'TaskCenterNormal');
    // Other tests submit reports of other shops; of its own the newest stands last.
    const withdrawal = page.getByRole('button', { name: '撤回' });
    // Every div around a card matches as well. The last match in document order is the innermost
    // one of the last card that still holds both the shop's name and the button.
    const cards = page.locator('div').filter({ hasText: '1001 上海', has: withdrawal });
    await cards.last().locator(withdrawal).click();
    await press(page, '确定');
    await expect(page.getByText('任务撤销成功')).toBeVisible();
    await openPatrol(page, inspector, { taskId });
  };
  // Ends with the press, because what follows differs: the first time the inspector has to sign
  // off, the second time the tabs appear at once.
  const submit = async () => {
    await pressText(page, '预览报告');
    await expect(page.getByText('报告得分')).toBeVisible();
    await pressText(page, '提交报告');
  };

  await withdraw();
  // The phone is put at the shop before the report is sent, as signing off there follows directly.
  await page.evaluate(() => window.phone?.setPlace({ shopId: '1001' }));
  await submit();
  await press(page, '确定');
  await press(page, '开始人脸识别');
  await press(page, '本人');
  await press(page, '下一步');
  await photograph(page, '签离');
  await press(page, '确定');
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  // Asks anew at every call, and keeps the issues of one worksheet, so that those of the others do
  // not disturb the count: 1 after the first submission, 0 after the correction.
  const raised = async () =>
    (await toRectify(page.request, '10001', '1001')).filter(
      ({ worksheetName }: { worksheetName: string }) => worksheetName === '服务质量检查表',
    );
  expect(await raised()).toHaveLength(1);

  await withdraw();
  await pressText(page, '服务质量检查表');
  // Turns the one failed item of this worksheet into a passed one, which has to take its issue
  // away again.
  await item(page, '生熟分开存放').getByRole('checkbox', { name: '合格 (10分)' }).click();
  await submit();
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  expect(await raised()).toEqual([]);

  await open(page, inspector, 'ReportCenter');
  await page.getByRole('tab', { name: '巡检' }).click();
  const report = page.getByRole('button').filter({ hasText: name });
  // The corrected item no longer counts, while two failures elsewhere in the report remain.
  await expect(report).toContainText('2个未整改问题');
  // Three submissions and two withdrawals in turn: the sample comes submitted, and the test takes
  // it back and sends it twice.
  await expect(report).toContainText(/提交.*撤回.*提交.*撤回.*提交/);
});

test('a reviewer judges the items of a report and submits the review', async ({ page }) => {
  const { taskId } = await addPatrol(page.request, inspector, '门店点评');
  await openPatrol(page, inspector, { taskId, hasReview: true });
  await item(page, '生熟分开存放').getByRole('checkbox', { name: '不属实' }).click();
  await pressText(page, '判断有误');
  await pressText(page, '确定');
  for (const worksheet of ['食品安全检查表', '服务质量检查表', '设备设施检查表', '红线问题检查表']) {
    await pressText(page, worksheet);
    // This item was judged 不属实 above, and a press here would overturn that. In the other three
    // worksheets it is still open.
    if (worksheet !== '食品安全检查表')
      await item(page, '生熟分开存放').getByRole('checkbox', { name: '属实', exact: true }).click();
    await item(page, '洗手池有洗手液').getByRole('checkbox', { name: '属实', exact: true }).click();
  }
  await page.getByLabel('点评总结').fill('个别判断有误');
  await pressText(page, '预览报告');
  // Settles the items that were left without a judgement, here by taking them out of the score.
  await pressText(page, '设为"不适用"(不计分)');
  await expect(page.getByText(/：个别判断有误/)).toBeVisible();
  await pressText(page, '提交点评');
  await expect(page.getByRole('button', { name: '已点评' })).toBeVisible();
  expect(await infoOf(page.request, taskId)).toMatchObject({ reviewStatus: 'REVIEWED' });
});

test('the mouse drags the button for the photos out of the way without pressing it', async ({ page }) => {
  const { taskId } = await addPatrol(page.request, inspector, '到店巡检（免签到）');
  await openPatrol(page, inspector, { taskId });
  const button = page.getByRole('button', { name: '任务照片' });
  const { x = 0, y = 0 } = (await button.boundingBox()) ?? {};
  // Takes hold 30 pixels inside the button's corner and moves down from y + 30 to y + 280, which
  // is 250 pixels in 25 steps of 10, as a hand would. The check below is content with 200.
  await page.mouse.move(x + 30, y + 30);
  await page.mouse.down();
  await page.mouse.move(x + 30, y + 280, { steps: 25 });
  await page.mouse.up();
  await expect.poll(async () => (await button.boundingBox())?.y).toBeGreaterThan(y + 200);
  // Had letting go opened the gallery, it would have had the time of this press to appear, so its
  // absence afterwards means something.
  await pressText(page, '红线问题检查表');
  await expect(page.getByRole('heading', { name: '任务图库' })).toBeHidden();
});
