/** The page that plays the phone, on a laptop. */
import { expect, test } from '@playwright/test';

test.use({ viewport: { width: 1366, height: 650 } });

test('a press logs a user in, and a lost network is lost for every request', async ({ page, context }) => {
  await page.goto('/');
  // The app runs in a frame of its own, so its elements are looked up there, and the controls
  // around it on the page.
  const phone = page.frameLocator('iframe[title=phone]');
  const user = page.getByRole('button', { name: '10002' });
  await user.click();
  await expect(phone.getByRole('tab', { name: '我的' })).toBeInViewport();
  await expect(user).toHaveAttribute('aria-pressed', 'true');
  // The link shows the number that belongs to the pressed user: 10002 gives 13800010002.
  await expect(page.getByTitle('链接')).toHaveValue(/mobile=13800010002$/);
  const status = page.getByText('网络已断开');
  const cut = page.getByRole('button', { name: '断开网络' });
  await expect(status).toBeHidden();
  await cut.click();
  await expect(status).toBeVisible();
  // Changing the tab makes the app ask for tasks, which has to fail inside the frame too.
  await phone.getByRole('tab', { name: '任务', exact: true }).click();
  await expect(phone.getByText('任务加载失败')).toBeVisible();
  // The computer's own network, lost and found, does not bring back the phone's.
  await context.setOffline(true);
  await context.setOffline(false);
  await cut.click();
  await expect(status).toBeHidden();
  // Nobody presses a retry: the app has to load the tasks by itself once the network is back.
  await expect(phone.getByText('任务加载失败')).toBeHidden();
});

test('an auditor who is logged in by a press begins with their tasks', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: '30002' }).click();
  const tab = page.frameLocator('iframe[title=phone]').getByRole('tab', { name: '任务', exact: true });
  await expect(tab).toHaveAttribute('aria-selected', 'true');
});

test('a drag scrolls without pressing what it began on, and every page of the kit leads back', async ({
  page,
}) => {
  await page.goto('/?app=kit');
  const phone = page.frameLocator('iframe[title=phone]');
  // An entry may be a button or merely something that takes the focus; the first of either kind in
  // document order stands for the list.
  const first = phone.getByRole('button').or(phone.locator('[tabindex="0"]')).first();
  const box = await first.boundingBox();
  if (!box) throw new Error('no list');
  // Drags up by 300 pixels, from 400 below the top of the first entry to 100 below it. The steps
  // in between make it a movement and not a jump.
  await page.mouse.move(box.x + 100, box.y + 400);
  await page.mouse.down();
  await page.mouse.move(box.x + 100, box.y + 100, { steps: 5 });
  await page.mouse.up();
  await expect(first).not.toBeInViewport();
  // Where the drag ended, a plain press has to count again. The link back appears only if the drag
  // itself had opened nothing before.
  await page.mouse.click(box.x + 100, box.y + 100);
  const back = phone.getByText('‹ 全部组件');
  await back.click();
  await expect(back).toBeHidden();
  await expect(first).toBeVisible();
});
