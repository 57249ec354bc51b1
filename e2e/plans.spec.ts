/** Brand staff finds a patrol plan by its filters. */
import { expect, test } from '@playwright/test';
import { open } from './steps';

test('plans are narrowed to a creator, and the next press on the tab shows all again', async ({ page }) => {
  await open(page, '20001', 'OnSiteTaskPlanList');
  const own = page.getByText('到店巡检计划1', { exact: true });
  const other = page.getByText('到店巡检计划3', { exact: true });
  // The other plan has to be there first, or its absence later would not be the work of the
  // filter.
  await expect(other).toBeVisible();
  await page.getByText('筛选', { exact: true }).click();
  await page.getByRole('button', { name: '创建人' }).click();
  await page.getByRole('button', { name: '李强', exact: true }).click();
  await expect(page.getByRole('button', { name: '创建人 李强' })).toBeVisible();
  await page.getByText('确定', { exact: true }).click();
  // Waits for the narrowed list before the other plan is missed: a list still loading would lack
  // both.
  await expect(own).toBeVisible();
  await expect(other).toBeHidden();
  // No filter is taken back by hand; the press on the tab has to do that.
  await page.getByRole('tab', { name: '进行中' }).click();
  await expect(other).toBeVisible();
});
