/** What only a browser shows of the kit's overlays: gestures, documents, and which lies on top. */
import { expect, test } from '@playwright/test';
import { logIn } from './logIn';
import { stopClock } from './steps';

test('a double tap zooms into a photo and out again', async ({ page }) => {
  await page.goto('/?app=kit&demo=preview');
  await page.getByText('一张照片', { exact: true }).click();
  const photo = page.locator('img').first();
  // The box is measured as drawn, so a zoom by transform counts too. While the photo has no box
  // the width is 0, and the polls below go on waiting instead of failing.
  const width = async () => Math.round((await photo.boundingBox())?.width ?? 0);
  // The taps go to a fixed point, so the photo has to lie at its full width before the first of
  // them.
  await expect.poll(width).toBe(390);
  await page.mouse.dblclick(195, 500, { delay: 20 });
  // Three times the width at rest: 1170 pixels.
  await expect.poll(width).toBe(3 * 390);
  await page.mouse.dblclick(195, 500, { delay: 20 });
  await expect.poll(width).toBe(390);
});

test('the reader of documents is loaded with the first one, and a broken one can be closed', async ({
  page,
}) => {
  // Filled by a listener that is set before the page is opened, so that a script requested while
  // the page loads is counted as well.
  const readers: string[] = [];
  page.on('request', (request) => {
    if (/\/pdf[^/]*\.js$/.test(request.url())) readers.push(request.url());
  });
  await page.goto('/?app=kit&demo=preview');
  await expect(page.getByText('坏PDF')).toBeVisible();
  // Checked after the list has been drawn, since an empty array right after the start would prove
  // nothing.
  expect(readers).toEqual([]);
  await page.getByText('PDF', { exact: true }).click();
  await expect(page.locator('canvas')).toHaveCount(2);
  expect(readers.length).toBeGreaterThan(0);
  await page.getByLabel('关闭').click();
  await page.getByText('坏PDF').click();
  await expect(page.getByText('文件无法显示')).toBeVisible();
  await page.getByLabel('关闭').click();
  await expect(page.getByText('文件无法显示')).toBeHidden();
});

test('a menu opened from a sheet lies above it', async ({ page }) => {
  await page.goto('/?app=kit&demo=sideBar');
  await page.getByText('右侧筛选', { exact: true }).click();
  await page.getByText('全部', { exact: true }).click();
  await page.getByText('是', { exact: true }).click();
  await expect(page.getByText('阳性报告')).toBeVisible();
  await expect(page.getByText('是', { exact: true })).toBeVisible();
  await page.getByText('确定', { exact: true }).click();
  await expect(page.getByText('回答：确认 undefined')).toBeVisible();
});

test('a double tap opens a dialog, a tap on it leaves it open, a tap beside it closes it', async ({
  page,
}) => {
  await page.goto('/?app=kit&demo=modal');
  // The second press of the pair follows while the dialog may already be up, and must not close
  // it.
  await page.getByText('确认框', { exact: true }).dblclick();
  const title = page.getByText('温馨提示');
  await title.click();
  await expect(title).toBeVisible();
  // A single press may come to nothing, so press and check are repeated together. The 200 ms keep
  // a failed round from using up the default wait.
  await expect(async () => {
    await page.mouse.click(10, 10);
    await expect(title).toBeHidden({ timeout: 200 });
  }).toPass();

  await page.getByText('底部弹窗', { exact: true }).click();
  await page.getByText('弹窗内容').click();
  await page.getByText('再问一次').click();
  await expect(page.getByText('从弹窗里打开的确认框')).toBeVisible();
});

test('quick presses on what stays in sight all count: beside messages, and on the tabs', async ({ page }) => {
  await page.clock.install();
  await page.goto('/?app=kit&demo=toast');
  const button = await page.getByText('顶部', { exact: true }).boundingBox();
  await stopClock(page);
  // Raw presses do not wait until their target is uncovered and at rest, as a click on a locator
  // would.
  for (let count = 0; count < 5; count += 1) await page.mouse.click(195, (button?.y ?? 0) + 5);
  await expect(page.getByRole('alert')).toHaveCount(5);
  await page.clock.resume();

  await logIn(page, '10001');
  const tab = await page.getByRole('tab', { name: '学院' }).boundingBox();
  // The left border of the second tab: 5 pixels before it lies 任务, 5 pixels after it 学院. Two
  // presses 10 pixels apart thus mean different tabs, and both have to be obeyed.
  const [edge, y] = [tab?.x ?? 0, (tab?.y ?? 0) + 20];
  await stopClock(page);
  await page.mouse.click(edge - 5, y);
  await expect(page.getByRole('tab', { name: '任务', exact: true })).toHaveAttribute('aria-selected', 'true');
  await page.mouse.click(edge + 5, y);
  await expect(page.getByText('敬请期待')).toBeVisible();
});
