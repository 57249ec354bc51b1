/**
 * Walks both apps on both systems, side by side; `tsx phone/walk.ts ios vorta` takes one walk alone. Ends with 1 when a
 * walk doesn't arrive, or when something went wrong on the way.
 */
import { spawn } from 'node:child_process';
import { setTimeout as sleep } from 'node:timers/promises';
import { users } from '../backend/samples/users';
import { sampleParams, screensBelow } from '../e2e/sampleParams';
import { routes } from '../src/routes';
import type { RouteName } from '../src/shell/routes/names';
import { type Phone, startPhone } from './phone';
import { startServices } from './services';

type Services = Awaited<ReturnType<typeof startServices>>;

/** Sees every screen. */
const account = '10001';

const logIn = async (phone: Phone, { readPictureCode }: Services, user: string) => {
  await phone.type('请输入中台账号', user);
  await phone.type('请输入密码', 'abc123!');
  // The picture empties the field when it comes.
  await phone.rest();
  await phone.type('请输入图形验证码', await readPictureCode());
  await phone.pressLabel('同意协议');
  await phone.press('确认');
  await phone.see('任务');
};

const judge = async (phone: Phone, services: Services) => {
  // Of a shop whose tasks are the main service's alone.
  await logIn(phone, services, '10002');
  await phone.press('任务');
  await phone.press('每周清洁');
  await phone.see('0/2');
  await phone.press('合格');
  await phone.see('1/2');
};

const judgeAndPhotograph = async (phone: Phone, services: Services) => {
  await judge(phone, services);
  await phone.pressLabel('添加');
  await phone.press('拍照');
  await phone.see('2/2');
};

const openScreens = async (phone: Phone, services: Services) => {
  const user = users.find((each) => each.account === account);
  if (!user) throw new Error(`There is no user ${account}`);
  const params = sampleParams(user);
  await logIn(phone, services, account);
  await phone.rest();
  const open = async (name: RouteName) => {
    phone.notify({ appJump: 'app', url: name, params: { ...params[name] } });
    await phone.rest();
    const failure = phone.texts().find((text) => text.startsWith('出了问题'));
    if (failure || phone.problems.size) throw new Error(`${name} does not open. ${failure ?? ''}`);
  };
  const leave = async () => {
    phone.goBack();
    await phone.rest();
  };
  for (const { name } of routes) {
    const lower = screensBelow[name];
    if (lower) await open(lower);
    await open(name);
    await leave();
    if (lower) await leave();
  }
  // All that was opened has gone again.
  await phone.press('我的');
};

const mainApp = { app: 'main', name: 'qv_didozivur', readStored: async () => ({}) };

/** The walks by their names. Each is of an app, known by its folder and the name under which it is registered. */
const walks = {
  main: { ...mainApp, walk: judgeAndPhotograph },
  /** On a host that has none of the brand's modules. */
  bare: { ...mainApp, walk: judge, hasBrand: false },
  screens: { ...mainApp, walk: openScreens },
  vorta: {
    app: 'vorta',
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

type Walk = keyof typeof walks;

/** What went wrong on the way; nothing on a good one. */
const walk = async (os: string, which: Walk) => {
  const { app, name, readStored, walk, ...host } = walks[which];
  const services = await startServices();
  const phone = startPhone({
    os,
    name,
    bundle: `dist/walks/${os}/${app}/index.js`,
    services: services.address,
    stored: await readStored(services),
    ...host,
  });
  await walk(phone, services).catch((error: Error) => phone.problems.add(error.message));
  // What the last touch has set off may still go wrong.
  await sleep(1000);
  return [...phone.problems];
};

/** Walks in a process of its own, so that what is thrown there has one walk alone to come from. */
const walkApart = (os: string, which: string) =>
  new Promise<boolean>((resolve) => {
    const child = spawn(process.execPath, ['--import', 'tsx', import.meta.filename, os, which], {
      stdio: 'inherit',
    });
    child.on('exit', (code) => resolve(code === 0));
  });

const [os, which] = process.argv.slice(2);
if (os && which) {
  const problems = await walk(os, which as Walk);
  console.log([`${problems.length ? '✗' : '✓'} ${which} on ${os}`, ...problems].join('\n'));
  process.exit(problems.length ? 1 : 0);
}
const started = ['android', 'ios'].flatMap((system) =>
  Object.keys(walks).map((each) => walkApart(system, each)),
);
const hasArrived = await Promise.all(started);
process.exit(hasArrived.every(Boolean) ? 0 : 1);
