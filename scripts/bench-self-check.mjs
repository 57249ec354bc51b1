// Prints what a worksheet of 20 and one of 300 check items cost, side by side: to open, and to answer an item.
import { logIn } from '../e2e/logIn.ts';
import { openPhone } from './openPhone.mjs';

const sizes = [20, 300];
const rounds = 9;

const { page, timeUntil, countDrawn, slowDown, close } = await openPhone();
const processor = await page.context().newCDPSession(page);

/** Milliseconds that the page's main thread has worked so far. */
const workTime = async () => {
  const { metrics } = await processor.send('Performance.getMetrics');
  return metrics.find(({ name }) => name === 'TaskDuration').value * 1000;
};

/** Waits until the page has next to nothing to do; answers its work time then. */
const untilQuiet = async () => {
  for (let before = await workTime(); ; ) {
    await page.waitForTimeout(500);
    const now = await workTime();
    if (now - before < 25) return now;
    before = now;
  }
};

const press = async (target) => {
  const { x, y, width, height } = await target.boundingBox();
  await page.mouse.click(x + width / 2, y + height / 2);
};

const choice = (label) => `[role=checkbox][aria-label="${label}"]`;

const openAndAnswer = async (size, label) => {
  const card = page.getByText(`${size} 项检查`, { exact: true });
  const opened = await timeUntil(`${choice(label)}:not([aria-disabled=true])`, () => press(card));
  const before = await untilQuiet();
  const shown = await timeUntil(`${choice(label)}[aria-checked=true]`, () =>
    press(page.locator(choice(label)).first()),
  );
  const work = (await untilQuiet()) - before;
  const drawn = await countDrawn('check item drawn');
  await page.evaluate(() => phone.back());
  await untilQuiet();
  return { opened, shown, work, drawn };
};

const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

try {
  for (const items of sizes)
    await page.request.post('/dev/self-task', { form: { items: String(items), shopId: '1002' } });
  await logIn(page, '10002');
  await page.getByRole('tab', { name: '任务' }).click();
  await page.getByText('300 项检查', { exact: true }).scrollIntoViewIfNeeded();
  await processor.send('Performance.enable');
  const rate = await slowDown();
  const results = sizes.map(() => []);
  for (let round = 0; round < rounds; round++)
    for (const [column, size] of sizes.entries())
      results[column].push(await openAndAnswer(size, round % 2 ? '不合格' : '合格'));

  const print = (what, cells) =>
    console.log(what.padEnd(48) + cells.map((cell) => cell.padStart(12)).join(''));
  const row = (what, member, unit) =>
    print(
      what,
      results.map((each) => `${median(each.map((result) => result[member])).toFixed(0)}${unit}`),
    );
  print(
    `worksheets, processor slowed down ${rate} times`,
    sizes.map((size) => `${size} items`),
  );
  row('from the task’s card to an item to answer', 'opened', ' ms');
  row('from an answer to the frame that shows it', 'shown', ' ms');
  row('work that the answer causes', 'work', ' ms');
  row('rows drawn by it', 'drawn', '');
} finally {
  await close();
}
