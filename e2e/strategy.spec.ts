/** A shop assistant carries out a task of the task service, on a network that fails now and then. */
import { type APIRequestContext, expect, type Page, test } from '@playwright/test';
import { openLogin } from './logIn';
import { enterExpiry, item } from './selfCheckTask';
import { loseReply, open, pressText, refuse } from './steps';

// The photo in the first worksheet comes from the app's own camera, which the browser must be
// allowed to use before the page asks.
test.use({ permissions: ['camera'] });
// The android and ios tests share an account and a shop. Each asks for a task of its own and works
// by its id, so they can run side by side.
test.describe.configure({ mode: 'parallel' });

/** The shop of a user whom no other test has answer these tasks. */
const account = '10003';
const shopId = '1003';

/**
 * Asks the development endpoint for a task made from the sample and returns its id, by which the
 * screen, the report and the checks find it again.
 */
const addTask = async (request: APIRequestContext, sample: string): Promise<number> => {
  const answer = await request.post('/dev/strategy-task', { form: { shopId, sample } });
  return (await answer.json()).taskId;
};

/**
 * Waits for the task's number before returning, so the steps that follow cannot land on the screen
 * shown before.
 */
const openTask = async (page: Page, taskId: number, os: string) => {
  await open(page, account, 'SelfTaskDetailStrategy', { taskId }, `/?os=${os}`);
  await expect(page.getByText(`任务单号：${taskId}`)).toBeVisible();
};

for (const os of ['android', 'ios']) {
  test(`a strategy task is answered and submitted once on ${os}`, async ({ page }) => {
    const taskId = await addTask(page.request, '策略自检');
    await openTask(page, taskId, os);
    const submits: string[] = [];
    page.on('request', (request) => {
      // Keeps what follows task/self/ in addresses that end in submit: "worksheet/submit" for a
      // worksheet, "submit" for the task. Other requests give no match, and the empty list leaves
      // path undefined.
      const [, path] = request.url().match(/task\/self\/(.*submit)$/) ?? [];
      if (path) submits.push(path);
    });

    // Must be in place before the first answer is given. It refuses one save, which brings up 未保存,
    // and lets later saves through.
    await page.route('**/task/self/item/save', refuse, { times: 1 });
    await item(page, '冷藏柜温度').getByRole('checkbox', { name: '不合格' }).click();
    await pressText(page, '温度偏高');
    await expect(page.getByText('未保存')).toBeVisible();
    await page.getByPlaceholder('请填写温度').fill('6 度');
    await pressText(page, '提交，并执行下一份');
    await pressText(page, '去完成');

    await page.getByLabel('添加').last().click();
    await pressText(page, '相机拍摄');
    await page.getByTitle('拍照').click();
    // Until the camera has closed, it takes what is typed.
    await expect(page.getByTitle('拍照')).toBeHidden();
    await page.getByPlaceholder('请填写极性组分检测值').last().fill('18');
    // The service stores this worksheet although the app sees a broken request. A second sending
    // would show up as a fourth worksheet/submit below.
    await page.route('**/task/self/worksheet/submit', loseReply, { times: 1 });
    await pressText(page, '确认');

    await item(page, '桌椅地面').getByRole('checkbox', { name: '合格', exact: true }).click();
    await pressText(page, '提交，并执行下一份');
    await enterExpiry(page, '原味鸡', 1);
    await expect(page.getByText('效期正常')).toBeVisible();
    await pressText(page, '提交');
    // Each reason is offered more than once: the first 缺货 and the second 未售 belong to different
    // products, which the report confirms as STOCKOUT and then UNSOLD.
    for (const reason of ['缺货', '未售'])
      await page
        .getByText(reason)
        .nth(reason === '缺货' ? 0 : 1)
        .click();
    await page.route('**/task/self/submit', refuse, { times: 1 });
    await pressText(page, '确认');
    await expect(page.getByText('服务器繁忙')).toBeVisible();
    await pressText(page, '确认');
    // The task lay hidden before: its screen has gone with the one above it.
    await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
    // Three worksheets are sent once each, then the task twice: the refused attempt and its
    // repeat.
    expect(submits).toEqual([...Array(3).fill('worksheet/submit'), 'submit', 'submit']);

    const headers = { 'User-Token': await openLogin(page.request, account) };
    const query = `id=${taskId}&hasReview=false&hasReviewReport=false`;
    const reply = await page.request.get(`/jx-api/common/report/worksheet/items?${query}`, { headers });
    const [kitchen, hall, expiry] = (await reply.json()).result.data;
    // Puts the answers of a worksheet's categories into one list, so an index counts items across
    // categories. An item without an answer stays as undefined and keeps its place.
    const answersOf = ({ data }: { data: { data: { data?: object }[] }[] }) =>
      data.flatMap((category) => category.data.map((each) => each.data));
    expect(answersOf(kitchen)[0]).toMatchObject({
      itemJudge: false,
      itemReason: ['温度偏高'],
      itemRemark: '6 度',
    });
    // An array must match in length too, so this asks for exactly one picture on the fourth item.
    expect(answersOf(kitchen)[3]).toMatchObject({ itemImages: [{}] });
    expect(answersOf(hall)[0]).toMatchObject({ itemJudge: true });
    expect(answersOf(expiry)).toMatchObject([
      { validityStatus: 'FILLED' },
      { validityStatus: 'STOCKOUT' },
      { validityStatus: 'UNSOLD' },
    ]);
  });
}
