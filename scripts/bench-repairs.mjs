// Prints the size of the repair app's bundle, and how long it takes from its start to its first screen. Fails when code
// of the main app has found its way into the bundle.
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { logIn } from '../e2e/logIn.ts';
import { median } from './median.mjs';
import { openPhone } from './openPhone.mjs';

/** The folders under src/ that both apps are built from. */
const shared = /\/src\/(assets|components|http|platform|ui)\//;

const folder = mkdtempSync(join(tmpdir(), 'repairs-'));
const bundle = join(folder, 'index.bundle');
const map = join(folder, 'index.map');
try {
  const entry = ['--platform', 'android', '--entry-file', 'vorta/index.ts', '--dev', 'false'];
  const output = ['--bundle-output', bundle, '--sourcemap-output', map, '--assets-dest', folder];
  execFileSync('npx', ['expo', 'export:embed', ...entry, '--bytecode', 'true', ...output], {
    env: { ...process.env, EXPO_NO_DOTENV: '1' },
  });
  const { sources } = JSON.parse(readFileSync(map, 'utf8'));
  const own = sources.filter((path) => path && !path.includes('/node_modules/'));
  const foreign = own.filter((path) => path.includes('/src/') && !shared.test(path));
  if (!own.some((path) => path.includes('/vorta/')))
    throw new Error('The map names no file of the repair app.');
  if (foreign.length) throw new Error(`The repair app's bundle holds the main app's ${foreign.join(', ')}`);
  const size = (statSync(bundle).size / 1024 / 1024).toFixed(1);
  console.log(`repair app: ${size} MB on a phone, ${own.length} files of our own, none of the main app`);
} finally {
  rmSync(folder, { recursive: true });
}

const { page, slowDown, close } = await openPhone();
try {
  await logIn(page, '10001');
  const rate = await slowDown();
  const times = [];
  for (let round = 0; round < 5; round += 1) {
    await page.goto('/?app=template&props={}', { waitUntil: 'commit' });
    await page.getByText('更多工具').waitFor();
    times.push(await page.evaluate(() => performance.now()));
  }
  console.log(
    `first screen after ${(median(times) / 1000).toFixed(1)} s, processor slowed down ${rate} times`,
  );
} finally {
  await close();
}
