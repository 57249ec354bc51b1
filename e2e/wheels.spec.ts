/** What only a browser shows of the wheels: they follow the finger, the mouse wheel and the keys. */
import { expect, type Page, test } from '@playwright/test';

// Playwright refuses tap() in a context without touch, and both tests open and confirm their
// sheets by tapping.
test.use({ hasTouch: true });

/**
 * Counts from zero over the sliders of the whole page, so an index holds only while no wheel is
 * added or removed.
 */
const column = (page: Page, at: number) => page.getByRole('slider').nth(at);

/** How far the rows of a column have moved, in pixels. */
const offset = (page: Page, at: number) =>
  column(page, at).evaluate((wheel) => Math.max(...[...wheel.children].map((child) => child.scrollTop)));

test('a wheel stays under the finger, rests on a row and takes keys and the mouse wheel', async ({
  page,
}) => {
  await page.goto('/?app=kit&demo=picker');
  await page.getByText('期限', { exact: true }).tap();
  await expect(page.getByText('整改期限')).toBeVisible();
  // count() does not wait, so it has to follow the check that the sheet is visible; the last
  // slider is then taken.
  const at = (await page.getByRole('slider').count()) - 1;
  // The box below is measured once, so the column must first be wholly in view, or the finger
  // would land beside it.
  await expect(column(page, at)).toBeInViewport({ ratio: 1 });
  const box = await column(page, at).boundingBox();
  const [x, y] = [(box?.x ?? 0) + 20, (box?.y ?? 0) + 180];

  // A tap presses and lifts in one go; raw touch events let the finger stay down between moves.
  const finger = await page.context().newCDPSession(page);
  // A positive distance moves the finger up, which scrolls the rows forward. The protocol wants an
  // empty list of points at the end of a touch.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', by = 0) =>
    finger.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x, y: y - by }],
    });
  await touch('touchStart');
  for (let by = 10; by <= 120; by += 10) await touch('touchMove', by);
  await expect.poll(() => offset(page, at)).toBeGreaterThan(88);
  const held = await offset(page, at);
  // Longer than a wheel takes to count as at rest.
  await page.waitForTimeout(250);
  // Read once and not polled: a wheel that snapped to a row under the resting finger has to fail
  // here.
  expect(await offset(page, at)).toBe(held);
  await touch('touchEnd');
  // Rows are 44 pixels high, so no remainder means that a whole row is in place.
  await expect.poll(async () => (await offset(page, at)) % 44).toBe(0);

  await page.mouse.move(x, y);
  // Asks for 1760 pixels, more than the list has; it stops at 1276, which is row 29 counted from
  // zero.
  await page.mouse.wheel(0, 44 * 40);
  await expect.poll(() => offset(page, at)).toBe(44 * 29);
  await column(page, at).focus();
  await page.keyboard.press('ArrowUp');
  await expect.poll(() => offset(page, at)).toBe(44 * 28);
  await page.getByText('确认', { exact: true }).tap();
  // The arrow key went back to row 28 counted from zero, whose value is 29.
  await expect(page.getByText('"values":[29]')).toBeVisible();
});

test('a press takes the rows of date wheels that still turn, and no day that the month lacks', async ({
  page,
}) => {
  await page.goto('/?app=kit&demo=datePicker');
  await page.getByText('日期和时间', { exact: true }).tap();
  // Sets off all given wheels within one call to the page, without waiting for any to rest. A
  // label without a wheel is skipped silently, hence the wait for the day wheel before the first
  // turn.
  const turn = (rows: Record<string, number>) =>
    page.evaluate((by) => {
      for (const [label, count] of Object.entries(by))
        document.querySelector(`.date-wheel[aria-label=${label}]`)?.scrollBy(0, 44 * count);
    }, rows);
  await expect(page.getByLabel('日', { exact: true })).toBeVisible();
  await turn({ 月: 1 });
  // March has more days than the February of the start.
  await page.getByText('请选择时间').tap();
  // Attached is enough, as the row for the 31st may lie outside the visible part of the wheel.
  await expect(page.getByLabel('日', { exact: true }).getByText('31日')).toBeAttached();
  // Moves on from 28 March to April and day 31. The press follows at once, and the answer must be
  // 30 April.
  await turn({ 月: 1, 日: 3 });
  await page.getByText('确认', { exact: true }).tap();
  await expect(page.getByText('"date":"2026-04-30')).toBeVisible();
});
