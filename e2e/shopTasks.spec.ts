/** A shop manager's day in the tab of tasks: a self-check, a routine task, a rectification and a study. */
import { randomUUID } from 'node:crypto';
import { expect, type Page, test } from '@playwright/test';
import { logIn } from './logIn';
import { cardOf, goBack, unused } from './steps';

// The rectification is answered with a photo, for which the camera must be allowed without a
// prompt.
test.use({ permissions: ['camera'] });

const chooseShop = () =>
  unused({ shopId: '1002', name: '上海徐家汇店' }, { shopId: '1001', name: '上海南京东路店' });

/** The tab by how its label begins, with the count that it shows. */
const tab = (page: Page, label: string) =>
  page.getByRole('tab', { name: new RegExp(`^${label}\\(\\d+\\)$`) });
/**
 * Takes the digits between the parentheses, so "待办任务(4)" gives 4. It reads once, and callers that
 * expect a change have to poll.
 */
const countIn = async (page: Page, label: string) =>
  Number(/\((\d+)\)/.exec(await tab(page, label).innerText())?.[1]);

/** What is on top; screens and lists beneath keep their texts. */
const shown = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).locator('visible=true').last();

/**
 * Logs in, switches from the shop shown at first to the chosen one and opens its tasks. It returns
 * only when the heading names that shop and the count is no longer 0, so that counts read
 * afterwards are loaded ones. The shop therefore needs at least one open task.
 */
const openTasks = async (page: Page, { shopId, name }: ReturnType<typeof chooseShop>) => {
  await logIn(page, '10001');
  await page.getByRole('button', { name: '1001 上海南京东路店' }).click();
  await page.getByText(name, { exact: true }).filter({ visible: true }).last().click();
  await page.getByRole('tab', { name: '任务', exact: true }).click();
  await expect(shown(page, `${shopId} ${name}`)).toBeVisible();
  await expect(tab(page, '待办任务')).not.toHaveText('待办任务(0)');
};

test('a routine task is accepted, reported on and finished', async ({ page, request }) => {
  // The random suffix lets the card be found by its name among tasks made from the same sample.
  const name = `换海报 ${randomUUID().slice(0, 8)}`;
  const shop = chooseShop();
  await request.post('/dev/routine-task', {
    form: { shopId: shop.shopId, sample: '更换门头灯箱海报', name },
  });
  await openTasks(page, shop);
  await tab(page, '待办任务').click();
  const before = await countIn(page, '待办任务');
  await page.getByRole('tab', { name: '常规任务' }).click();
  const card = cardOf(page, name);
  await card.getByText('接受').click();
  await expect(page.getByText('任务接受操作成功')).toBeVisible();

  await card.getByText('更新进度').click();
  // Playwright clicks the middle of an element, which sets the progress to 50%. The report on the
  // task's page below shows the same figure.
  await page.getByLabel('任务进度').click();
  await expect(shown(page, '50%')).toBeVisible();
  await page.getByPlaceholder(/请填写任务进度说明/).fill('左侧已换');
  await shown(page, '提交').click();
  await expect(page.getByText('更新进度成功')).toBeVisible();

  // The task's own page knows of the report.
  await card.getByText(name).click();
  await expect(page.frameLocator('iframe').getByText('王芳 50% 左侧已换')).toBeVisible();
  await goBack(page);

  await card.getByText('完成任务').click();
  await shown(page, '提交').click();
  await expect(page.getByText('完成任务成功')).toBeVisible();
  await expect(card).toHaveCount(0);
  // The count is read once per call, so it is polled until the reload shows. Asking for less than
  // before, not for exactly one less, leaves room for other changes to the number.
  await expect.poll(() => countIn(page, '待办任务')).toBeLessThan(before);
});

test('a promotion is joined with a budget', async ({ page, request }) => {
  const name = `投流 ${randomUUID().slice(0, 8)}`;
  const shop = chooseShop();
  await request.post('/dev/routine-task', {
    form: { shopId: shop.shopId, sample: '下月抖音投流计划', name },
  });
  await openTasks(page, shop);
  await tab(page, '待办任务').click();
  await page.getByRole('tab', { name: '常规任务' }).click();
  const card = cardOf(page, name);
  await card.getByText('接受').click();
  await page.getByLabel('实际推广费用', { exact: true }).fill('1200');
  await expect(shown(page, '3900.00')).toBeVisible();
  await shown(page, '确认').click();
  await expect(page.getByText('投流更新更新成功')).toBeVisible();
  // Joining takes away the button but not the task: unlike the finished one above, the card must
  // stay in the list.
  await expect(card.getByText('接受')).toHaveCount(0);
  await expect(card).toBeVisible();
});

test('a submitted self-check and an answered rectification leave their lists and counts', async ({
  page,
  request,
}) => {
  const name = `每周清洁 ${randomUUID().slice(0, 8)}`;
  const shop = chooseShop();
  await request.post('/dev/self-task', { form: { shopId: shop.shopId, sample: '每周清洁', name } });
  await openTasks(page, shop);
  await tab(page, '待办任务').click();
  await shown(page, name).click();
  await expect(page.getByText('任务单号')).toBeVisible();
  // all() does not wait and returns the checkboxes present at that moment, which is why the task's
  // page has to be visible first.
  for (const pass of await page.getByRole('checkbox', { name: '合格', exact: true }).all())
    await pass.click();
  // Matches by the beginning, so a label that continues after 提交 is found as well.
  await page.getByRole('button', { name: /^提交/ }).last().click();
  await expect(page.getByText('任务单号')).toBeHidden();
  await expect(shown(page, name)).toHaveCount(0);

  await tab(page, '待办整改').click();
  const before = await countIn(page, '待办整改');
  // Resolved anew at each use, so the same locator that opens the feedback later proves that the
  // issue has left the list.
  const issue = page
    .getByTestId('todo-issue')
    .filter({ hasText: '地面无积水、无油污' })
    .locator('visible=true');
  await issue.getByText('整改反馈').click();
  await page.getByPlaceholder(/输入详细的情况说明/).fill('已疏通地漏');
  await page.getByRole('button', { name: '添加', exact: true }).last().click();
  await page.getByText('拍照', { exact: true }).last().click();
  await page.getByTitle('拍照').click();
  // The delete button shows that the photo has been attached. Submitting earlier could send the
  // feedback without it.
  await expect(page.getByLabel('删除')).toBeVisible();
  await shown(page, '提交').click();
  await expect(page.getByText('提交反馈成功')).toBeVisible();
  await expect(issue).toHaveCount(0);
  // Exactly one less, for example 3 after 4, since a single issue was answered.
  await expect(tab(page, '待办整改')).toHaveText(`待办整改(${before - 1})`);
});

test('a study that was read leaves the list', async ({ page }) => {
  await openTasks(page, chooseShop());
  await tab(page, '待学习').click();
  const study = cardOf(page, '员工仪容仪表');
  await study.getByText('去学习').click();
  await page.frameLocator('iframe').getByText('我已学习').click();
  // The exact match is essential: 我已学习 contains 已学习, so a loose one could be met by the button
  // itself before the study counts as read.
  await expect(page.frameLocator('iframe').getByText('已学习', { exact: true })).toBeVisible();
  await goBack(page);
  await expect(study).toHaveCount(0);

  await page.getByRole('tab', { name: '首页', exact: true }).click();
  await shown(page, '待办任务').click();
  // Coming from the home page by the entry for open tasks must not land on the study tab, though
  // that was the one last chosen.
  await expect(tab(page, '待学习')).toHaveAttribute('aria-selected', 'false');
});
