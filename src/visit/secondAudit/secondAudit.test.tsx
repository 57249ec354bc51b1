import { act } from '@testing-library/react-native';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices, type SentRequest } from '../../../jest/services';
import { photoReply, putPhone, shop } from '../../../jest/signing';
import { press, settle } from '../../../jest/user';
import { SecondAuditSignIn } from './SecondAuditSignIn';
import { SecondAuditSignout } from './SecondAuditSignout';

jest.mock('@/platform/camera');
jest.mock('@/platform/objectStorage');

const screens = {
  Main: '首页',
  PatrolTaskDetailStrategy: '任务详情',
  SecondSupplierSignIn: SecondAuditSignIn,
  SecondSupplierSignOut: SecondAuditSignout,
};
const detail = { name: 'PatrolTaskDetailStrategy' as const, params: { taskId: 7 } };

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  putPhone({ latitude: 31.2, longitude: 121.4 });
});

const play = (submitCodes: number[] = []) =>
  playServices(({ path }) => {
    if (path.endsWith('queryShopInfo')) return { code: 200, data: shop };
    if (path.endsWith('/submit')) return { code: submitCodes.shift() ?? 200 };
    return path.includes('/upload/') ? photoReply : { code: 200 };
  });
const signs = (sent: SentRequest[]) =>
  sent.filter(({ path }) => /sign-|submit/.test(path)).map(({ path, body }) => [path, body]);
const record = { taskId: 7, image: 'photo', latitude: 31.2, longitude: 121.4, distance: '0.0000' };
const routes = () => navigation.getState()?.routes.map(({ name }) => name);

test('an auditor who returns from the task is signed in already', async () => {
  const sent = play();
  openScreens(screens, [
    { name: 'Main' },
    { name: 'SecondSupplierSignIn', params: { taskId: 7, shopId: 3 } },
  ]);
  await settle();
  await press('拍照签到');
  await press('确定');
  act(() => navigation.goBack());
  await press('确定');
  expect(signs(sent)).toEqual([['/jx-api/supplier/task/patrol/sign-in', record]]);
  expect(navigation.getCurrentRoute()).toMatchObject(detail);
});

test('a refused report is sent again without a second sign-out, and the auditor is back at the task', async () => {
  const sent = play([500]);
  const params = { taskId: 7, shopId: 3, isSubmitReport: true, summary: '良好' };
  const preview = { ...detail, params: { taskId: 7, isPreview: true } };
  openScreens(screens, [{ name: 'Main' }, detail, preview, { name: 'SecondSupplierSignOut', params }]);
  await settle();
  await press('拍照签离');
  await press('确定');
  await press('确定');
  const report = { taskId: 7, summary: '良好' };
  expect(signs(sent)).toEqual([
    ['/jx-api/supplier/task/patrol/sign-out', record],
    ['/jx-api/supplier/task/patrol/submit', report],
    ['/jx-api/supplier/task/patrol/submit', report],
  ]);
  expect(routes()).toEqual(['Main', detail.name]);
  expect(navigation.getCurrentRoute()).toMatchObject(detail);
});

test('a sign-out from the list returns there', async () => {
  play();
  openScreens(screens, [
    { name: 'Main' },
    { name: 'SecondSupplierSignOut', params: { taskId: 7, shopId: 3 } },
  ]);
  await settle();
  await press('拍照签离');
  await press('确定');
  expect(routes()).toEqual(['Main']);
});
