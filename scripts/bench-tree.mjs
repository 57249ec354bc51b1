// Prints how long the tree of 3,000 shops takes to answer, and how many rows each answer draws.
import { openPhone } from './openPhone.mjs';

const { page, timeUntil, countDrawn, slowDown, close } = await openPhone();

const measure = async (what, act, result) => {
  const milliseconds = await timeUntil(result, act);
  // The list goes on drawing rows beyond the screen.
  await page.waitForTimeout(1000);
  const rows = await countDrawn('shop drawn');
  // Search results draw no marked labels.
  const drawn = rows ? `${rows} rows drawn`.padStart(16) : '';
  console.log(`${what.padEnd(24)}${milliseconds.toFixed(0).padStart(5)} ms${drawn}`);
};

const row = (label, state = '') => `[role=checkbox][aria-label="${label}"]${state}`;
const tick = (what, label, result = label) =>
  measure(what, () => page.click(row(label)), row(result, '[aria-checked=true]'));

try {
  await page.goto('/?app=kit');
  console.log(`3,000 shops, processor slowed down ${await slowDown()} times`);
  await measure('open', () => page.getByText('三千家门店的树').click(), row('60100 人民路1号店'));
  await tick('tick a shop', '60105 长江路1号店');
  await tick('tick a region of 100', '第2大区', '60110 人民路2号店');
  await page.click('input');
  await page.keyboard.type('学院路1');
  await measure('search', () => page.keyboard.type('0'), row('60099 学院路10号店'));
  await tick('tick a result', '60099 学院路10号店');
} finally {
  await close();
}
