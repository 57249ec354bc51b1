/** A shop puts right what a patrol has found, and brand staff decides on it. */
import { type APIRequestContext, expect, test } from '@playwright/test';
import { logInAtScreen, openLogin } from './logIn';
import { goBack, notify, open, press, refuse, scrollTo, stopClock, unused } from './steps';

test.use({ permissions: ['camera'] });

/** How many rectifications of patrols wait for a decision, as the entry screen counts them. */
const waiting = async (request: APIRequestContext) => {
  const headers = { 'User-Token': await openLogin(request, '20001') };
  // A span of a hundred years, so that no rectification is left out for its date.
  const data = { beginDate: '2000-01-01T00:00:00Z', endDate: '2100-01-01T00:00:00Z' };
  const answer = await request.post('/jx-api/corp/app/rectification/task', { data, headers });
  return (await answer.json()).data.patrolTask as number;
};

test('a shop answers a rectification, is sent back, and answers so that it passes', async ({
  page,
  request,
}) => {
  // Account and shop belong together: the account answers, and the shop's number finds the card in
  // the lists of both sides.
  const [account, shopId] = unused(['10003', '1003'], ['10001', '1001']);
  // The samples already hold some that wait, so the counts below are compared with this one: one
  // more after the answer, the same again after the decision.
  const before = await waiting(request);
  const item = '冷藏柜内食品加盖存放，生熟分开';
  // Shop and item together pick out one card, on the shop's page as well as on that of brand
  // staff.
  const card = () => page.getByTestId('rectification').filter({ hasText: shopId }).filter({ hasText: item });

  // Used for both answers. It submits without a photo first, which has to be refused, and then
  // again with the text still in place.
  const answer = async (text: string) => {
    await open(page, account, 'TaskCenterScreen');
    await page.getByRole('tab', { name: '整改任务' }).click();
    await card().getByRole('button', { name: '整改', exact: true }).click();
    await page.getByPlaceholder(/输入详细的情况说明/).fill(text);
    await press(page, '提交');
    await expect(page.getByText('照片不能为空')).toBeVisible();
    await press(page, '添加');
    await page.getByText('相机拍摄').click();
    await page.getByTitle('拍照').click();
    // The photo has to be in the form before it is submitted again, or the same refusal would
    // follow.
    await expect(page.getByLabel('删除')).toBeVisible();
    await press(page, '提交');
    await expect(page.getByText('提交成功')).toBeVisible();
    await expect(card().getByText('待审核')).toBeVisible();
  };

  const review = async () => {
    await open(page, '20001', 'TaskRectification', { roleCategory: 'CORP' });
    await page.getByText('到店巡检整改任务（新）').click();
    await expect(card()).toBeVisible();
  };

  await answer('已加盖');
  expect(await waiting(request)).toBe(before + 1);

  await review();
  await card().getByRole('button', { name: '驳回' }).click();
  await page.getByPlaceholder(/输入详细的情况说明/).fill('照片里看不到第二层');
  await press(page, '提交');
  await expect(page.getByText('驳回成功')).toBeVisible();
  // A decided rectification leaves the list of brand staff; the shop finds it under its own tasks
  // again and can answer anew.
  await expect(card()).toHaveCount(0);

  await answer('第二层也已处理');
  await review();
  // The reason of the first round is folded away, and has to be kept after the second answer.
  await card().getByText('展开全部').click();
  await expect(card().getByText('照片里看不到第二层')).toBeVisible();
  await card().getByRole('button', { name: '审核通过' }).click();
  await press(page, '确定');
  await expect(card()).toHaveCount(0);
  // One answer was added and decided, so the count is where it began.
  expect(await waiting(request)).toBe(before);
  await goBack(page);
  await expect(page.getByText('到店巡检整改任务（新）')).toBeVisible();
});

test('what was written and photographed when the login expired is there after the next one', async ({
  page,
}) => {
  const [account, form, params] = ['10003', 'TaskFeedbackScreen', { id: 'expired' }];
  await open(page, account, form, params);
  await page.getByPlaceholder(/输入详细的情况说明/).fill('已加盖');
  await press(page, '添加');
  await page.getByText('相机拍摄').click();
  // For this page alone: other tests have the same user.
  await page.route('**/file/upload/image', (route) => route.fulfill({ status: 401, json: {} }), { times: 1 });
  // The press that takes the photo is handed over as the step that brings up the login: its upload
  // is answered with 401.
  await logInAtScreen(page, account, () => page.getByTitle('拍照').click());
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  // Opened with the same id as before, since it is this form whose text and photo are expected
  // back.
  await notify(page, form, params);
  await expect(page.getByPlaceholder(/输入详细的情况说明/)).toHaveValue('已加盖');
  // The route above answered one request only, so this attempt reaches the service.
  await page.getByText('点击重试').click();
  await expect(page.getByText('上传失败')).toBeHidden();
  await expect(page.getByLabel('删除')).toBeVisible();
});

test('a second press of an impatient thumb does not send the form that the first one opened', async ({
  page,
}) => {
  // Collects the remark of every rejection that is sent. The requests are refused in the page, so
  // the service's data stays as it is for other tests.
  const sent: unknown[] = [];
  await page.clock.install();
  await page.route('**/rejectRectification', (route) => {
    sent.push(route.request().postDataJSON().remark);
    return refuse(route);
  });
  await open(page, '20001', 'TaskRectification', { roleCategory: 'CORP' });
  await page.getByText('视频巡检整改任务（新）').click();
  const button = page.getByRole('button', { name: '驳回' }).nth(1);
  // Where the form has its own button.
  await button.evaluate((element) => element.scrollIntoView({ block: 'end' }));
  const place = await button.boundingBox();
  // Pressing at a made-up place would let the test pass without having tried anything.
  if (!place) throw new Error('the button is out of sight');
  const [x, y] = [place.x + place.width / 2, place.y + place.height / 2];
  await stopClock(page);
  await page.mouse.click(x, y);
  const remark = page.getByPlaceholder(/输入详细的情况说明/);
  await remark.waitFor();
  // The form is there, but just 300 ms have passed on the page's clock when the second press falls
  // on the same spot.
  await page.clock.runFor(300);
  await page.mouse.click(x, y);
  await page.clock.resume();
  await remark.fill('看不清');
  await press(page, '提交');
  // The answer is awaited first, so that the request is sure to be recorded. A form sent by the
  // second press would have added an entry of its own before 看不清.
  await expect(page.getByText('服务器繁忙')).toBeVisible();
  expect(sent).toEqual(['看不清']);
});

test('a list that was left before it came to rest is still there afterwards', async ({ page }) => {
  await page.clock.install();
  await open(page, '20001', 'RectificationTask');
  const buttons = page.getByRole('button', { name: '驳回', exact: true });
  await buttons.first().hover();
  // So far down that the list does not keep it for who looks at its top.
  const far = buttons.nth(21);
  await scrollTo(page, far);
  await stopClock(page);
  // Scrolls there, and presses at once.
  await far.click();
  await page.getByPlaceholder(/输入详细的情况说明/).waitFor();
  // Gives timers that the list left running a second to fire while the form covers it.
  await page.clock.runFor(1000);
  await goBack(page);
  // Finding the button again is not enough: the list may still move while it draws, so two more
  // seconds pass before its place is checked.
  await far.waitFor();
  // Only now the list draws what its place asks for.
  await page.clock.runFor(2000);
  await expect(far).toBeInViewport();
});
