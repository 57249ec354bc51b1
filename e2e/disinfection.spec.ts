/** A shop reports pests; brand staff turns that down or sends a company, whose staff does the work and signs for it. */
import { type APIRequestContext, expect, type Page, test } from '@playwright/test';
import { logIn, openLogin } from './logIn';
import { open, photograph, press } from './steps';

test.use({ permissions: ['camera'] });
test.setTimeout(120_000);

const sign = async (page: Page, verb: string) => {
  await photograph(page, verb);
  await press(page, '确定');
};

interface Task {
  id: number;
  taskStatus: string;
}

/** The shop's newest request. */
const newest = async (request: APIRequestContext): Promise<Task> => {
  const headers = { 'User-Token': await openLogin(request, '10001') };
  const data = { pageNo: 1, pageSize: 1, shopId: '1001' };
  const answer = await request.post('/qv-api/shop/disinfection/task/list-page-app', { data, headers });
  const { result, data: page = result } = await answer.json();
  return page.data[0];
};

/** Has the shop ask for a disinfection, with a photo, and gives the task. */
const report = async (page: Page, request: APIRequestContext, explanation: string) => {
  await open(page, '10001', 'CreateDisinfection');
  await page.getByRole('checkbox', { name: '发现鼠迹' }).click();
  await page.getByRole('checkbox', { name: '其他' }).click();
  await page.getByLabel('情况说明').fill(explanation);
  await press(page, '添加');
  await page.getByText('相机拍摄').click();
  await page.getByTitle('拍照').click();
  await expect(page.getByLabel('删除')).toBeVisible();
  await press(page, '确定');
  await expect(page.getByText('创建成功')).toBeVisible();
  return newest(request);
};

const openSchedule = async (page: Page) => {
  await logIn(page, '20001');
  await page.getByRole('tab', { name: '日程' }).click();
  await page.getByRole('tab', { name: /^今日任务 \(\d+\)$/ }).click();
  await page.getByRole('tab', { name: /^消杀任务/ }).click();
};

test('a request that is turned down tells the shop why', async ({ page, request }) => {
  const headers = { 'User-Token': await openLogin(request, '10001') };
  const data = { shopId: '1001', positiveSituations: ['发现鼠迹'] };
  await request.post('/qv-api/shop/disinfection/task/exigency-reported', { data, headers });
  await openSchedule(page);
  await page.getByRole('button', { name: '驳回', exact: true }).first().click();
  await page.getByRole('checkbox', { name: '重复申请' }).click();
  await page.getByLabel('备注').fill('已有任务');
  const rejection = page.waitForRequest((sent) => sent.url().endsWith('/corp/disinfection/reject'));
  await press(page, '确定');
  const { taskId } = (await rejection).postDataJSON();
  await expect(page.getByText('驳回成功')).toBeVisible();

  await open(page, '10001', 'CreateDisinfection', { taskId });
  await expect(page.getByText('驳回原因：重复申请')).toBeVisible();
  await expect(page.getByText('驳回备注：已有任务')).toBeVisible();
});

test('a company is sent, signs in, and signs out with a signed report', async ({ page, request }) => {
  const { id } = await report(page, request, '后厨有异味');
  await open(page, '20001', 'EmergencySituation', { id });
  await expect(page.getByText('后厨有异味')).toBeVisible();
  await press(page, '分配');
  await expect(page.getByText('请选择消杀公司')).toBeVisible();
  await page.getByRole('button', { name: /消杀公司/ }).click();
  await page.getByText('确认', { exact: true }).click();
  await expect(page.getByRole('button', { name: '消杀公司 洁安消杀服务有限公司' })).toBeVisible();
  await press(page, '分配');
  await expect(page.getByText('分配成功')).toBeVisible();

  await open(page, '30001', 'DisinfectionTaskDetail', { id });
  await page.evaluate(() => window.phone?.setPlace({ shopId: '1001' }));
  await press(page, '签到');
  await sign(page, '签到');
  await expect(page.getByRole('button', { name: '预览报告' })).toBeVisible();
  expect(await newest(request)).toMatchObject({ id, taskStatus: 'RUNNING' });

  await page.evaluate((extras) => window.phone?.notify(extras), {
    appJump: 'app' as const,
    url: 'ReportDetail',
    params: { id },
  });
  await page.getByLabel('总结').fill('已完成消杀');
  await press(page, '提交报告');
  const area = await page.getByLabel('签名区域').boundingBox();
  if (!area) throw new Error('nowhere to sign');
  await page.mouse.move(area.x + 40, area.y + 80);
  await page.mouse.down();
  await page.mouse.move(area.x + 200, area.y + 160, { steps: 8 });
  await page.mouse.up();
  await press(page, '提交');
  await sign(page, '签离');
  await expect(page.getByText('已完成', { exact: true }).last()).toBeVisible();
  await expect(page.getByText('电子签名', { exact: true }).last()).toBeVisible();
  await expect(page.getByRole('button', { name: '提交报告' })).toBeHidden();
  expect(await newest(request)).toMatchObject({ id, taskStatus: 'COMPLETE' });
});

test('a shop puts right what was found, and the company passes it though the reply is lost', async ({
  page,
  request,
}) => {
  const headers = { 'User-Token': await openLogin(request, '30001') };
  const data = { pageNo: 1, pageSize: 50, disinfectionType: 'EXIGENCY', shopIds: ['1001'] };
  const answer = await request.post('/qv-api/common/disinfection/report/app-page', { data, headers });
  const reports: { id: number; reportNoReformCount: number }[] = (await answer.json()).result.data;
  const found = reports.find(({ reportNoReformCount }) => reportNoReformCount > 0);
  const params = { taskId: found?.id, shopId: '1001', disinfectionType: 'EXIGENCY' };
  const answerWith = async (text: string, button: string) => {
    await press(page, button);
    await page.getByPlaceholder(/输入详细的情况说明/).fill(text);
    await press(page, '添加');
    await page.getByText('拍照', { exact: true }).click();
    await page.getByTitle('拍照').click();
    await expect(page.getByLabel('删除')).toBeVisible();
    await press(page, '提交');
  };

  await open(page, '10001', 'ReportRectification', params);
  await page.getByRole('tab', { name: '待整改' }).click();
  await answerWith('洞口已封堵', '整改');
  await expect(page.getByText('提交反馈成功')).toBeVisible();

  await page.route('**/issue/passRectification', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await open(page, '30001', 'RectificationFeedBack', { type: 'allIssue' });
  await page.getByText('展开', { exact: true }).last().click();
  await expect(page.getByText('洞口已封堵')).toBeVisible();
  await answerWith('已到店确认', '审核通过');
  await expect(page.getByText('审核通过成功')).toBeVisible();
  await expect(page.getByText('洞口已封堵')).toHaveCount(0);
});
