/** The home of shop staff and that of brand staff: everything on them leads where it says. */
import { expect, type Locator, type Page, test } from '@playwright/test';
import { logIn } from './logIn';
import { goBack, open, stopClock, unused } from './steps';

test.describe.configure({ mode: 'parallel' });

/** Where a press leads: to a screen by its title, to a companion page, or to another tab. */
type Goal = { title: string } | { url: string } | { tab: string };

/**
 * A string has to match the whole name, so 食安档案 does not also find 食安档案（新）, and two matches would
 * fail the press. A pattern goes by its own anchors instead.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' });

/**
 * Each goal ends with the home in view again, which the next entry of a walk needs: a tab is left
 * by a press on 首页, a screen or companion page by the way back.
 */
const arrive = async (page: Page, goal: Goal) => {
  if ('tab' in goal) {
    await expect(page.getByRole('tab', { name: goal.tab, selected: true, exact: true })).toBeVisible();
    await page.getByRole('tab', { name: '首页' }).click();
    return;
  }
  // The address of a companion page is compared only in part: the goal /recruit asks for a src
  // that holds #/recruit, whatever stands before or after it.
  const sign =
    'title' in goal
      ? page.getByRole('heading', { name: goal.title, exact: true })
      : page.locator(`iframe[title=web-view][src*="#${goal.url}"]`);
  await expect(sign).toBeVisible();
  await goBack(page);
  await expect(sign).toBeHidden();
};

/**
 * The ways are walked in the given order. A locator looks for its element only when it is used, so
 * .first() and .last() count what the home shows at that moment, not when the list was made.
 */
const walk = async (page: Page, ways: [Locator, Goal][]) => {
  for (const [entry, goal] of ways) {
    await test.step(`${entry}`, async () => {
      await entry.click();
      await arrive(page, goal);
    });
  }
};

test('a shop manager reaches everything from the home', async ({ page }) => {
  await logIn(page, '10001');
  await expect(button(page, '食安档案（新）')).toBeVisible();
  for (const name of ['财务管理', '团队管理', '全部功能']) await expect(button(page, name)).toBeDisabled();
  await walk(page, [
    [button(page, '数据看板'), { url: '/boards/select' }],
    [button(page, '视频监控'), { title: '视频监控查看须知' }],
    [button(page, '招聘管理'), { url: '/recruit' }],
    [button(page, '食安档案'), { title: '食安档案' }],
    [button(page, '食安档案（新）'), { title: '食安档案-策略' }],
    [button(page, '货物管理'), { title: '货物管理' }],
    [button(page, '外卖推广'), { url: '/flow/index' }],
    [button(page, '1001 上海南京东路店'), { title: '选择门店' }],
    [button(page, /^通知/), { title: '通知' }],
    [button(page, '去更新'), { title: '1001 上海南京东路店' }],
    [button(page, /^待办任务/), { tab: '任务' }],
    [button(page, /^\d{4}\/\d\d\/\d\d-/).first(), { title: '诊断明细' }],
    [button(page, /^\d{4}\/\d\d\/\d\d-/).last(), { title: '诊断明细' }],
    [button(page, /^整改任务/), { tab: '任务' }],
    [page.getByText(/自检 点评不合格/).first(), { url: '/self/reportdetail?taskId=' }],
  ]);
  // Stands outside the walk because arrive looks for a frame titled web-view, and this one is
  // titled repair.
  await button(page, '门店报修').click();
  await expect(page.locator('iframe[title=repair]')).toBeVisible();
});

test('an entry opens at a press also as the blocks below it come', async ({ page }) => {
  // Holds back the request for the alerts until it is called. The promise hands over its resolve
  // at once, so the empty function is replaced before the route can wait on it.
  let answer = () => {};
  const answered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/license/alerts?*', async (route) => {
    await answered;
    await route.continue();
  });
  await logIn(page, '10001');
  const entry = button(page, '食安档案');
  await expect(button(page, /^整改任务/)).toBeVisible();
  const { x = 0, y = 0 } = (await entry.boundingBox()) ?? {};
  answer();
  // x and y were taken before the answer was let go. If the new block had pushed the entry away,
  // the press below would miss it and 食安档案 would not open.
  await button(page, '去更新').waitFor();
  // Where it stands: a click on the element itself would wait until it takes one.
  await page.mouse.click(x + 10, y + 10);
  await arrive(page, { title: '食安档案' });
});

test('the home follows the shop; a material that is gone leaves it, and a closed reminder too', async ({
  page,
}) => {
  // Each row belongs together: a shop, its name and its figures by business day and by calendar
  // day. In the first row, 10924 has to give way to 12184 after the press on 自然日.
  const [shopId, name, businessDay, day] = unused(
    ['1005', '杭州武林路店', '10924', '12184'],
    ['1003', '上海五角场店', '9462', '10722'],
  );
  await logIn(page, '10005');
  await button(page, '1001 上海南京东路店').click();
  await page.getByText(name).click();
  await expect(button(page, `${shopId} ${name}`)).toBeVisible();

  await expect(page.getByText(businessDay, { exact: true })).toBeVisible();
  await page.getByText('自然日').click();
  await expect(page.getByText(day, { exact: true })).toBeVisible();

  // A press on what has only just come may have been meant for something else, and does nothing.
  await expect(async () => {
    // Both steps are repeated together until a press has taken the material away; two seconds
    // without effect count as a press that did nothing.
    await button(page, /^生菜丝/).click();
    await expect(button(page, /^生菜丝/)).toBeHidden({ timeout: 2000 });
  }).toPass();
  await expect(button(page, /^香辣酱/)).toBeVisible();

  await button(page, '去整改').click();
  await arrive(page, { title: '任务中心' });
  await button(page, '关闭整改超时提醒').click();
  await page.reload();
  // Waits until the home is drawn after the reload. Before that the reminder would be hidden in
  // any case, and the next check would prove nothing.
  await expect(button(page, /^待办任务/)).toBeVisible();
  await expect(page.getByText('整改超时提醒')).toBeHidden();
});

test('a supervisor reaches everything from the home', async ({ page }) => {
  await logIn(page, '20001');
  // Some names are found twice, and their place tells them apart: the first 任务转办申请 leads to a
  // screen of that title, the last to 转办任务申请列表.
  const waiting = (name: string) => button(page, new RegExp(`^${name} .*项待处理$`));
  const coachingPage = 'tasks/list/principal/patrol?taskStatus=NOT_READY';
  // A card that was pressed is read, and gone.
  const reviewCard = page.getByText(unused(/到店巡检 第一点评不合格/, /食安线下稽核 第二点评不合格/));
  await walk(page, [
    [button(page, '数据'), { url: '/boards/select' }],
    [button(page, /条未读消息$/), { title: '通知' }],
    [button(page, /^冬季用电安全提醒/), { title: '通知详情' }],
    [button(page, '全部今日任务'), { tab: '日程' }],
    [waiting('常规任务'), { tab: '日程' }],
    [waiting('巡检任务'), { tab: '日程' }],
    [waiting('稽核任务'), { tab: '日程' }],
    [waiting('消杀任务'), { tab: '日程' }],
    [waiting('食安稽核到店辅导任务').first(), { url: coachingPage }],
    [waiting('整改待审核任务'), { title: '整改任务' }],
    [waiting('待审核招聘需求'), { url: 'recruit/demand?tabKey=Pending' }],
    [waiting('申诉待处理任务'), { url: 'complaint/waitForDeal' }],
    [page.getByText('诊断周报', { exact: true }), { title: '诊断周报' }],
    [waiting('任务转办申请').first(), { title: '任务转办申请' }],
    [page.getByText('诊断周报（新）'), { title: '诊断周报' }],
    [waiting('食安稽核到店辅导任务').last(), { url: coachingPage }],
    [waiting('任务执行时段修改申请'), { title: '任务执行时段修改申请' }],
    [waiting('任务执行人员调整申请'), { title: '食安到店辅导转交申请' }],
    [waiting('执行时段确认'), { title: '任务执行时段确认明细' }],
    [waiting('任务转办申请').last(), { title: '转办任务申请列表' }],
    [reviewCard, { url: '/patrol/reportdetail?taskId=' }],
  ]);
});

test('an area manager comes from the home to the face changes that wait', async ({ page }) => {
  await logIn(page, '20014');
  await walk(page, [[button(page, /^人脸审核待办 /), { title: '员工修改人脸审批' }]]);
});

test('a search shows what it has found from the first on, however far down the shops were read', async ({
  page,
}) => {
  await open(page, '20004', 'ShopSelection');
  const shop = page.getByText('第2家门店', { exact: true });
  await expect(shop).toBeInViewport();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 3000);
  // Makes sure that the shop has really left the view; otherwise the last check would pass even if
  // the search left the list where it was.
  await expect(shop).not.toBeInViewport();
  await page.getByPlaceholder('请输入门店名称').fill('第2');
  await expect(shop).toBeInViewport();
});

test('a second press on the cross of a reminder leaves the next one to be read', async ({ page }) => {
  // Has to come before the page loads, so that the page's timers run on this clock from the start.
  await page.clock.install();
  await logIn(page, '20001');
  const [first, next] = ['证照更新提醒', '整改超时提醒'].map((title) => button(page, `关闭${title}`));
  await next?.waitFor();
  await first?.scrollIntoViewIfNeeded();
  await stopClock(page);
  const { x = 0, y = 0 } = (await first?.boundingBox()) ?? {};
  // Presses a place and not an element: once the first reminder has gone, the cross of the next
  // may lie there.
  const pressThere = () => page.mouse.click(x + 20, y + 20);
  await pressThere();
  await first?.waitFor({ state: 'hidden' });
  // Lets a quarter of a second pass for the page, however slow the machine is, so the second press
  // follows soon after the first reminder has gone.
  await page.clock.runFor(250);
  await pressThere();
  await page.clock.resume();
  await expect(page.getByText('整改超时提醒')).toBeVisible();
});
