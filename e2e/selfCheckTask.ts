import { randomUUID } from 'node:crypto';
import { type APIRequestContext, expect, type Page } from '@playwright/test';
import { logIn, openLogin } from './logIn';
import { pressText } from './steps';

/** The shop of a user whom no other test logs in. */
const account = '10004';
const shopId = '1006';

interface Worksheet {
  name: string;
  categories: { items: { shopCheckContent: object | null }[] }[];
}

type Task = Awaited<ReturnType<typeof addTask>>;

/** Adds a task that one test has for itself, with what the service holds of it. */
export const addTask = async (request: APIRequestContext, sample: string) => {
  const name = `${sample} ${randomUUID().slice(0, 8)}`;
  await request.post('/dev/self-task', { form: { shopId, sample, name } });
  const headers = { 'User-Token': await openLogin(request, account) };
  const list = await request.post('/qv-api/cycle/selfTask', { data: { shopId }, headers });
  const rows: { id: number; taskName: string }[] = (await list.json()).result;
  const id = rows.find(({ taskName }) => taskName === name)?.id;
  const detail = async () => {
    const answer = await request.get(`/qv-api/shop/self-task/detail?taskId=${id}`, { headers });
    return (await answer.json()).result;
  };
  /** The answers to the items of a worksheet. */
  const answers = async (worksheetName: string) => {
    const { worksheets }: { worksheets: Worksheet[] } = await detail();
    const worksheet = worksheets.find((each) => each.name === worksheetName);
    return worksheet?.categories.flatMap(({ items }) => items.map((each) => each.shopCheckContent));
  };
  return { name, detail, answers };
};

/** Opens a task from the list. */
export const openTask = async (page: Page, { name }: Task, os = 'android') => {
  await logIn(page, account, `/?os=${os}`);
  await page.getByRole('tab', { name: '任务' }).click();
  // The home names the tasks too, all in one text.
  await page.getByText(name, { exact: true }).click();
  await expect(page.getByText('任务单号')).toBeVisible();
};

/** A check item or product on top, with its controls. */
export const item = (page: Page, content: string) =>
  page
    .locator('div')
    .filter({ hasText: content })
    .filter({ has: page.locator('[role=checkbox], [role=button]') })
    .filter({ visible: true })
    .last();

export const judge = (page: Page, content: string, judgement: string) =>
  item(page, content).getByRole('checkbox', { name: judgement, exact: true }).click();

/** Starts the camera for a check item and takes a photo. */
export const photograph = async (page: Page, content: string) => {
  await item(page, content).getByLabel('添加').click();
  await pressText(page, '拍照');
  await page.getByTitle('拍照').click();
};

/** Writes the text of a check item. */
export const write = async (page: Page, content: string, text: string) => {
  await item(page, content).getByRole('button').last().click();
  const field = page.getByPlaceholder('请输入该检查项目备注');
  await field.fill(text);
  await pressText(page, '完成');
  await expect(field).toBeHidden();
};

/** A task in the list, with its open worksheets. */
export const cardOf = (page: Page, { name }: Task) =>
  page.getByRole('button').filter({ hasText: name }).locator('..');

/** Gives a product by hand an expiry time that lies this many years ahead, while the wheel still turns. */
export const enterExpiry = async (page: Page, product: string, years: number) => {
  await item(page, product).getByText('手动补录').click();
  await page.getByLabel('年', { exact: true }).evaluate((rows, by) => rows.scrollBy(0, 44 * by), years);
  await pressText(page, '确认');
};

/** The user is back at the list, which no longer has the task. */
export const expectSubmitted = async (page: Page, task: Task) => {
  await expect(page.getByRole('tab', { name: '任务', exact: true })).toBeVisible();
  await expect(cardOf(page, task)).toBeHidden();
  expect(await task.detail()).toMatchObject({ taskStatus: 'COMPLETED' });
};
