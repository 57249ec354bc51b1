/** The page on which a developer finds the sample logins and the codes that a phone would receive. */
import { Hono } from 'hono';
import { html } from 'hono/html';
import { waitingCodes } from './codes';
import { armedFault, armFault, type Fault, faultNames } from './faults';
import { countLogins, endLogins, openLogin } from './logins';
import { addSample } from './patrolTasks';
import { advanceOrder, openOrders, orderLabel } from './repairOrders';
import { addRoutineTask } from './routineTasks';
import { patrols } from './samples/patrols';
import { routineTasks } from './samples/routineTasks';
import { longTask, selfTasks as sampleTasks } from './samples/selfTasks';
import { shops } from './samples/shops';
import { strategySelfTasks } from './samples/strategyWorksheets';
import { password, users } from './samples/users';
import { addTask } from './selfTasks';
import { pushDevices } from './services/device';
import { type Offer, offeredApps, offerNames, offers } from './services/updates';
import { usageReports } from './services/usageLog';
import { expireCredentials } from './storage';
import { addStrategyTask } from './strategy/details';
import { lapseSessions, videoSessions } from './videoSessions';

/**
 * Accounts may share a task name; the set gives each name one button, and the handler takes the
 * first sample that bears it.
 */
const patrolNames = [
  ...new Set(Object.values(patrols).flatMap((samples) => samples.map(({ taskName }) => taskName))),
];

/**
 * Formatted on the server, so the hours are those of the server's time zone.
 */
const time = (date: Date | string) => new Date(date).toLocaleTimeString('zh-CN', { hour12: false });

/**
 * The codes come newest first, so the cut at 20 drops the oldest.
 */
const codeRows = () =>
  waitingCodes()
    .slice(0, 20)
    .map(
      ({ code, label, sent }) =>
        html`<tr><td><b>${code}</b></td><td>${label}</td><td>${time(sent)}</td></tr>`,
    );

/**
 * Both buttons send the account under the same field name; the second overrides the form's action
 * with its own formaction. The first is disabled while the account has no logins to end.
 */
const userRows = () =>
  users.map(
    ({ account, mobile, nickName, shows }) => html`<tr>
      <td><b>${account}</b></td><td>${mobile}</td><td>${nickName}</td><td>${shows}</td>
      <td><form method="post" action="/dev/expire"><button name="account" value="${account}"
        ${countLogins(account) ? '' : 'disabled'}>登录过期</button> <button name="account" value="${account}"
        formaction="/dev/expire-uploads">上传凭证过期</button></form></td></tr>`,
  );

/**
 * The third column shows the previous page, or the ability button for a report that has no
 * previous page.
 */
const reportRows = () =>
  usageReports
    .slice(0, 10)
    .map(
      ({ type, page, prePage, abilityButton, requestTime }) =>
        html`<tr><td>${type}</td><td>${page}</td><td>${prePage ?? abilityButton}</td><td>${time(requestTime)}</td></tr>`,
    );

const deviceRows = () =>
  [...pushDevices.values()].map(
    ({ userId, thirdDeviceId }) => html`<tr><td>${userId}</td><td>${thirdDeviceId}</td></tr>`,
  );

/**
 * A lapsed session shows that it has lapsed in place of its number of heartbeats.
 */
const sessionRows = () =>
  videoSessions.slice(0, 10).map(
    ({ shopId, nickName, beats, operations, lapsed }) => html`<tr>
      <td>${shopId}</td><td>${nickName}</td><td>${lapsed ? '已失效' : `心跳 ${beats} 次`}</td>
      <td>${operations.map(({ operationType, channelName }) => html`${operationType} ${channelName}<br />`)}</td></tr>`,
  );

/**
 * Each app has a form of its own, with the app in a hidden field, so a press changes that app's
 * offer alone. The button of the offer in force is disabled, which also shows which one it is.
 */
const offerForms = () =>
  Object.entries(offeredApps).map(
    ([app, name]) => html`<form method="post" action="/dev/offer">
      <input type="hidden" name="app" value="${app}" />${name}
      ${offerNames.map(
        (offer) => html`<button name="offer" value="${offer}"
          ${offers[app as keyof typeof offers] === offer ? 'disabled' : ''}>${offer}</button> `,
      )}</form><br />`,
  );

const shopChoice = () => html`<select name="shopId">
  ${shops.map(({ shopId, shopName }) => html`<option value="${shopId}">${shopName}</option>`)}
</select>`;

/**
 * A browser sends only the button that was pressed, so its value arrives as the field "sample".
 * The handlers compare it with the sample's name exactly, so the value must stay the unaltered
 * name.
 */
const sampleButtons = (names: string[]) =>
  names.map((name) => html`<button name="sample" value="${name}">${name}</button> `);

/**
 * Built anew for each request from the state of the other modules. Every two seconds the script
 * fetches the page again and swaps in the new main and span, while the forms outside them stay, so
 * that a chosen shop or a half-typed path is not lost. What must stay current therefore belongs
 * inside main or that span. The script takes the first span of the page, so another one placed
 * before it would be swapped in its stead.
 */
const page = () => html`<!doctype html>
<html lang="zh-CN">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width" />
  <title>本地服务</title>
  <style>
    body { font: 15px/1.5 system-ui, sans-serif; color: #1f2933; max-width: 680px; margin: 24px auto; padding: 0 16px }
    h2 { font-size: 16px; margin: 28px 0 8px }
    table { border-collapse: collapse; width: 100% }
    td { padding: 6px 8px 6px 0; border-bottom: 1px solid #e5e7eb }
    form { display: inline }
  </style>
  <p>密码均为 <b>${password}</b>　<a href="/">打开应用</a></p>
  <main>
    <h2>验证码</h2>
    <table>${codeRows()}</table>
    <h2>账号</h2>
    <table>${userRows()}</table>
    <h2>推送设备</h2>
    <table>${deviceRows()}</table>
    <h2>使用日志</h2>
    <table>${reportRows()}</table>
    <h2>查看视频监控</h2>
    <table>${sessionRows()}</table>
    <form method="post" action="/dev/lapse-video"><button>会话失效</button></form>
  </main>
  <h2>下一个请求</h2>
  <form method="post" action="/dev/fault">
    <input name="path" placeholder="路径包含（可不填）" />
    ${faultNames.map(([fault, name]) => html`<button name="fault" value="${fault}">${name}</button> `)}
  </form>
  <span>${armedFault() ? `等待中：${armedFault()}` : ''}</span>
  <h2>提供的新版本</h2>
  ${offerForms()}
  <h2>维修工单进入下一步</h2>
  <form method="post" action="/dev/repair-order">
    <select name="id">${openOrders().map((order) => html`<option value="${order.id}">${orderLabel(order)}</option>`)}</select>
    <button>下一步</button>
  </form>
  <h2>新增自检任务</h2>
  <form method="post" action="/dev/self-task">
    ${shopChoice()}
    ${sampleButtons(sampleTasks.map(({ taskName }) => taskName))}
    <button name="items" value="300">300 项检查</button>
  </form>
  <h2>新增策略自检任务</h2>
  <form method="post" action="/dev/strategy-task">
    ${shopChoice()}
    ${sampleButtons(strategySelfTasks.map(({ taskName }) => taskName))}
  </form>
  <h2>新增常规任务</h2>
  <form method="post" action="/dev/routine-task">
    ${shopChoice()}
    ${sampleButtons(routineTasks.map(({ taskTitle }) => taskTitle))}
  </form>
  <h2>新增巡检任务</h2>
  <form method="post" action="/dev/patrol">
    <select name="account">
      ${Object.keys(patrols).map((account) => html`<option>${account}</option>`)}
    </select>
    ${sampleButtons(patrolNames)}
  </form>
  <script>
    setInterval(async () => {
      const fresh = new DOMParser().parseFromString(await (await fetch('/dev')).text(), 'text/html');
      for (const part of ['main', 'span']) document.querySelector(part).replaceWith(fresh.querySelector(part));
    }, 2000);
  </script>
</html>`;

/**
 * Most of the posts end in a redirect to the page, so that reloading it does not send the form a
 * second time. The login and the strategy task answer with JSON instead, which suits a calling
 * program such as a test.
 */
export const dev = new Hono()
  .get('/dev', (c) => c.html(page()))
  .get('/dev/codes', (c) => c.json(waitingCodes()))
  .post('/dev/login/:account', (c) => {
    const user = users.find(({ account }) => account === c.req.param('account'));
    // An account that is not among the sample users gets a 404 and no token.
    return user ? c.json({ token: openLogin(user) }) : c.notFound();
  })
  .post('/dev/expire', async (c) => {
    endLogins(String((await c.req.formData()).get('account')));
    return c.redirect('/dev');
  })
  .post('/dev/expire-uploads', async (c) => {
    expireCredentials(String((await c.req.formData()).get('account')));
    return c.redirect('/dev');
  })
  .post('/dev/self-task', async (c) => {
    const form = await c.req.formData();
    // A missing or empty field becomes 0 and other text NaN; both are falsy, so the sample is then
    // looked up by name. The button for 300 checks sends items=300 and no sample, which leads to
    // longTask(300).
    const items = Number(form.get('items'));
    const sample = items
      ? longTask(items)
      : sampleTasks.find(({ taskName }) => taskName === form.get('sample'));
    if (!sample) return c.notFound();
    // The page's form has no field "name"; another caller can send one to tell its task from
    // others made of the same sample. Only a missing field falls back to the sample's own name, an
    // empty one does not.
    const taskName = String(form.get('name') ?? sample.taskName);
    // The new name goes into a copy, so the sample keeps its own and can be found by it the next
    // time.
    addTask(String(form.get('shopId')), { ...sample, taskName });
    return c.redirect('/dev');
  })
  .post('/dev/strategy-task', async (c) => {
    const form = await c.req.formData();
    const sample = strategySelfTasks.find(({ taskName }) => taskName === form.get('sample'));
    // Answers with what was added, where the other task forms lead back to the page.
    return sample ? c.json(addStrategyTask(String(form.get('shopId')), sample)) : c.notFound();
  })
  .post('/dev/routine-task', async (c) => {
    const form = await c.req.formData();
    const sample = routineTasks.find(({ taskTitle }) => taskTitle === form.get('sample'));
    if (!sample) return c.notFound();
    const taskTitle = String(form.get('name') ?? sample.taskTitle);
    // As with the self-check tasks, a copy carries the name and the shared sample stays as it was.
    addRoutineTask({ shopId: String(form.get('shopId')) }, { ...sample, taskTitle });
    return c.redirect('/dev');
  })
  .post('/dev/patrol', async (c) => {
    const form = await c.req.formData();
    // The samples of all accounts are put together, so any of them can be given to any account,
    // not just to the one it is listed under.
    const samples = Object.values(patrols).flat();
    const sample = samples.find(({ taskName }) => taskName === form.get('sample'));
    if (!sample) return c.notFound();
    // The copy drops the sample's group. What addSample gives back is a list, of which the first
    // task is taken for the redirect.
    const [added] = addSample(
      String(form.get('account')),
      { ...sample, group: undefined },
      form.get('name')?.toString(),
    );
    // The new task's id travels in the address for the caller to read; the page itself makes no
    // use of it.
    return c.redirect(`/dev?taskId=${added?.taskId}`);
  })
  .post('/dev/repair-order', async (c) => {
    advanceOrder(Number((await c.req.formData()).get('id')));
    return c.redirect('/dev');
  })
  .get('/dev/video-sessions', (c) => c.json(videoSessions))
  .post('/dev/lapse-video', (c) => {
    lapseSessions();
    return c.redirect('/dev');
  })
  .post('/dev/offer', async (c) => {
    const form = await c.req.formData();
    offers[String(form.get('app')) as keyof typeof offers] = String(form.get('offer')) as Offer;
    return c.redirect('/dev');
  })
  .post('/dev/fault', async (c) => {
    const form = await c.req.formData();
    // Without a path the empty text is passed on, matching the field's hint that it may be left
    // blank.
    armFault(String(form.get('fault')) as Fault, String(form.get('path') ?? ''));
    return c.redirect('/dev');
  });
