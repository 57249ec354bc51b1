/** Somebody watches a shop's cameras: live, keeping pictures, and looking back. */
import { type APIRequestContext, expect, type Page, test } from '@playwright/test';
import { logIn } from './logIn';
import { goBack, notify, press } from './steps';

/** Opens the cameras of a shop as a notification does, once the user's rights are known. */
const watch = async (page: Page, account: string, shopId: string, setUp = () => {}) => {
  // Starts listening before the login, whose responses could otherwise be missed. The cut word
  // matches the address with a capital or a small p.
  const rights = page.waitForResponse((response) => response.url().includes('rivilege'));
  await logIn(page, account);
  await rights;
  // Runs inside the page, after the login and before the cameras open. A setUp function must
  // therefore use nothing from the test around it.
  await page.evaluate(setUp);
  // A notification that does not open the screen within a second is sent again, until the tab for
  // looking back shows.
  await expect(async () => {
    await notify(page, 'VideoScreen', { shopId });
    await expect(page.getByRole('tab', { name: '回看' })).toBeVisible({ timeout: 1000 });
  }).toPass();
};

/**
 * Takes a plain copy of the cameras' state at one moment, so checks on it have to poll. Without a
 * phone in the page the flags are undefined, which does not pass for silence.
 */
const cameras = (page: Page) =>
  page.evaluate(() => {
    const host = window.phone?.cameras;
    return {
      steps: host?.calls.map(({ step }) => step) ?? [],
      isShowing: host?.isShowing(),
      isSounding: host?.isSounding,
      isTalking: host?.isTalking,
      isRecording: host?.isRecording(),
    };
  });

/**
 * What has to hold once the cameras are left. The steps are absent on purpose: toMatchObject
 * compares just the fields named here.
 */
const silence = { isShowing: false, isSounding: false, isTalking: false, isRecording: false };

interface Session {
  shopId: string;
  nickName: string;
  /**
   * An operationType begins with its kind. Anything after a space is cut off before the kinds are
   * compared.
   */
  operations: { operationType: string; channelName: string }[];
}

/** Who has watched a shop, the newest first. */
const sessionsOf = async (request: APIRequestContext, shopId: string, nickName: string) => {
  // The service answers with the sessions of every shop and user, and keeps the order in which
  // they come.
  const sessions: Session[] = await (await request.get('/dev/video-sessions')).json();
  return sessions.filter((session) => session.shopId === shopId && session.nickName === nickName);
};

test('live picture, screenshot, recording and playback', async ({ page }) => {
  // Sessions from earlier runs may still be there, so the test counts them first and expects
  // exactly one more at the end.
  const earlier = await sessionsOf(page.request, '1002', '王芳');
  await watch(page, '10001', '1002');
  const pause = page.getByRole('button', { name: '暂停' });
  await expect(pause).toBeVisible();
  await page.getByLabel('监控画面').click();
  // The controls are hidden now: a tap where one was brings them back, and the picture runs on.
  const { x, y } = (await pause.boundingBox()) ?? { x: 0, y: 0 };
  // The box is that of the hidden pause button, and 14 pixels from its corner lead inside it. The
  // tap must not pause, since screenshot and recording follow.
  await page.mouse.click(x + 14, y + 14);
  await press(page, '截图');
  await expect(page.getByText('截图已保存在图库中')).toBeVisible();
  await press(page, '录像');
  // Lets the recording run for two seconds before it is ended, so there is something to save.
  await expect(page.getByText('00:00:02')).toBeVisible();
  await press(page, '结束录像');
  await expect(page.getByText('视频已保存至图库中')).toBeVisible();

  await press(page, '图库');
  // The screenshot and the recording make two. Deleting the picture below leaves the recording
  // alone.
  await expect(page.getByText('今天 （2）')).toBeVisible();
  await page.getByLabel('图片', { exact: true }).click();
  await page.getByText('删除').click();
  await expect(page.getByText('今天 （1）')).toBeVisible();
  await page.getByText('取消').last().click();

  await page.getByRole('tab', { name: '回看' }).click();
  await press(page, '前一天');
  await expect(page.getByRole('button', { name: '暂停' })).toBeVisible();
  // One day back there is something to play. Two days back there is no recording, and the screen
  // has to say so.
  await press(page, '前一天');
  await expect(page.getByText('回放找不到录像文件')).toBeVisible();

  const [session, ...others] = await sessionsOf(page.request, '1002', '王芳');
  // Live picture, screenshot, recording and playback belong to one session. If the switch to
  // looking back began another, this count would be too high.
  expect(others).toHaveLength(earlier.length);
  const kinds = session?.operations.map(({ operationType }) => operationType.split(' ')[0]);
  expect(kinds).toEqual(['实时监控', '截图', '录像', '回放监控']);
});

test('slow cameras leave nothing running behind', async ({ page }) => {
  // A start now takes far longer than a stop, 2000 against 300, so the next camera is chosen while
  // the first is still starting.
  await watch(page, '20002', '1001', () => {
    Object.assign(window.phone?.cameras.delays ?? {}, { startPlay: 2000, stopPlay: 300 });
  });
  // Another camera before the first one has answered.
  await page.getByRole('button', { name: '门口（无超清）' }).click();
  await expect(page.getByRole('button', { name: '暂停' })).toBeVisible();
  await press(page, '对讲');
  await press(page, '录像');
  // Talking and recording must both be on before the app goes to the background, or the silence
  // after it would prove nothing.
  await expect.poll(() => cameras(page)).toMatchObject({ isTalking: true, isRecording: true });

  await page.evaluate(() => window.phone?.setAppState('background'));
  await expect.poll(() => cameras(page)).toMatchObject(silence);
  // Coming back restarts the picture by itself, without a press on 播放.
  await page.evaluate(() => window.phone?.setAppState('active'));
  await expect(page.getByRole('button', { name: '暂停' })).toBeVisible();

  // Away while the picture is being started once more.
  await press(page, '暂停');
  await press(page, '播放');
  // Leaves as soon as the start is the last step noted, without waiting for the picture.
  await expect.poll(async () => (await cameras(page)).steps.at(-1)).toBe('startPlay');
  await goBack(page);
  await expect(page.getByRole('tab', { name: '回看' })).toBeHidden();
  // The stop has to come after the pending start. In the other order the camera would go on
  // running with no screen to end it.
  await expect.poll(async () => (await cameras(page)).steps.at(-1)).toBe('stopPlay');
  await expect.poll(() => cameras(page)).toMatchObject(silence);
});

test('from one shop to the next, the way back leads to the choice of shops', async ({ page }) => {
  await watch(page, '20001', '1001');
  await expect(page.getByRole('button', { name: '暂停' })).toBeVisible();
  await press(page, '1001上海南京东路店');
  // The first shop's cameras must be quiet as soon as the choice of shops is asked for, before
  // another shop is picked.
  await expect.poll(() => cameras(page)).toMatchObject(silence);
  await page.getByText('本人阅读并同意以上内容').click();
  await press(page, '确定');
  // The list writes number and name with a space between them, the button on the camera screen
  // without one.
  await page.getByText('1002 上海徐家汇店', { exact: true }).click();
  await page.getByText('我已知晓').click();
  await expect(page.getByRole('button', { name: '1002上海徐家汇店' })).toBeVisible();
  await expect(page.getByRole('button', { name: '暂停' })).toBeVisible();
  // Until the service has noted the session there is no first entry, and the result is undefined,
  // so the check is repeated. Then it must hold a single operation, on the first camera.
  await expect
    .poll(async () => (await sessionsOf(page.request, '1002', '李强'))[0]?.operations)
    .toEqual([expect.objectContaining({ operationType: '实时监控', channelName: '1号机位' })]);
  // One step back is enough to leave the second shop's cameras, and the first shop's must not
  // start again beneath.
  await goBack(page);
  await expect(page.getByRole('button', { name: '暂停' })).toBeHidden();
  await expect.poll(() => cameras(page)).toMatchObject(silence);
});
