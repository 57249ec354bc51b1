/** Photos go from the camera into the object storage, also over a network that is lost on the way. */
import { expect, type Page, test } from '@playwright/test';
import { logIn, openDemo } from './logIn';
import { goBack, notify } from './steps';

const openUpload = (page: Page, account = '20001') => openDemo(page, account, 'photoUpload');
const shoot = async (page: Page) => {
  await page.getByText('拍照上传').click();
  await page.getByTitle('拍照').click();
};

test.describe('with a camera', () => {
  test.use({ permissions: ['camera'] });

  test('a photo whose upload fails is stored once when it is sent again', async ({ page, context }) => {
    await openUpload(page);
    await shoot(page);
    await expect(page.getByText('已上传 1 张')).toBeVisible();
    const photo = await page.request.get((await page.locator('img').getAttribute('src')) ?? '');
    // The file is read as text: the name of the shop has to stand in the stored bytes themselves,
    // not just in the picture.
    expect(await photo.text()).toContain('上海南京东路店');

    await page.getByText('拍照上传').click();
    // Cut between opening the camera and taking the photo, so that it is the upload that meets the
    // lost network.
    await context.setOffline(true);
    await page.getByTitle('拍照').click();
    const retry = page.getByRole('button', { name: '重试' });
    await expect(retry).toBeVisible();
    // The failed photo must not be counted yet.
    await expect(page.getByText('已上传 1 张')).toBeVisible();
    await context.setOffline(false);
    await retry.click();
    // Exactly one more than before: a photo stored by both attempts would not give 2.
    await expect(page.getByText('已上传 2 张')).toBeVisible();
    await expect(retry).toBeHidden();
  });

  test('a photo that is refused for old credentials is stored with new ones', async ({ page }) => {
    // No other test stores files as this user.
    const account = '20013';
    await openUpload(page, account);
    // Comes after the page is open and before the photo. Nobody presses a retry below, so the app
    // has to get new credentials and send the photo again by itself.
    await page.request.post('/dev/expire-uploads', { form: { account } });
    await shoot(page);
    await expect(page.getByText('已上传 1 张')).toBeVisible();
  });

  test('a photo joins the gallery of its task, and is chosen there', async ({ page }) => {
    await logIn(page, '10001');
    // A new name for every run, so that the gallery starts empty and holds one photo after the
    // upload.
    const taskId = `gallery ${Date.now()}`;
    const open = (params: object) => notify(page, 'CommonGallery', { taskId, taskType: 'PATROL', ...params });
    await open({ isUpload: true, shopId: '1001' });
    await expect(page.getByText('暂无数据')).toBeVisible();
    await page.getByText('上传', { exact: true }).click();
    await page.getByText('相机拍摄').click();
    await page.getByTitle('拍照').click();
    await expect(page.getByLabel('图片')).toHaveCount(1);
    await goBack(page);
    // The same task without isUpload: this time the gallery offers a checkbox for choosing, where
    // the first visit offered the upload.
    await open({});
    await page.getByRole('checkbox').click();
    await expect(page.getByRole('checkbox')).toBeChecked();
    await page.getByText('确定').click();
    await expect(page.getByRole('checkbox')).toBeHidden();
  });
});

test('without a camera the user picks a file, and one of a single colour is refused', async ({ page }) => {
  await openUpload(page);
  // Waiting begins before the steps that cause the request, and is awaited after them; begun later
  // it could miss it. The same holds for the file chooser below.
  const reported = page.waitForRequest('**/userIllegalPicture/add');
  await page.getByText('拍照上传').click();
  const choosing = page.waitForEvent('filechooser');
  await page.getByText('选择照片').click();
  // Draws a black picture in the page, since a canvas is at hand there. The data URL is a header,
  // a comma and the Base64 of the file, so the part after the comma is the PNG.
  const black = await page.evaluate(() => {
    const canvas = document.createElement('canvas');
    canvas.getContext('2d')?.fillRect(0, 0, canvas.width, canvas.height);
    return canvas.toDataURL().split(',')[1] ?? '';
  });
  const buffer = Buffer.from(black, 'base64');
  await (await choosing).setFiles({ name: 'pocket.png', mimeType: 'image/png', buffer });
  await reported;
  await expect(page.getByText('照片拍摄不合格，请重新拍摄上传。')).toBeVisible();
  // The refused file must not be counted as uploaded.
  await expect(page.getByText('已上传 0 张')).toBeVisible();
});

test('the app hears of the products that are scanned', async ({ page }) => {
  await page.goto('/?app=kit&demo=scan');
  await page.getByText('识别效期').click();
  await page.getByPlaceholder('产品名称').fill('原味鸡');
  // A field for date and time takes its value in this form, whatever way the browser displays it.
  await page.getByTitle('到期时间').fill('2030-01-01T00:00');
  await page.getByRole('button', { name: '识别', exact: true }).click();
  await page.getByText('完成').click();
  // The page shows the message to the app as JSON, and this pair is looked for within it.
  await expect(page.getByText('"boomName":"原味鸡"')).toBeVisible();
});
