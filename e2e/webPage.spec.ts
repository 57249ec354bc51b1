/** A companion page and the app talk through the bridge. */
import { expect, type Page, test } from '@playwright/test';
import { logIn } from './logIn';
import { cardOf, goBack } from './steps';

/**
 * Opens a companion page in the app's web view. The notification's id reaches the page as ?id=5 in
 * its address, and seeing it there tells that the page is ready. The press it returns works inside
 * the frame, unlike the one for the app's own buttons.
 */
const openPage = async (page: Page, url = '/demo') => {
  await logIn(page, '10001');
  await page.evaluate((path) => window.phone?.notify({ appJump: 'h5', url: path, id: 5 }), url);
  const frame = page.frameLocator('iframe[title=web-view]');
  await expect(frame.getByText(`#${url}?id=5`)).toBeVisible();
  return { frame, press: (name: string) => frame.getByRole('button', { name, exact: true }).click() };
};

test('a page reads the login, titles the screen and asks the phone', async ({ page }) => {
  const { frame, press } = await openPage(page);
  // Gives the phone a place before the page asks for one. The coordinates expected below come from
  // it.
  await page.evaluate(() => window.phone?.setPlace({ shopId: '1002' }));
  await expect(frame.getByText(/\d 店长/)).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Zumi运营通' })).toBeVisible();
  await press('改标题');
  await expect(page.getByRole('heading', { name: '新标题' })).toBeVisible();
  await press('隐藏标题栏');
  // The heading is hidden, not changed. The older command for a title brings the bar back with its
  // own text.
  await expect(page.getByRole('heading', { name: '新标题' })).toBeHidden();
  await press('旧版标题');
  await expect(page.getByRole('heading', { name: '旧版标题' })).toBeVisible();
  await press('桥版本');
  await expect(frame.getByText(/桥版本：.*"1\.0\.14"/)).toBeVisible();
  await press('旧版定位');
  await expect(frame.getByText(/应用消息：.*"latitude":31.193/)).toBeVisible();
  // The first answer is null and the second carries the place, so the test presses twice and waits
  // for each answer.
  await press('当前位置');
  await expect(frame.getByText('当前位置：null')).toBeVisible();
  await press('当前位置');
  await expect(frame.getByText(/当前位置：.*"longitude":121.437/)).toBeVisible();
});

test('a page receives the place that the user marks on the map, and stays as it is', async ({ page }) => {
  const { frame, press } = await openPage(page);
  // Leaves a line in the page that a reload would wipe out. The last check looks for it to tell
  // whether the page stayed alive beneath the map.
  await press('桥版本');
  await press('地图选点');
  await expect(page.getByText('南京东路地铁站2号口').last()).toBeVisible();
  // Waits for the end of the map's flight to where the phone is.
  await page.getByTitle('map').getByText('南京东路购物中心').hover();
  const map = await page.getByTitle('map').boundingBox();
  if (!map) throw new Error('no map');
  // The place lies to the north-west: dragging the map to the lower right brings it to the middle.
  await page.mouse.move(map.x + 150, map.y + 150);
  await page.mouse.down();
  // Drags 140 pixels to the right and 115 down. The steps in between make it a movement that the
  // map can follow, not a single jump.
  await page.mouse.move(map.x + 290, map.y + 265, { steps: 5 });
  await page.mouse.up();
  // The place's name alone is not the button: 选择 is looked for in the card that holds the name.
  const place = cardOf(page, '南京东路地铁站2号口');
  await place.getByText('选择').click();
  await expect(frame.getByText(/应用消息：.*"name":"南京东路地铁站2号口"/)).toBeVisible();
  await expect(frame.getByText(/桥版本：/)).toBeVisible();
});

test.describe('with a camera', () => {
  // Applies to this group alone. The tests outside it run without the camera.
  test.use({ permissions: ['camera'] });

  test('a page receives what the user has chosen of the photos of a patrol', async ({ page }) => {
    const { frame, press } = await openPage(page);
    await press('添加巡检照片');
    await page.getByText('上传', { exact: true }).click();
    await page.getByText('相机拍摄').click();
    await page.getByTitle('拍照').click();
    await expect(page.getByLabel('图片')).toHaveCount(1);
    // Back to the companion page, whose buttons are needed again. The photo stays with the patrol
    // and is offered for choosing next.
    await goBack(page);
    await press('选巡检照片');
    await page.getByRole('checkbox').click();
    await page.getByText('确定', { exact: true }).click();
    await expect(frame.getByText('应用消息：1 张照片')).toBeVisible();
    await press('选巡检照片');
    // The choice outlives the screen: opened again, it shows the photo already ticked.
    await expect(page.getByRole('checkbox')).toBeChecked();
  });
});

test('a page receives the photos that the user picks', async ({ page }) => {
  const { frame, press } = await openPage(page);
  // Waits before the press, since the chooser opens in answer to it. The two files below give the
  // count that the page reports.
  const choosing = page.waitForEvent('filechooser');
  await press('选照片');
  await (await choosing).setFiles(['src/assets/images/logo.png', 'src/assets/images/college.png']);
  await expect(frame.getByText('选照片：2 张照片')).toBeVisible();
  await expect(frame.getByAltText('选照片').first()).toBeVisible();
});

test('the back button moves the page first, then leaves it', async ({ page }) => {
  const { frame, press } = await openPage(page);
  await press('网页下一页');
  await expect(frame.getByText(/#\/page\//)).toBeVisible();
  // The page has a step of its own to go back to, so the app's screen stays open. With none left,
  // the next press closes the web view.
  await goBack(page);
  await expect(frame.getByText('#/demo?id=5')).toBeVisible();
  await goBack(page);
  await expect(page.getByTitle('web-view')).toBeHidden();
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
});

test('a page can end the login', async ({ page }) => {
  const { press } = await openPage(page);
  await press('退出登录');
  // The login form shows that the command ended the login of the whole app, not just the page.
  await expect(page.getByPlaceholder('请输入中台账号')).toBeVisible();
});

test('a page starts a shop visit at the face gate', async ({ page }) => {
  const { press } = await openPage(page);
  // This way leads straight to the sign-in, while 刷脸巡店 stops at face recognition first. The step
  // back between them returns to the page with both buttons.
  await press('免刷脸巡店');
  await expect(page.getByRole('heading', { name: '签到' })).toBeVisible();
  await goBack(page);
  await press('刷脸巡店');
  await expect(page.getByRole('heading', { name: '人脸识别' })).toBeVisible();
});

test('a page of another site shows, but commands nothing and hears nothing', async ({ page, baseURL }) => {
  await logIn(page, '10001');
  // The same server under another name is another site to a browser.
  const customUrl = `${baseURL}/h5/#/demo`.replace('127.0.0.1', 'localhost');
  const extras = { appJump: 'app', url: 'WebView', params: JSON.stringify({ customUrl }) };
  await page.evaluate((notification) => window.phone?.notify(notification), extras);
  const frame = page.frameLocator('iframe[title=web-view]');
  const press = (name: string) => frame.getByRole('button', { name, exact: true }).click();
  // Tries commands that would change the title, ask the phone or end the login. The checks after
  // it expect the first title and no answer listed in the page.
  for (const name of ['桥版本', '改标题', '旧版标题', '旧版定位', '旧版退出', '退出登录']) await press(name);
  await expect(page.getByRole('heading', { name: 'Zumi运营通' })).toBeVisible();
  await expect(frame.getByRole('listitem')).toHaveCount(0);
  await page.getByLabel('返回').click();
  // The tab shows that the user is still logged in, although the page has pressed both buttons for
  // logging out.
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
});

test('a page that cannot be loaded says so and can be left', async ({ page }) => {
  await logIn(page, '10001');
  // The pattern ends with the slash, so it stops the page's document itself. The part after # is
  // never sent and plays no role in the match.
  await page.route('**/h5/', (route) => route.abort());
  await page.evaluate(() => window.phone?.notify({ appJump: 'h5', url: '/demo' }));
  await expect(page.getByText('加载失败~')).toBeVisible();
  // Uses the button on the screen, not the phone's: the title bar has to work even when the page
  // beneath it never came.
  await page.getByLabel('返回').click();
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
});
