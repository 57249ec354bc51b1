/** Brand staff visits a shop: from the sign-in on the spot to the sign-out with the report. */
import { type APIRequestContext, expect, type Page, test } from '@playwright/test';
import { logIn } from './logIn';
import { addPatrol, patrolsOf } from './patrols';
import { failNext, photograph, press } from './steps';

// Signing in and signing out both need a photo from the app's camera.
test.use({ permissions: ['camera'] });

const account = '20001';

type Phone = NonNullable<Window['phone']>;

/** Patrols that one test has for itself, and what the service's list says of them. */
const addPatrols = async (request: APIRequestContext, sample: string, count = 1) => {
  // The first patrol gives the name that the others share, so one lookup finds the whole group.
  // With a count of 2 the loop adds one more.
  const { name } = await addPatrol(request, account, sample);
  for (let added = 1; added < count; added += 1) await addPatrol(request, account, sample, name);
  // Asks the service anew at each call, so a test can read the ids before the visit and the result
  // after it.
  const read = () => patrolsOf(request, account, name);
  return { ids: (await read()).map(({ id }) => id), read };
};

/** Starts a visit as a page of the companion web app does. */
const enter = async (page: Page, visit: object, place: Parameters<Phone['setPlace']>[0]) => {
  await logIn(page, account);
  // The phone's place is set before the visit starts, because the sign-in screen judges from it
  // whether the user is near the shop.
  await page.evaluate((whereabouts) => window.phone?.setPlace(whereabouts), place);
  await page.evaluate(() => window.phone?.notify({ appJump: 'h5', url: '/visit' }));
  const frame = page.frameLocator('iframe[title=web-view]');
  // The visit travels as JSON, which keeps the difference between the number 1002 in the first
  // test and the text '1002' in the others.
  await frame.getByLabel('巡店参数').fill(JSON.stringify(visit));
  await frame.getByRole('button', { name: '进入巡店' }).click();
};

/**
 * The app's message for a reply with status 500, as failNext causes it. It goes away by itself,
 * and the tests wait for that before they press again.
 */
const refusal = (page: Page) => page.getByText('服务异常（500）');

const title = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

test('a patrol is signed in, its worksheets are chosen and the task opens', async ({ page, request }) => {
  const { ids, read } = await addPatrols(request, '选表巡检');
  const [taskId] = ids;
  // This visit names a native screen in callNativeBackUrl, and the task's details are where it
  // ends. Two worksheets are ticked on the way, matching selectorNumber.
  await enter(
    page,
    {
      shopId: 1002,
      taskId,
      path: 'SupervisorSignIn',
      isNew: true,
      isGrayUser: true,
      selectorNumber: 2,
      callNativeBackUrl: 'PatrolTaskDetailStrategy',
    },
    { shopId: '1002' },
  );
  await expect(page.getByText('已进入签到范围')).toBeVisible();
  await photograph(page, '签到');
  await press(page, '确定');
  await page.getByRole('checkbox', { name: '食品安全检查表' }).click();
  await page.getByRole('checkbox', { name: '设备设施检查表' }).click();
  await press(page, '去巡店');
  await expect(title(page, '任务详情-策略')).toBeVisible();
  // The list must hold this one patrol, signed in and in progress.
  expect(await read()).toMatchObject([{ hasSigned: true, displayStatus: 'PROCESS' }]);
});

test('away from the shop the user reports where it really is, and can sign in', async ({ page, request }) => {
  const { ids, read } = await addPatrols(request, '到店巡检（需签到）');
  const visit = { shopId: '1002', taskId: ids[0], path: 'SupervisorSignIn', isNew: true };
  // The phone stands 2000 metres away from the shop, so the button for the photo stays disabled
  // until the place is reported.
  await enter(page, visit, { shopId: '1002', metresOff: 2000 });
  await expect(page.getByRole('button', { name: '拍照签到' })).toBeDisabled();
  await page.getByText('当前位置超出签到范围').click();
  await page.getByText('您当前的位置：').click();
  await press(page, '选择');
  await expect(page.getByText('徐家汇加油站')).toBeVisible();
  // The report alone brings the user into range: the phone itself is not moved in this test.
  await press(page, '反馈异常');
  await expect(page.getByText('已进入签到范围')).toBeVisible();
  await photograph(page, '签到');
  await press(page, '确定');
  // The visit names no page to go to afterwards, so the user is back on the page that started it.
  await expect(page.frameLocator('iframe[title=web-view]').getByText('#/visit')).toBeVisible();
  expect(await read()).toMatchObject([{ hasSigned: true }]);
});

test('all patrols of a shop are signed in together, also after a refusal', async ({ page, request }) => {
  const { ids, read } = await addPatrols(request, '到店巡检（跟随系统）', 2);
  // Here taskId is the whole list of ids, and one batch request signs both patrols in.
  const visit = { shopId: '1002', taskId: ids, path: 'SupervisorSignIn', callBackUrl: '/patrol/shopcheck' };
  await enter(page, visit, { shopId: '1002' });
  await photograph(page, '签到');
  // Set just before the press and used up by it, so the second press reaches the service with the
  // same photo.
  await failNext(page, '/sign-in/batch');
  await press(page, '确定');
  await expect(refusal(page)).toBeVisible();
  await expect(refusal(page)).toBeHidden();
  await press(page, '确定');
  // The page named in callBackUrl opens above the one that started the visit, so there can be two
  // frames and the last is meant.
  const pageOnTop = page.frameLocator('iframe[title=web-view]').last();
  await expect(pageOnTop.getByText('#/patrol/shopcheck')).toBeVisible();
  expect(await read()).toMatchObject([{ hasSigned: true }, { hasSigned: true }]);
});

test('who signs out with a report that is refused sends only the report again', async ({ page, request }) => {
  const { ids, read } = await addPatrols(request, '进行中巡检（需签到签离）');
  const visit = {
    shopId: '1002',
    taskId: ids[0],
    path: 'SupervisorCheckout',
    isNew: true,
    isSubmitSignOutReport: true,
    anchorPageName: 'PatrolTaskDetailStrategy',
  };
  await enter(page, visit, { shopId: '1002' });
  await photograph(page, '签离');
  // The sign-out before it goes through and the report alone fails, which leaves the visit half
  // finished.
  await failNext(page, '/patrol/submit');
  await press(page, '确定');
  await expect(refusal(page)).toBeVisible();
  await expect(refusal(page)).toBeHidden();
  // Listens from here on, so the sign-out that succeeded with the first press is not in the list.
  // A second one would be.
  const signOuts: string[] = [];
  page.on('request', (sent) => sent.url().includes('sign-out') && signOuts.push(sent.url()));
  await press(page, '确定');
  // Waits for the end of the repeated attempt. An empty list of sign-outs would mean little while
  // requests are still on their way.
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  expect(signOuts).toEqual([]);
  // With its report accepted, the patrol has left the list from which read takes it.
  expect(await read()).toEqual([]);
});
