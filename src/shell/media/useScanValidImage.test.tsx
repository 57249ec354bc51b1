import { act, renderHook, screen } from '@testing-library/react-native';
import { storage } from '@/platform/keyValueStore/storage';
import { host as permissions } from '@/platform/permissions/index.web';
import { phone } from '@/platform/phone';
import { scanner } from '@/platform/scanner';
import * as rootOverlay from '@/ui/components/overlay/rootOverlay';
import { showLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { settle } from '../../../jest/user';
import { useAndroidPermission } from '../hooks/useAndroidPermission';
import { useScanValidImage } from './useScanValidImage';

jest.mock('@/platform/scanner');

beforeEach(() => {
  jest.mocked(scanner.start).mockReset().mockResolvedValue();
  storage.clearAll();
  permissions.refused.clear();
});

const setUp = (os: typeof phone.os) => {
  phone.os = os;
  const describe = '想访问您的相机，进行人脸识别。';
  const face = { type: 'CAMERA', title: '权限申请', describe };
  const hooks = () => ({ ...useScanValidImage(), ...useAndroidPermission(face) });
  const { result } = renderHook(hooks, { wrapper: rootOverlay.OverlayHost });
  return {
    scan: () => act(() => result.current.takePhotoPermission()),
    explainFace: () => act(() => result.current.showToast()),
  };
};
const card = () => screen.queryByText(/想访问您的相机，方便您扫描识别/);

test('Android explains the camera once, whichever screen asks first, and again after a logout', async () => {
  const { scan, explainFace } = setUp('android');
  await scan();
  expect(card()).toBeTruthy();
  await settle(1500);
  explainFace();
  expect(screen.queryByText(/进行人脸识别/)).toBeNull();
  storage.clearAll();
  explainFace();
  expect(screen.getByText(/进行人脸识别/)).toBeTruthy();
  expect(scanner.start).toHaveBeenCalledTimes(1);
});

test('the time of the card ends the card alone', async () => {
  await setUp('android').scan();
  await act(() => showLoading({ title: '加载中', durations: 0 }));
  await settle(60_000);
  expect(screen.getByText('加载中')).toBeTruthy();
});

test('a card that cannot be shown does not hold up the scan', async () => {
  jest.spyOn(console, 'log').mockReturnValueOnce();
  jest.spyOn(rootOverlay, 'mountOverlay').mockImplementationOnce(() => {
    throw new Error('no screen');
  });
  await setUp('android').scan();
  expect(card()).toBeNull();
  expect(scanner.start).toHaveBeenCalledTimes(1);
});

test('without the camera no scan starts on Android; iOS asks by itself', async () => {
  permissions.refused.add('android.permission.CAMERA');
  await setUp('android').scan();
  expect(screen.getByText('请手动打开相机权限')).toBeTruthy();
  expect(scanner.start).not.toHaveBeenCalled();
  storage.clearAll();
  await setUp('ios').scan();
  expect(card()).toBeNull();
  expect(scanner.start).toHaveBeenCalledTimes(1);
});
