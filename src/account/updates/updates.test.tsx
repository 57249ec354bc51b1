import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { Text } from 'react-native';
import { host as back } from '@/platform/hardwareBack/index.web';
import { hotUpdate } from '@/platform/hotUpdate';
import { host as hotUpdates } from '@/platform/hotUpdate/index.web';
import { links } from '@/platform/links';
import { UtilModule } from '@/platform/packageUpdate';
import type { PackageUpdateEvents } from '@/platform/packageUpdate/types';
import { phone } from '@/platform/phone';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { Portal } from '@/ui/components/portal/Portal';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { AppUpdate } from './AppUpdate';
import { AppUpdateProvider } from './AppUpdateProvider';
import { useAppUpdate } from './appUpdateContext';
import { useAppUpdateStore } from './useAppUpdateStore';

const packageOf = (version: string, forceUpgrade = false) => ({
  promptUpgrade: true,
  url: `/${version}.apk`,
  version,
  versionDesc: '更新说明',
  forceUpgrade,
});

const hotOffer = { label: 'v2', description: '热更新说明', isMandatory: false, failedInstall: false };

type Offers = { native?: object; store?: object | null; repair?: object | null };

const CheckButton = () => {
  const { checkUpdate } = useAppUpdate();
  return <Text onPress={() => checkUpdate({ isToast: true })}>检查更新</Text>;
};

const see = (text: string) => expect(screen.getByText(text)).toBeOnTheScreen();
const missing = (text: string) => expect(screen.queryByText(text)).toBeNull();

/** Takes a forced sheet away, which would stand over the next test. */
const leave = async () => {
  act(() => useAppUpdateStore.setState({ force: false }));
  act(() => void back.press());
  await settle(1000);
};

/** Starts the app; `offers` may change while it runs, and a reply takes `patience`. */
const start = async (offers: Offers, patience = 0) => {
  const listeners = new Map<string, (event: never) => void>();
  jest.spyOn(UtilModule, 'addListener').mockImplementation((name, listener) => {
    listeners.set(name, listener);
    return () => {};
  });
  const answers = { 'store-key': 'store', 'repair-key': 'repair' } as const;
  playServices(async ({ path, query }) => {
    await delay(patience);
    const app = answers[query.deploymentKey as keyof typeof answers];
    if (path.endsWith('hot-update')) return { result: offers[app] ?? null };
    return offers.native ? { code: 200, result: offers.native } : { code: 200, result: {} };
  });
  render(
    <AppUpdateProvider client={new AppUpdate({ appKey: 'app' })}>
      <OverlayHost>
        <CheckButton />
        <Portal.Host />
      </OverlayHost>
    </AppUpdateProvider>,
  );
  await settle(10);
  return <Name extends keyof PackageUpdateEvents>(name: Name, event: Partial<PackageUpdateEvents[Name]>) =>
    act(() => listeners.get(name)?.(event as never));
};

jest.mock('@/shell/deploymentKey', () => ({
  deploymentKey: (app: string) => (app === 'main' ? 'store-key' : 'repair-key'),
}));

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  hotUpdates.installed.length = 0;
  useAppUpdateStore.setState(useAppUpdateStore.getInitialState(), true);
});

afterEach(() => {
  phone.os = 'android';
  jest.restoreAllMocks();
});

test('a check joins the one that still runs, and says how it went', async () => {
  const offers: Offers = { native: packageOf('1.1') };
  await start(offers, 3000);
  await settle(2000);
  await press('检查更新');
  await settle(10_000);
  expect(screen.getAllByText('发现新版本')).toHaveLength(1);
  fireEvent.press(screen.getByLabelText('关闭'));
  offers.native = undefined;
  await press('检查更新');
  see('正在检查更新');
  await settle(6000);
  see('您的应用版本已是最新');
  jest.spyOn(hotUpdate, 'check').mockRejectedValueOnce(new Error('断网'));
  await press('检查更新');
  see('检查更新失败，请稍后重试');
  jest.setSystemTime(Date.now() - 3_600_000);
  await press('检查更新');
  see('正在检查更新');
});

test('an iPhone whose store cannot be opened can be used on', async () => {
  phone.os = 'ios';
  jest.spyOn(links, 'open').mockRejectedValue(new Error('无法打开'));
  await start({ native: packageOf('1.1') });
  await press('立即体验');
  missing('重新下载');
  await press('立即安装');
  await press('关闭');
  await settle(1000);
  missing('立即安装');
  expect(links.open).toHaveBeenCalledTimes(2);
});

test('an optional update installs when asked to, also before it is all there, and a failed one gives way', async () => {
  const offers: Offers = { store: hotOffer, repair: hotOffer };
  let finish: (isLoaded: boolean) => void = () => {};
  const download = jest.spyOn(hotUpdate, 'download').mockImplementation((_key, onProgress) => {
    onProgress(10, 10);
    return new Promise((resolve) => {
      finish = resolve;
    });
  });
  const take = async () => {
    await press('立即体验');
    see('立即安装');
  };
  await start(offers);
  await take();
  await act(async () => finish(false));
  missing('立即安装');
  see('更新下载失败，请稍后重试');
  expect(hotUpdates.installed).toEqual([]);

  await settle(2000);
  await press('检查更新');
  await take();
  await press('立即安装');
  expect(hotUpdates.installed).toEqual([]);
  expect(download).toHaveBeenCalledTimes(2);
  await act(async () => finish(true));
  await settle(100);
  expect(hotUpdates.installed).toEqual([
    { deploymentKey: 'store-key', time: 'resume' },
    { deploymentKey: 'store-key', time: 'now' },
  ]);
  // The repair app had to wait for this.
  expect(download).toHaveBeenLastCalledWith('repair-key', expect.anything());
  expect(useAppUpdateStore.getState().infoDownloading).toBe(true);
  await settle(60_000);
  expect(useAppUpdateStore.getState().infoDownloading).toBe(false);
  await leave();
});

test('a download that never ends does not hold the user for good', async () => {
  jest.spyOn(hotUpdate, 'download').mockReturnValue(new Promise(() => {}));
  await start({ store: hotOffer });
  await press('立即体验');
  missing('后台执行');
  await settle(60_000);
  await press('后台执行');
  await settle(1000);
  missing('正在下载更新...');
});

test.each([
  [
    'a mandatory update comes without a word',
    { store: { ...hotOffer, isMandatory: true } },
    ['store-key', 'resume'],
  ],
  [
    'one that could not run here is not offered again',
    { store: { ...hotOffer, failedInstall: true } },
    undefined,
  ],
  [
    'the repair app is updated when the main app is up to date',
    { repair: hotOffer },
    ['repair-key', 'restart'],
  ],
])('%s', async (_case, offers, installed) => {
  await start(offers);
  await settle(5000);
  missing('发现新版本');
  missing('正在下载更新...');
  expect(hotUpdates.installed.map(({ deploymentKey, time }) => [deploymentKey, time])).toEqual(
    installed ? [installed] : [],
  );
  expect(useAppUpdateStore.getState().infoDownloading).toBe(false);
});

test('a package is loaded until it is there, and a newer one anew', async () => {
  const offers: Offers = { native: packageOf('1.1') };
  const onUpdate = jest.spyOn(UtilModule, 'onUpdate').mockImplementation();
  const installApp = jest.spyOn(UtilModule, 'installApp').mockImplementation();
  const tell = await start(offers);
  await press('立即体验');
  tell('onUpdateError', { errorDownload: true });
  see('下载失败，请重新下载');
  await press('重新下载');
  missing('下载失败，请重新下载');
  await settle(1000);
  see('正在下载更新...');
  expect(onUpdate.mock.calls).toEqual([['/1.1.apk'], ['/1.1.apk']]);
  const sizes = { received: 1.4 * 1024 ** 2, total: 35.6 * 1024 ** 2 };
  tell('DownloadProgress', { ...sizes, progress: 4 });
  see('1.00MB/36.00MB');
  await press('后台执行');
  await settle(1000);
  await press('检查更新');
  await press('立即体验');
  expect(onUpdate).toHaveBeenCalledTimes(3);
  await press('后台执行');
  tell('onUpdateFinish', { ...sizes, progress: 100, file: '/1.1' });
  await settle(1000);

  await press('检查更新');
  await press('立即体验');
  see('下载完成');
  await press('立即安装');
  await press('立即安装');
  expect(installApp.mock.calls).toEqual([['/1.1'], ['/1.1']]);
  expect(onUpdate).toHaveBeenCalledTimes(3);
  await press('关闭');
  await settle(1000);

  offers.native = packageOf('1.2', true);
  await press('检查更新');
  expect(screen.queryByLabelText('关闭')).toBeNull();
  await press('立即体验');
  see('正在下载更新...');
  missing('后台执行');
  missing('立即安装');
  expect(onUpdate).toHaveBeenLastCalledWith('/1.2.apk');
  back.press();
  await settle(1000);
  see('正在下载更新...');
  await leave();
});
