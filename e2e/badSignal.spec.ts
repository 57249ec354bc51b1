/** A self-check on a bad network: what is shown as given is given, and everything is sent once. */
import { expect, type Page, test } from '@playwright/test';
import { addTask, cardOf, expectSubmitted, item, judge, openTask, photograph, write } from './selfCheckTask';
import { goBack, loseReply, pressText, refuse } from './steps';

test.use({ permissions: ['camera'] });
// The tests can run side by side because each adds a task of its own and looks only at that one.
test.describe.configure({ mode: 'parallel' });

const answer = '**/self-task/item/upload';
const worksheet = '**/self-task/worksheet/submit';
/**
 * Does not match the worksheet address, which has a further part before submit, so either request
 * can be disturbed alone.
 */
const task = '**/self-task/submit';

/** Lets requests wait until the returned function is called. */
const hold = async (page: Page, address: string) => {
  // The promise runs its function at once, so release is already the real one when hold returns
  // it. The empty function only satisfies the type.
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  // Requests that come after the release pass straight through, as the promise stays resolved.
  await page.route(address, async (route) => {
    await released;
    await route.continue();
  });
  return release;
};

/** The submits of worksheets and tasks that the app sends from now on. */
const noteSubmits = (page: Page) => {
  const sent: string[] = [];
  page.on('request', (request) => {
    // An address ending in self-task/worksheet/submit gives 'worksheet/submit', one ending in
    // self-task/submit gives 'submit'. Others do not match and leave path undefined.
    const [, path] = request.url().match(/self-task\/(.*submit)$/) ?? [];
    if (path) sent.push(path);
  });
  // The array goes on growing after the return, so callers can poll it; it has to be requested
  // before the first press.
  return sent;
};

test('what could not be sent stays, and is sent by a press or with the next answer', async ({
  page,
  context,
}) => {
  const given = await addTask(page.request, '开店自检');
  await openTask(page, given, 'ios');
  const passed = item(page, '员工健康证').getByRole('checkbox', { name: '合格', exact: true });
  // Covers both the failed and the running save, so once this is hidden the answer has been saved.
  const unsaved = page.getByText(/^(未保存|正在保存…)$/);
  // Refuses just the first upload, so the retry below reaches the backend.
  await page.route(answer, refuse, { times: 1 });
  await passed.click();
  await expect(unsaved).toBeVisible();
  await expect(passed).toBeChecked();
  await pressText(page, '重试');
  await expect(unsaved).toBeHidden();

  await context.setOffline(true);
  await judge(page, '原料离地', '不合格');
  await pressText(page, '其他');
  await page.getByPlaceholder('填写原因').fill('货架坏了');
  await pressText(page, '确定');
  await expect(unsaved).toBeVisible();
  await expect(item(page, '原料离地').getByText('货架坏了')).toBeVisible();
  await context.setOffline(false);
  // No retry is pressed this time: the next answer, on another item, has to take the unsent one
  // along.
  await write(page, '员工健康证', '6 人');
  await expect(unsaved).toBeHidden();

  await item(page, '原料离地').getByLabel('添加').click();
  await pressText(page, '拍照');
  // The network goes only after the camera has opened, so that it is the saving of the photo that
  // fails.
  await context.setOffline(true);
  await page.getByTitle('拍照').click();
  await expect(page.getByText('照片没有保存，是否重试？')).toBeVisible();
  await context.setOffline(false);
  await pressText(page, '重试');
  await expect(item(page, '原料离地').locator('img')).toHaveCount(1);
  // The last photo is on its way to the answer.
  await expect.poll(async () => (await given.answers('后厨开店检查'))?.[1]).toMatchObject({ images: [{}] });

  // Everything is read again after a reload, to show that it did not merely live on the screen.
  await page.reload();
  await page.getByRole('tab', { name: '任务' }).click();
  await pressText(page, given.name);
  await expect(passed).toBeChecked();
  await expect(item(page, '员工健康证').getByText('6 人')).toBeVisible();
  await expect(item(page, '原料离地').getByText('货架坏了')).toBeVisible();
  await expect(item(page, '原料离地').locator('img')).toHaveCount(1);
});

test('what was not saved when the phone ended the app waits in it', async ({ page }) => {
  const given = await addTask(page.request, '开店自检');
  await openTask(page, given);
  await page.route(answer, refuse, { times: 1 });
  await write(page, '员工健康证', '6 人');
  await expect(page.getByText('未保存')).toBeVisible();
  // A phone tells an app that it goes to the background before ending it; the reload then plays
  // the end. The unsaved answer must come back from the phone, as the backend refused it.
  await page.evaluate(() => window.phone?.setAppState('background'));
  await page.reload();
  await page.getByRole('tab', { name: '任务' }).click();
  await pressText(page, given.name);
  await expect(item(page, '员工健康证').getByText('6 人')).toBeVisible();
  await pressText(page, '重试');
  await expect(page.getByText(/^(未保存|正在保存…)$/)).toBeHidden();
  // Asks the backend itself, since the screen showed the text even before it was saved.
  expect(JSON.stringify(await given.answers('后厨开店检查'))).toContain('6 人');
});

test('a photo that is still on its way joins what is written meanwhile', async ({ page }) => {
  const given = await addTask(page.request, '开店自检');
  await openTask(page, given);
  // The upload is held until link is called, which gives time to write a text and to leave the
  // task.
  const link = await hold(page, '**/task/gallery/picture');
  await photograph(page, '炸炉清洁');
  await write(page, '炸炉清洁', '已清洁');
  await expect(item(page, '炸炉清洁').getByText('已清洁')).toBeVisible();
  await goBack(page);
  await expect(page.getByText('任务单号')).toBeHidden();
  // Released only after the task was left, so the photo has to find its answer without the screen
  // that took it.
  link();
  await pressText(page, given.name);
  await expect(item(page, '炸炉清洁').getByText('已清洁')).toBeVisible();
  await expect(item(page, '炸炉清洁').locator('img')).toHaveCount(2);
  // It shows before the answer with it is saved.
  await expect
    .poll(async () => (await given.answers('后厨开店检查'))?.[4])
    .toMatchObject({ text: '已清洁', images: [{}] });
});

test('a scanned expiry time that was refused is recorded before the task is submitted', async ({ page }) => {
  const given = await addTask(page.request, '午市效期检查');
  await openTask(page, given);
  await pressText(page, '识别');
  // Set after the scanner is opened and before the scan, so the first record of an expiry time is
  // the one refused.
  await page.route('**/validity/upload', refuse, { times: 1 });
  await page.evaluate(() => window.phone?.scan({ boomName: '原味鸡', expirationTime: 2_500_000_000 }));
  await pressText(page, '完成');
  await expect(page.getByText('服务器繁忙')).toBeVisible();
  await pressText(page, '重试');
  await expect(page.getByText('效期正常')).toBeVisible();
  await pressText(page, '提交');
  // The first press of 提交 cannot finish the task while these products have no answer; the second
  // one, after they are marked as unsold, does.
  for (const product of ['生菜', '番茄酱', '沙拉酱']) {
    await page.getByRole('radiogroup', { name: product }).getByText('未售').click();
  }
  await pressText(page, '提交');
  await expectSubmitted(page, given);
  const { worksheets } = await given.detail();
  // An expected array must match in length too: the first category holds two products, the scanned
  // one with its expiry time recorded despite the refusal, and one unsold.
  expect(worksheets[0].categories[0].validityDtos).toMatchObject([
    { expirationTimes: [{ status: 'VALID' }] },
    { status: 'UNSOLD' },
  ]);
});

test('a slow submit is sent once, however often it is pressed', async ({ page }) => {
  const given = await addTask(page.request, '每周清洁');
  await openTask(page, given, 'ios');
  await judge(page, '制冰机内壁', '合格');
  // Starts to note before the press, so that a second request would be seen as well.
  const sent = noteSubmits(page);
  const release = await hold(page, worksheet);
  const submit = page.getByText('提交', { exact: true });
  await submit.dblclick();
  await expect.poll(() => sent).toHaveLength(1);
  // With force the click skips the checks of whether the button can take it, so it is tried even
  // if the screen covers or disables it.
  await submit.click({ force: true });
  release();
  await expectSubmitted(page, given);
  // Also proves the order: the worksheet has to be submitted before the task that contains it.
  expect(sent).toEqual(['worksheet/submit', 'submit']);
});

test('a submit whose reply is lost is not sent again, and the user gets on', async ({ page }) => {
  const given = await addTask(page.request, '每周清洁');
  await openTask(page, given);
  await judge(page, '制冰机内壁', '合格');
  const sent = noteSubmits(page);
  // Only the first reply to each address is lost. A repeated request would get through, and would
  // show in the list of what was sent.
  await page.route(worksheet, loseReply, { times: 1 });
  await page.route(task, loseReply, { times: 1 });
  await pressText(page, '提交');
  await expect(page.getByText('任务提交成功')).toBeVisible();
  await expectSubmitted(page, given);
  expect(sent).toEqual(['worksheet/submit', 'submit']);
});

test('a task that is left during a slow submit is submitted all the same', async ({ page }) => {
  const given = await addTask(page.request, '每周清洁');
  await openTask(page, given);
  await judge(page, '制冰机内壁', '合格');
  const sent = noteSubmits(page);
  const release = await hold(page, worksheet);
  await pressText(page, '提交');
  await expect.poll(() => sent).toHaveLength(1);
  // Leaves while the worksheet's submit still hangs. The task's own submit has not been sent yet,
  // so it must follow without the screen.
  await goBack(page);
  release();
  await expect(page.getByText('任务提交成功')).toBeVisible();
  await expectSubmitted(page, given);
  expect(sent).toEqual(['worksheet/submit', 'submit']);
});

test('a refused task is submitted again from the screen that completed its worksheet', async ({ page }) => {
  const given = await addTask(page.request, '每周清洁');
  await openTask(page, given, 'ios');
  await goBack(page);
  // Opened for one worksheet, the screen beneath would go on by itself.
  await cardOf(page, given).getByText('每周深度清洁').click();
  const sent = noteSubmits(page);
  // The worksheet is still empty, so this press leads to a question whose answer opens it for
  // filling in.
  await pressText(page, '提交');
  await pressText(page, '去填写');
  await judge(page, '制冰机内壁', '合格');
  await page.route(task, refuse, { times: 1 });
  await pressText(page, '确认');
  await expect(page.getByText('服务器繁忙')).toBeVisible();
  await pressText(page, '确认');
  await expectSubmitted(page, given);
  // The second 确认 sends just the task: its worksheet went through the first time and must not go
  // again.
  expect(sent).toEqual(['worksheet/submit', 'submit', 'submit']);
});
