/** Files picked for a form reach the object storage once each, also over a network that is lost on the way. */
import { readFileSync } from 'node:fs';
import { expect, type Page, test } from '@playwright/test';
import { openDemo } from './logIn';

/**
 * Read from the folder in which the tests are started. The three files below share these bytes and
 * differ by name.
 */
const photo = readFileSync('src/assets/images/logo.png');

const addFrom = async (page: Page, source: string) => {
  await page.getByLabel('添加').click();
  await page.getByText(source, { exact: true }).click();
};

test('photos whose upload fails are held once when they are sent again', async ({ page, context }) => {
  await openDemo(page, '20001', 'formFields');
  // Filled when a request has finished, not when it is sent, so attempts cut off by the lost
  // network do not count.
  const registered: string[] = [];
  page.on('requestfinished', (request) => {
    if (request.url().endsWith('/upload/image')) registered.push(request.postDataJSON().originName);
  });

  // Has to wait before the press that opens the chooser, or the event could pass unnoticed.
  const choosing = page.waitForEvent('filechooser');
  await addFrom(page, '相册选择');
  // The network goes once the first photo is stored.
  await page.route('**/upload/image', async (route) => {
    await route.continue();
    await context.setOffline(true);
  });
  const files = ['甲', '乙', '丙'].map((name) => ({
    name: `${name}.png`,
    mimeType: 'image/png',
    buffer: photo,
  }));
  await (await choosing).setFiles(files);
  const retry = page.getByText('点击重试');
  await expect(retry.first()).toBeVisible();
  // While an upload is still running it may yet fail, so the failures are counted after the last
  // one has ended.
  await expect(page.getByText('上传中...')).toHaveCount(0);
  // How many photos fail depends on timing. The test asks for at least one and repeats as many as
  // there are.
  const failures = await retry.count();
  expect(failures).toBeGreaterThan(0);

  // Comes before the network does: the handler would otherwise cut it again at the first repeated
  // upload.
  await page.unroute('**/upload/image');
  await context.setOffline(false);
  // Repeats one photo at a time. With two failures it expects one 点击重试 after the first round and
  // none after the second. The double click would reveal a photo that is sent twice.
  for (let left = failures; left > 0; left -= 1) {
    await retry.first().dblclick();
    await expect(retry).toHaveCount(left - 1);
  }
  await expect(page.getByText('上传中...')).toHaveCount(0);
  await expect(page.getByLabel('删除')).toHaveCount(3);
  // The order of arrival is open, so both lists are sorted. A photo registered twice would make
  // the first list longer than three.
  expect(registered.sort()).toEqual(files.map(({ name }) => name).sort());
});

test('stored photos open at full size and can be paged through', async ({ page }) => {
  await page.goto('/?app=kit&demo=uploader');
  await page.getByText('已存的文件').locator('xpath=following::img[1]').click();
  const pictures = page.getByRole('img', { name: '图片' });
  await expect(pictures.first()).toBeInViewport({ ratio: 0.9 });
  // The wheel acts on what lies beneath the mouse, so the mouse has to be on the picture first.
  await pictures.first().hover();
  await page.mouse.wheel(390, 0);
  await expect(pictures.nth(1)).toBeInViewport({ ratio: 0.9 });
  // A flick is no tap, which would close the picture once no second tap has followed.
  const screen = await page.context().newCDPSession(page);
  // Sends raw touches through the browser's debugging protocol, which needs a Chromium browser.
  // The finger stays at x 200 and moves in height alone.
  const touch = (type: 'touchStart' | 'touchMove', y: number) =>
    screen.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x: 200, y }] });
  await touch('touchStart', 400);
  await touch('touchMove', 500);
  await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  // A mistaken tap would close the picture with a delay. Checking at once would miss that.
  await page.waitForTimeout(700);
  await expect(pictures.nth(1)).toBeInViewport({ ratio: 0.9 });
  await pictures.nth(1).click();
  await expect(pictures).toHaveCount(0);
});
