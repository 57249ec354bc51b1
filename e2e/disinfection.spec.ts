/** A shop reports pests; brand staff turns that down or sends a company, whose staff does the work and signs for it. */
import { type APIRequestContext, expect, type Page, test } from '@playwright/test';
import { logIn, openLogin } from './logIn';
import { goBack, loseReply, open, photograph, press, scrollTo } from './steps';

test.use({ permissions: ['camera'] });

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
  // One row of the first page is enough. The shop's login is used whoever is on screen, so the
  // main test can also check the company's progress with this.
  const data = { pageNo: 1, pageSize: 1, shopId: '1001' };
  const answer = await request.post('/qv-api/shop/disinfection/task/list-page-app', { data, headers });
  return (await answer.json()).result.data[0];
};

/** Adds a photo to a form from the menu that its tile opens. */
const addPhoto = async (page: Page, source: string) => {
  await press(page, '添加');
  await page.getByText(source, { exact: true }).click();
  await page.getByTitle('拍照').click();
  // The delete button appears with the photo, so whoever calls this can submit right away without
  // losing it.
  await expect(page.getByLabel('删除')).toBeVisible();
};

/** Describes something with a text and a photo, and sends it. */
const describe = async (page: Page, text: string) => {
  await page.getByPlaceholder(/输入详细的情况说明/).fill(text);
  await addPhoto(page, '拍照');
  await press(page, '提交');
};

/** Presses a button of the issue in which a text stands, wherever its list has it. */
const pressIn = (page: Page, text: string, name: string) => {
  const button = page.getByRole('button', { name, exact: true });
  // Each enclosing div that holds both the text and the button matches. Outer ones come first in
  // the document, so the last is the closest around them and leaves out the buttons of other
  // issues.
  return page.locator('div').filter({ hasText: text }).filter({ has: button }).last().locator(button).click();
};

/**
 * Takes the last tab list, since a page may hold several at once.
 */
const openTab = (page: Page, name: string) =>
  page.getByRole('tablist').last().getByRole('tab', { name, exact: true }).click();

/** Has the shop ask for a disinfection, with a photo, and gives the task. */
const report = async (page: Page, request: APIRequestContext, explanation: string) => {
  await openTab(page, '任务');
  await page.getByText('任务中心', { exact: true }).click();
  await page.getByRole('tab', { name: '紧急消杀' }).click();
  await page.getByText('发起紧急消杀任务').click();
  await page.getByRole('checkbox', { name: '发现鼠迹' }).click();
  await page.getByRole('checkbox', { name: '其他' }).click();
  await page.getByLabel('情况说明').fill(explanation);
  await addPhoto(page, '相机拍摄');
  await press(page, '确定');
  // Waits for the creation before asking for the newest task, which would otherwise be an earlier
  // one.
  await expect(page.getByText('创建成功')).toBeVisible();
  return newest(request);
};

const openSchedule = async (page: Page) => {
  await logIn(page, '20001');
  await page.getByRole('tab', { name: '日程' }).click();
  // The tabs carry a count in their names, such as 今日任务 (3), so they are found by pattern and not
  // by the full name.
  await page.getByRole('tab', { name: /^今日任务 \(\d+\)$/ }).click();
  await page.getByRole('tab', { name: /^消杀任务/ }).click();
};

test('a request that is turned down tells the shop why', async ({ page, request }) => {
  // The request is made through the backend, as this test is about the refusal and not the form.
  const headers = { 'User-Token': await openLogin(request, '10001') };
  const data = { shopId: '1001', positiveSituations: ['发现鼠迹'] };
  await request.post('/qv-api/shop/disinfection/task/exigency-reported', { data, headers });
  await openSchedule(page);
  await page.getByRole('button', { name: '驳回', exact: true }).first().click();
  await page.getByRole('checkbox', { name: '重复申请' }).click();
  await page.getByLabel('备注').fill('已有任务');
  const rejection = page.waitForRequest((sent) => sent.url().endsWith('/corp/disinfection/reject'));
  await press(page, '确定');
  // The first row need not be the request made above, so the id is taken from what the app really
  // sends. The shop then opens exactly the task that was turned down.
  const { taskId } = (await rejection).postDataJSON();
  await expect(page.getByText('驳回成功')).toBeVisible();

  await open(page, '10001', 'CreateDisinfection', { taskId });
  await expect(page.getByText('驳回原因：重复申请')).toBeVisible();
  await expect(page.getByText('驳回备注：已有任务')).toBeVisible();
});

/** Fails the first item of the task on screen, with all that such a finding needs. */
const failFirstItem = async (page: Page, remark: string) => {
  await page
    .getByRole('checkbox', { name: /^不合格/ })
    .first()
    .click();
  await page.getByRole('checkbox', { name: '灶台下方' }).click();
  await page.getByPlaceholder(/输入详细的情况说明/).fill(remark);
  await page.getByText('需工程封堵').click();
  // Pressed once without a photo on purpose: the form must ask for one and keep what was entered.
  await press(page, '确定');
  await expect(page.getByText('请上传照片或视频')).toBeVisible();
  await addPhoto(page, '拍照');
  await press(page, '确定');
  await expect(page.getByRole('button', { name: remark })).toBeVisible();
};

const signByHand = async (page: Page) => {
  // Gives null while the area is not visible; the error then says so, instead of a failure over
  // missing coordinates.
  const area = await page.getByLabel('签名区域').boundingBox();
  if (!area) throw new Error('nowhere to sign');
  await page.mouse.move(area.x + 40, area.y + 80);
  await page.mouse.down();
  // Eight steps make the pointer travel 20 by 10 pixels at a time, so that the area sees a stroke
  // and not one jump.
  await page.mouse.move(area.x + 200, area.y + 160, { steps: 8 });
  await page.mouse.up();
  await press(page, '提交');
};

test("a shop's request is assigned, worked, reported, put right and audited", async ({
  browser,
  request,
}) => {
  // Each user has a phone of their own.
  const newPhone = async () => (await browser.newContext()).newPage();
  const shop = await newPhone();
  const brand = await newPhone();
  const company = await newPhone();

  await logIn(shop, '10001');
  // Keeps the id, so that the later checks prove it is this task that goes on to RUNNING and
  // COMPLETE.
  const { id } = await report(shop, request, '后厨有异味');

  await openSchedule(brand);
  await brand.getByRole('button', { name: '去分配' }).first().click();
  await expect(brand.getByText('后厨有异味')).toBeVisible();
  // Tried without a company first: the app has to ask for one instead of assigning.
  await press(brand, '分配');
  await expect(brand.getByText('请选择消杀公司')).toBeVisible();
  await brand.getByRole('button', { name: /消杀公司/ }).click();
  await brand.getByText('确认', { exact: true }).click();
  await expect(brand.getByRole('button', { name: '消杀公司 洁安消杀服务有限公司' })).toBeVisible();
  await press(brand, '分配');
  await expect(brand.getByText('分配成功')).toBeVisible();

  await logIn(company, '30001');
  // Puts the company's phone at the shop before signing in there.
  await company.evaluate(() => window.phone?.setPlace({ shopId: '1001' }));
  await expect(company.getByRole('tab', { name: '数据' })).toBeVisible();
  await openTab(company, '任务');
  await company.getByRole('button', { name: '签到' }).first().click();
  await sign(company, '签到');
  await expect(company.getByRole('button', { name: '预览报告' })).toBeVisible();
  expect(await newest(request)).toMatchObject({ id, taskStatus: 'RUNNING' });

  // Tried too early on purpose: two required items are open. One is then failed and one passed,
  // which lets the second attempt below go through.
  await press(company, '预览报告');
  await expect(company.getByText('有2个必检项未填写，请补充完整后再预览报告。')).toBeVisible();
  await failFirstItem(company, '灶台下方有蟑螂');
  await company.getByRole('checkbox', { name: '合格（不扣分）' }).first().click();
  await expect(company.getByRole('tab', { name: '虫害痕迹(2/3)' })).toBeVisible();
  await press(company, '任务照片');
  await press(company, '上传');
  await company.getByText('相机拍摄').click();
  await company.getByTitle('拍照').click();
  await expect(company.getByLabel('图片')).toBeVisible();
  await goBack(company);

  await press(company, '预览报告');
  await company.getByText('设为“合格”(得满分)').click();
  // Of eight items one was failed and one passed by hand; the choice above passes the other six,
  // which makes 7/8.
  await expect(company.getByText('合格项 7/8')).toBeVisible();
  await company.getByLabel('总结').fill('已完成消杀');
  await press(company, '提交报告');
  // The signature comes first and the signing out after it; only then is the report final and its
  // button gone.
  await signByHand(company);
  await sign(company, '签离');
  await expect(company.getByText('已完成', { exact: true }).last()).toBeVisible();
  await expect(company.getByText('电子签名', { exact: true }).last()).toBeVisible();
  await expect(company.getByRole('button', { name: '提交报告' })).toBeHidden();
  expect(await newest(request)).toMatchObject({ id, taskStatus: 'COMPLETE' });

  // Used for both rounds of the repair. The count is still 1 in the second, because the company's
  // refusal leaves the issue open.
  const openIssues = async () => {
    await shop.getByText('共1个未整改项').click();
    await shop.getByRole('tab', { name: '待整改' }).click();
  };
  await goBack(shop);
  await openTab(shop, '首页');
  await shop.getByText('食安档案', { exact: true }).click();
  await shop.getByText('消杀报告', { exact: true }).last().click();
  await shop.getByText('紧急消杀', { exact: true }).first().click();
  await openIssues();
  await shop.getByRole('button', { name: '整改', exact: true }).first().click();
  await describe(shop, '洞口已封堵');
  await expect(shop.getByText('提交反馈成功')).toBeVisible();

  await goBack(company);
  await goBack(company);
  await company.getByRole('tab', { name: '待办整改' }).click();
  // Found by the remark that failFirstItem entered, since the list may hold issues from other
  // reports.
  await pressIn(company, '灶台下方有蟑螂', '驳回');
  await describe(company, '封堵不严');
  await expect(company.getByText('审核驳回成功')).toBeVisible();

  await goBack(shop);
  await openIssues();
  // The reason for the refusal stands in the issue's history, which is folded at first.
  await shop.getByText('展开', { exact: true }).first().click();
  await expect(shop.getByText('封堵不严')).toBeVisible();
  await shop.getByRole('button', { name: '整改', exact: true }).first().click();
  await describe(shop, '已重新封堵');
  await expect(shop.getByText('提交反馈成功')).toBeVisible();

  // Goes to the other tab and back, so that the list is shown anew with the shop's second answer.
  await company.getByRole('tab', { name: '待办任务' }).click();
  await company.getByRole('tab', { name: '待办整改' }).click();
  await pressIn(company, '灶台下方有蟑螂', '审核通过');
  await describe(company, '已到店确认');
  await expect(company.getByText('审核通过成功')).toBeVisible();

  await goBack(shop);
  // The count falls to 0 only with the company's approval, not when the shop answers.
  await shop.getByText('共0个未整改项').click();
  await shop.getByRole('tab', { name: '已整改' }).click();
  await shop.getByText('展开', { exact: true }).first().click();
  await expect(shop.getByText('已到店确认')).toBeVisible();
});

test('a shop puts right what was found, and the company passes it though the reply is lost', async ({
  page,
  request,
}) => {
  const headers = { 'User-Token': await openLogin(request, '30001') };
  const data = { pageNo: 1, pageSize: 50, disinfectionType: 'EXIGENCY', shopIds: ['1001'] };
  const answer = await request.post('/qv-api/common/disinfection/report/app-page', { data, headers });
  const reports: { id: number; reportNoReformCount: number; waitAuditCount: number }[] = (await answer.json())
    .result.data;
  // The oldest is a sample: its issue has a history to unfold.
  const found = reports.findLast((each) => each.reportNoReformCount > each.waitAuditCount);
  // The report chosen has more open issues than ones awaiting audit, so the shop still has
  // something to repair: 2 open with 1 waiting would do, 1 and 1 would not.
  const params = { taskId: found?.id, shopId: '1001', disinfectionType: 'EXIGENCY' };
  // The time makes the text unique, so answers from earlier runs cannot be taken for this one,
  // neither when it is approved nor when it must be gone.
  const answered = `洞口已封堵 ${Date.now()}`;

  await open(page, '10001', 'ReportRectification', params);
  await page.getByRole('tab', { name: '待整改' }).click();
  await press(page, '整改');
  await describe(page, answered);
  await expect(page.getByText('提交反馈成功')).toBeVisible();

  // Set without a limit, so no approval gets its reply, however often it is tried. The app must
  // still report success and drop the issue.
  await page.route('**/issue/passRectification', loseReply);
  await open(page, '30001', 'RectificationFeedBack', { type: 'allIssue' });
  await page.getByText('展开', { exact: true }).first().click();
  await pressIn(page, answered, '审核通过');
  await describe(page, '已到店确认');
  await expect(page.getByText('审核通过成功')).toBeVisible();
  await expect(page.getByText(answered)).toHaveCount(0);
});

test('a short report is there to its end as soon as it opens, and ends there', async ({ page }) => {
  // A low window, so that the end of the report lies outside the first view.
  await page.setViewportSize({ width: 360, height: 640 });
  await logIn(page, '30001');
  await openTab(page, '报告');
  await page.getByText('1002 上海徐家汇店').first().click();
  const last = page.getByText('灭蝇灯数量和位置');
  // Waits only for the item to exist, not to be seen: it has to be there before anybody scrolls.
  await last.waitFor({ state: 'attached' });
  // Climbs from the item to the nearest ancestor that scrolls and gives the full height of its
  // content, or undefined if none does.
  const length = () =>
    last.evaluate((item) => {
      let list: Element | null = item;
      while (list && !/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement;
      return list?.scrollHeight;
    });
  const opened = await length();
  await last.scrollIntoViewIfNeeded();
  // Wheel events go to what lies under the pointer, so it is put over the report first. The turn
  // is far longer than needed, to try to get past the end.
  await page.mouse.move(250, 400);
  await page.mouse.wheel(0, 5000);
  await expect(last).toBeInViewport();
  // The same height as before the scrolling shows that nothing was added or taken away on the way
  // down.
  expect(await length()).toBe(opened);
});

test('a long list shows the same item when the user comes back from the photos', async ({ page }) => {
  await logIn(page, '30001');
  await openTab(page, '任务');
  await page.mouse.move(290, 500);
  const task = page.getByText('1006 杭州滨江店');
  await scrollTo(page, task);
  await task.click();
  // Brings the pointer over the opened task's list before scrolling on, as it was placed for the
  // list of tasks above.
  await page.getByText('第1区1号点位无虫害痕迹').hover();
  const point = page.getByText('第4区4号点位无虫害痕迹');
  await scrollTo(page, point);
  await point.scrollIntoViewIfNeeded();
  await press(page, '任务照片');
  // Makes sure that the photos are open; going back too early could leave the task itself.
  await page.getByRole('button', { name: '上传' }).waitFor();
  await goBack(page);
  await expect(point).toBeInViewport();
});
