/** The local services' own manners, on which every other browser test stands. */
import { randomUUID } from 'node:crypto';
import { type APIRequestContext, expect, test } from '@playwright/test';
import { openLogin, tryLogin } from './logIn';
import { addPatrol } from './patrols';

const headers = { 'Teminal-Id': 'test' };

/**
 * Returns the parsed body without looking at the HTTP status. The tests therefore judge success by
 * the code and msg inside the body.
 */
const call = async (request: APIRequestContext, path: string, data?: object, token = '') =>
  (await request.post(path, { data: data ?? {}, headers: { ...headers, 'User-Token': token } })).json();

test('an account needs the right password and the picture it was shown', async ({ request }) => {
  // Each attempt spoils at most one thing, so that the message can be traced to it. The last one
  // overrides nothing and gets a token.
  const attempt = (login?: { password?: string; code?: string }) => tryLogin(request, '10001', login);
  expect(await attempt({ code: 'none' })).toMatchObject({ code: 500, msg: '图形验证码错误或已过期' });
  expect(await attempt({ password: 'wrong' })).toMatchObject({ code: 500, msg: '账号或密码错误' });
  expect((await attempt()).result.token).toBeTruthy();
});

test('a file is stored under valid credentials only, and registered once it is there', async ({
  request,
}) => {
  // No other test stores files as this user.
  const account = '90001';
  const headers = { 'User-Token': await openLogin(request, account) };
  const { result: token } = await (await request.get('/qv-api/common/sts', { headers })).json();
  // The later spread wins: { accessKeySecret: 'wrong' } replaces the secret and leaves the other
  // two credentials as issued.
  const put = async (place: string, change: object = {}) => {
    const { securityToken, accessKeyId, accessKeySecret } = { ...token, ...change };
    const answer = await request.put(`/storage/${place}`, {
      data: Buffer.from('picture'),
      headers: {
        'Content-Type': 'image/png',
        'Security-Token': securityToken,
        'Access-Key-Id': accessKeyId,
        'Access-Key-Secret': accessKeySecret,
      },
    });
    return answer.status();
  };
  const register = async (key: string) => {
    const data = { key, bucket: token.bucket, originName: 'a.png' };
    return (await request.post('/qv-api/common/file/upload/image', { data, headers })).json();
  };
  // The prefix issued with the credentials limits where they may write. The random part makes the
  // key new on each run, so registering it early must fail.
  const key = `${token.prefix}${randomUUID()}`;
  const place = `${token.bucket}/${key}`;
  expect(await put(place, { accessKeySecret: 'wrong' })).toBe(403);
  expect(await put(place, { securityToken: 'unknown' })).toBe(403);
  // Here the credentials are right and only the place lies outside the prefix, which is refused
  // with the same 403.
  expect(await put(`${token.bucket}/elsewhere/1`)).toBe(403);
  // Nothing may be stored under this key yet. This also shows that the two refused uploads to it
  // left no file behind.
  expect(await register(key)).toMatchObject({ code: 500 });
  expect(await put(place)).toBe(200);
  const { result: file } = await register(key);
  expect(file).toMatchObject({ name: 'a.png', contentType: 'image/png' });
  expect(await (await request.get(file.url)).text()).toBe('picture');
  await request.post('/dev/expire-uploads', { form: { account } });
  // The same upload returned 200 before, so the expiry alone accounts for the refusal.
  expect(await put(place)).toBe(403);
});

test('a self-check task keeps its answers, and is submitted in every list', async ({ request }) => {
  const token = await openLogin(request, '20001');
  const shopId = '1003';
  const taskName = `服务自检 ${randomUUID()}`;
  await request.post('/dev/self-task', { form: { shopId, sample: '开店自检', name: taskName } });
  const post = (path: string, data: object) => call(request, `/qv-api/${path}`, data, token);
  const list = async () =>
    (await post('selfTaskCenter', { shopId })).result.selfTaskCenterDetailDtoList as object[];
  const row = (await list()).find((each) => 'taskName' in each && each.taskName === taskName);
  expect(row).toMatchObject({ worksheetCount: 3, finishWorksheetCount: 0 });
  // The expectation above fails when the row is missing, so beyond it this is the id and not
  // undefined or false.
  const taskId = row && 'id' in row && row.id;
  const detail = async () => {
    const headers = { 'User-Token': token };
    const answer = await request.get(`/qv-api/shop/self-task/detail?taskId=${taskId}`, { headers });
    return (await answer.json()).result;
  };

  // Relies on the order of the worksheets in the sample; the checks further down address the same
  // ones as 0 and 2.
  const [kitchen, hall, expiry] = (await detail()).worksheets;
  const itemId = kitchen.categories[0].items[0].taskWorksheetItemId;
  const answer = { normalFlag: false, abnormalReasons: ['温度偏高'], images: [], text: '已报修' };
  expect(await post('shop/self-task/item/upload', { itemId, submitData: answer })).toMatchObject({
    code: 200,
  });
  const [product] = expiry.categories[0].validityDtos;
  // A minute before now, so the product counts as expired the moment it is entered and comes back
  // as PAST_DUE.
  const instant = new Date(Date.now() - 60_000).toISOString();
  await post('shop/self-task/validity/upload', { itemId: product.taskItemId, instant });
  const { worksheets, taskStatus } = await detail();
  expect(taskStatus).toBe('IN_PROGRESS');
  // Compared in full and not by selected fields: the service must return the answer with nothing
  // added or lost.
  expect(worksheets[0].categories[0].items[0].shopCheckContent).toEqual(answer);
  expect(worksheets[2].categories[0].validityDtos[0]).toMatchObject({
    status: 'FILLED',
    expirationTimes: [{ instant, status: 'PAST_DUE' }],
  });

  const submit = ({ worksheetId }: { worksheetId: number }) =>
    post('shop/self-task/worksheet/submit', { taskId, worksheetId });
  // The order matters. With one worksheet submitted the task is refused, and submitting the
  // kitchen again is refused too. After the hall the task goes through, although the expiry
  // worksheet was never submitted by itself.
  await submit(kitchen);
  expect(await post('shop/self-task/submit', { data: taskId })).toMatchObject({ msg: '还有检查表未提交' });
  expect(await submit(kitchen)).toMatchObject({ msg: '检查表已提交' });
  await submit(hall);
  expect(await post('shop/self-task/submit', { data: taskId })).toMatchObject({ code: 200 });
  expect(await list()).not.toContainEqual(expect.objectContaining({ taskName }));
  const submitted = async () => (await post('cycle/selfTask', { shopId, status: 'COMPLETED' })).result;
  expect(await submitted()).toContainEqual(expect.objectContaining({ id: taskId, statusDesc: '已提交' }));
  // Withdrawing belongs to the other API, hence the full path and not the helper, which puts
  // /qv-api in front. Afterwards the task must be gone from the submitted list.
  await call(request, '/jx-api/shop/task/self/revocation', { taskId }, token);
  expect(await submitted()).not.toContainEqual(expect.objectContaining({ id: taskId }));
});

test('a patrol that was handed on or carried out waits for no word of those before', async ({ request }) => {
  const [manager, colleague] = ['20012', '20015'];
  // Handing over names the new inspector by this id, while login uses the account number.
  const ids = { [manager]: 900022, [colleague]: 900025 };
  const tokens = {
    [manager]: await openLogin(request, manager),
    [colleague]: await openLogin(request, colleague),
  };
  const { taskId } = await addPatrol(request, manager, '进行中巡检（免签到）');
  const post = (account: string, path: string, data: object) =>
    call(request, `/jx-api/corp/task/${path}`, { taskId, ...data }, tokens[account]);
  // Asks for a page of one row and takes it as the latest, so it depends on the lists being sorted
  // newest first.
  const newest = async (account: string, list: string) =>
    (await post(account, `transfer/${list}`, { pageNo: 1, pageSize: 1 })).result[0];
  const apply = (account: string) => post(account, 'transfer/create', { reason: '无法到店' });
  // One whole handover: the holder applies, looks up the application's id in their own list, and
  // the manager approves it with the new inspector. The result is read from the colleague's list
  // of confirmations whichever way the patrol went.
  const handOn = async (from: string, to: string) => {
    await apply(from);
    const { id: applicationId } = await newest(from, 'my-submit-list');
    await post(manager, 'transfer/approve', { applicationId, newInspector: ids[to] });
    return newest(colleague, 'confirm-list');
  };
  expect(await handOn(manager, colleague)).toMatchObject({
    taskId,
    transferApplicationStatus: 'WAITING_CONFIRM',
  });
  // The patrol goes back before the colleague has confirmed. Their entry from the first handover
  // is what is read here, and it must have changed from WAITING_CONFIRM to CANCELED.
  expect(await handOn(colleague, manager)).toMatchObject({ taskId, transferApplicationStatus: 'CANCELED' });
  await apply(manager);
  // Carrying the patrol out while an application is pending must cancel that application too.
  await post(manager, 'patrol/submit', {});
  expect(await newest(manager, 'my-submit-list')).toMatchObject({ transferApplicationStatus: 'CANCELED' });
});
