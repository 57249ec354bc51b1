// Prints what a worksheet of 20 and one of 300 check items cost, side by side, in a self-check and in a strategy task: to
// open, and to answer an item.
import { logIn } from '../e2e/logIn.ts';
import { median } from './median.mjs';
import { openPhone } from './openPhone.mjs';

const sizes = [20, 300];
/** The samples of shop 1002 in the task service. */
const strategyTasks = { 20: 10025, 300: 10023 };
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

/** Opens a task from its card, or as a notification does. */
const openers = {
  'self-check': (size) => press(page.getByText(`${size} 项检查`, { exact: true })),
  strategy: (size) =>
    page.evaluate((taskId) => {
      globalThis.touched = performance.now();
      phone.notify({ appJump: 'app', url: 'SelfTaskDetailStrategy', params: { taskId } });
    }, strategyTasks[size]),
};

const openAndAnswer = async ({ kind, size }, label) => {
  const opened = await timeUntil(`${choice(label)}:not([aria-disabled=true])`, () => openers[kind](size));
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

try {
  for (const items of sizes)
    await page.request.post('/dev/self-task', { form: { items: String(items), shopId: '1002' } });
  await logIn(page, '10002');
  await page.getByRole('tab', { name: '任务' }).click();
  await page.getByText('300 项检查', { exact: true }).scrollIntoViewIfNeeded();
  await processor.send('Performance.enable');
  const rate = await slowDown();
  const columns = Object.keys(openers).flatMap((kind) => sizes.map((size) => ({ kind, size })));
  const results = columns.map(() => []);
  for (let round = 0; round < rounds; round++)
    for (const [column, task] of columns.entries())
      results[column].push(await openAndAnswer(task, round % 2 ? '不合格' : '合格'));

  const print = (what, cells) =>
    console.log(what.padEnd(48) + cells.map((cell) => cell.padStart(16)).join(''));
  const row = (what, member, unit) =>
    print(
      what,
      results.map((each) => `${median(each.map((result) => result[member])).toFixed(0)}${unit}`),
    );
  print(
    `items, processor slowed down ${rate} times`,
    columns.map(({ kind, size }) => `${kind} ${size}`),
  );
  row('from opening the task to an item to answer', 'opened', ' ms');
  row('from an answer to the frame that shows it', 'shown', ' ms');
  row('work that the answer causes', 'work', ' ms');
  row('rows drawn by it', 'drawn', '');
} finally {
  await close();
}
