/** What users do for their account: their face with its approval, the check before a visit, a new version. */
import { expect, type Page, test } from '@playwright/test';
import { logIn, openLogin } from './logIn';
import { notify, press } from './steps';

test.use({ permissions: ['camera'] });

/** Takes the user to their own face, by way of the profile. */
const openFace = async (page: Page, account: string) => {
  await logIn(page, account);
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('人脸管理').click();
  await expect(page.getByText('操作记录')).toBeVisible();
};

test('a changed face waits for a superior, who refuses it', async ({ page, browser, request }) => {
  const applicant = '20004';
  // An earlier run may have left a change undecided.
  const headers = { 'User-Token': await openLogin(request, applicant) };
  await request.post('/qv-api/corp/ali/faceBody/useOldFace', { headers, data: {} });
  await openFace(page, applicant);
  await press(page, '修改人脸');
  await press(page, '录入人脸');
  await page.getByTitle('拍照').click();
  await expect(page.getByText('录入成功')).toBeVisible();
  await press(page, '提交');
  const status = page.getByText('待审核（可使用原人脸信息进行签到、签离）').last();
  await expect(status).toBeVisible();

  // A page from the browser itself has its own context, so the superior's login does not replace
  // the applicant's.
  const superior = await browser.newPage();
  await logIn(superior, '20014');
  await notify(superior, 'FaceApproval');
  await superior.getByText('13800020004').first().click();
  await press(superior, '审核驳回');
  await superior.getByText('图片模糊').click();
  await superior.getByPlaceholder(/最多150字/).fill('请摘下口罩');
  await press(superior, '保存并提交');
  // Once decided, the request is looked up among the processed ones, where the remark must stand.
  await superior.getByRole('tab', { name: '已处理' }).click();
  await superior.getByText('13800020004').first().click();
  await expect(superior.getByText('备注：请摘下口罩')).toBeVisible();
  await superior.close();

  // Logs in anew, so the refusal is read from a freshly opened screen and not from the one left
  // waiting.
  await openFace(page, applicant);
  await expect(page.getByText('原因：图片模糊')).toBeVisible();
  await press(page, '修改人脸');
  // Reason and remark are shown joined here: 图片模糊 and 请摘下口罩 give one sentence.
  await expect(page.getByText('图片模糊，请摘下口罩')).toBeVisible();
  // Going back to the old face drops the refused change, so the account ends as it began, with a
  // recorded face.
  await press(page, '使用原人脸');
  await expect(page.getByText('已录入').last()).toBeVisible();
});

test('nobody enters a shop visit whose face is not recognised', async ({ page }) => {
  await logIn(page, '20001');
  await page.evaluate(() => window.phone?.notify({ appJump: 'h5', url: '/visit' }));
  // The visit runs in a web view, so its form is reached through the frame, while the face check
  // that follows is pressed on the page around it.
  const frame = page.frameLocator('iframe[title=web-view]');
  await frame.getByLabel('巡店参数').fill(JSON.stringify({ shopId: 1001, path: 'SupervisorSignIn' }));
  await frame.getByRole('button', { name: '进入巡店' }).click();
  const check = async (answer: string) => {
    await press(page, '开始人脸识别');
    await press(page, answer);
  };
  // Tries the three answers in turn. A stranger gets an error and no way on; a cancelled check
  // leaves the start button there, as the next check presses it again; only the right person gets
  // 下一步.
  await check('不是本人');
  await expect(page.getByText('人脸识别失败，请重试')).toBeVisible();
  await expect(page.getByText('下一步')).toBeHidden();
  await press(page, '重新识别');
  await check('取消');
  await check('本人');
  await press(page, '下一步');
  await expect(page.getByRole('heading', { name: '签到', exact: true })).toBeVisible();
});

test('a new version is loaded and installed', async ({ page }) => {
  const offer = { promptUpgrade: true, url: '/2.apk', version: '2.0.0', versionDesc: '更快更稳定' };
  // Has to be in place before the login, after which the offer is expected without any press.
  await page.route('**/version/check*', (route) => route.fulfill({ json: { code: 200, result: offer } }));
  await logIn(page, '30002');
  await expect(page.getByText('更快更稳定')).toBeVisible();
  await press(page, '立即体验');
  await expect(page.getByText('正在下载更新...')).toBeVisible();
  await press(page, '立即安装');
  await press(page, '关闭');

  // Gives the check back to the real backend, whose answer must be that nothing newer exists. With
  // the route left on, the offer of 2.0.0 would come again.
  await page.unroute('**/version/check*');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('检查更新').click();
  await expect(page.getByText('您的应用版本已是最新')).toBeVisible();
});
