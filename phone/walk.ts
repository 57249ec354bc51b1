/**
 * Walks both apps on both systems, side by side; `tsx phone/walk.ts ios vorta` walks one alone. Ends with 1 when a
 * walk doesn't arrive, or when something went wrong on the way.
 */
import { spawn } from 'node:child_process';
import { setTimeout as sleep } from 'node:timers/promises';
import { type Phone, startPhone } from './phone';
import { startServices } from './services';

type Services = Awaited<ReturnType<typeof startServices>>;

const account = '10001';

/** The apps by their folder, with the names under which they are registered. */
const apps = {
  main: {
    name: 'qv_didozivur',
    readStored: async () => ({}),
    walk: async (phone: Phone, { readPictureCode }: Services) => {
      // Of a shop whose tasks are the main service's alone.
      await phone.type('请输入中台账号', '10002');
      await phone.type('请输入密码', 'abc123!');
      await phone.type('请输入图形验证码', await readPictureCode());
      await phone.pressLabel('同意协议');
      await phone.press('确认');
      await phone.press('任务');
      await phone.press('每周清洁');
      await phone.see('0/2');
      await phone.press('合格');
      await phone.see('1/2');
    },
  },
  vorta: {
    name: 'template',
    /** The main app's login, which the repair app takes over. */
    readStored: async ({ openLogin }: Services) => {
      const currentShopInfo = { shopId: '1001', shopName: '上海南京东路店' };
      const state = { ...(await openLogin(account)), loginStatus: 'login', currentShopInfo };
      return { APP_USER: JSON.stringify({ state, version: 0 }) };
    },
    walk: async (phone: Phone) => {
      await phone.see('门店设备5');
      await phone.press('我的工单');
      await phone.press('双缸电炸炉');
      await phone.see('故障描述');
    },
  },
};

type App = keyof typeof apps;

/** What went wrong on the way; nothing on a good one. */
const walk = async (os: string, app: App) => {
  const { name, readStored, walk } = apps[app];
  const services = await startServices();
  const phone = startPhone({
    os,
    name,
    bundle: `dist/walks/${os}/${app}/index.js`,
    services: services.address,
    stored: await readStored(services),
  });
  await walk(phone, services).catch((error: Error) => phone.problems.add(error.message));
  // What the last touch has set off may still go wrong.
  await sleep(1000);
  return [...phone.problems];
};

/** Walks in a process of its own, so that what is thrown there has one walk alone to come from. */
const walkApart = (os: string, app: string) =>
  new Promise<boolean>((resolve) => {
    const child = spawn(process.execPath, ['--import', 'tsx', import.meta.filename, os, app], {
      stdio: 'inherit',
    });
    child.on('exit', (code) => resolve(code === 0));
  });

const [os, app] = process.argv.slice(2);
if (os && app) {
  const problems = await walk(os, app as App);
  console.log([`${problems.length ? '✗' : '✓'} ${app} on ${os}`, ...problems].join('\n'));
  process.exit(problems.length ? 1 : 0);
}
const walks = ['android', 'ios'].flatMap((system) =>
  Object.keys(apps).map((each) => walkApart(system, each)),
);
const hasArrived = await Promise.all(walks);
process.exit(hasArrived.every(Boolean) ? 0 : 1);
