/** A shop renews a licence that is about to expire. */
import { expect, test } from '@playwright/test';
import { logIn } from './logIn';
import { notify, unused } from './steps';

// Granted beforehand, as a browser's question about the camera would hold up the photo.
test.use({ permissions: ['camera'] });

test('a licence goes from its alert to the review, read from its photo', async ({ page }) => {
  await logIn(page, '10005');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('button', { name: '门店', exact: true }).click();
  // No other test renews the licences of these shops.
  await page.getByText(unused('苏州观前街店', '南京新街口店')).click();
  await notify(page, 'License');
  await expect(page.getByText('异常原因：许可证即将到期')).toBeVisible();

  const expired = page.getByText('食品经营许可证信息');
  // The expired licence starts out of view, so its coming into view below is due to the press on
  // 更新资质证照.
  await expect(expired).not.toBeInViewport();
  await page.getByText('更新资质证照').click();
  await expect(expired).toBeInViewport();
  await page.getByLabel('拍照').click();
  await page.getByText('相机拍摄').click();
  await page.getByTitle('拍照').click();
  await expect(page.getByText('请仔细核对食品经营许可证发证日期和有效期')).toBeVisible();
  await page.getByText('确定', { exact: true }).click();
  // The test has typed nothing here: the number has to come from the photo.
  await expect(page.getByLabel('食品经营许可证号')).toHaveValue('JY23101011111111');

  await page.getByText('下一步').click();
  await page.getByText('提交', { exact: true }).click();
  await expect(page.getByText('资质证照审核中......')).toBeVisible();
  // While the review lasts, the shop is not offered another renewal.
  await expect(page.getByText('更新资质证照')).toBeHidden();
});
