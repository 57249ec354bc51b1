/*
 * Runs the two library screens against the web version of the file store and the media database,
 * without replacing either as a whole. `capture` fills both, `openFolder` walks from the list into
 * the gallery, and the tests then press what a user would. The clock is set before each test and
 * time is moved on by `settle`, so days and delays come out the same on each run.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { onlineManager } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { files } from '@/platform/files';
import { host as phoneFiles } from '@/platform/files/index.web';
import { mediaDatabase } from '@/platform/mediaDatabase';
import { ApiProvider } from '@/shell/ApiProvider';
import type { RootParams } from '@/shell/routes/params';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { press, settle } from '../../../jest/user';
import { LibraryGallery } from './LibraryGallery';
import { LibraryShopList } from './LibraryShopList';

const Stack = createNativeStackNavigator<RootParams>();
const shop = '1001 "南京"店';

/**
 * Writes the file as well as its record, because the deletion tests check both. The shared
 * `parentName` puts all captures into one folder.
 */
const capture = (name: string, createdAt: string, type: 'picture' | 'video' = 'picture') => {
  const path = `/media/${name}`;
  phoneFiles.write(path, new Blob([name]));
  mediaDatabase.addAsset({ path, type, parentName: shop, createdAt: new Date(createdAt) });
};

const openFolder = async () => {
  render(
    <OverlayHost>
      <ApiProvider>
        <NavigationContainer>
          <Stack.Navigator>
            <Stack.Screen name="LibraryShopList" component={LibraryShopList} />
            <Stack.Screen name="LibraryGallery" component={LibraryGallery} />
          </Stack.Navigator>
        </NavigationContainer>
      </ApiProvider>
    </OverlayHost>,
  );
  await settle(500);
  await press(shop);
};

beforeEach(() => {
  // Decides which day is headed as today.
  jest.setSystemTime(new Date('2026-05-02T10:00:00+08:00'));
  // The database outlives a single test, so captures left by the one before would spoil the
  // counts.
  for (const { id } of mediaDatabase.assets()) mediaDatabase.deleteAsset(id);
});
afterEach(async () => {
  // The cache forgets a closed screen's answers on a timer.
  await jest.runAllTimersAsync();
  jest.restoreAllMocks();
});

test('folders are found by number or name, also without a network', async () => {
  // TanStack Query pauses queries without a network by default. The folders are on the phone, so
  // they must be found all the same.
  onlineManager.setOnline(false);
  // 16:30 in UTC is 00:30 on the next day at +08:00, the time expected below. The test thus
  // depends on running in that time zone.
  mediaDatabase.addFile({ path: '/media', name: shop, date: new Date('2026-05-01T16:30:00Z') });
  mediaDatabase.addFile({ path: '/media', name: '1002 西湖店', date: new Date() });
  render(
    <ApiProvider>
      <NavigationContainer>
        <LibraryShopList />
      </NavigationContainer>
    </ApiProvider>,
  );
  await settle(500);
  expect(screen.getByText('2026/05/02 00:30')).toBeOnTheScreen();
  // The number is matched in its middle too, and quotes in a name are ordinary characters. `%` is
  // a wildcard in SQL's LIKE, but here it must find nothing, as neither name contains it.
  for (const [text, found] of [
    ['002', ['1002 西湖店']],
    ['"南京"', [shop]],
    ['%', []],
    ['', [shop, '1002 西湖店']],
  ] as const) {
    fireEvent.changeText(screen.getByPlaceholderText('请输入门店编号/名称'), text);
    await settle(500);
    // Both names begin with 100, so the pattern picks the rows and leaves out times. The
    // comparison also fixes their order.
    expect(screen.queryAllByText(/^100/).map(({ props }) => props.children)).toEqual(found);
  }
  // The manager is shared by the whole test file, so it is switched back for the tests that
  // follow.
  onlineManager.setOnline(true);
});

test('captures are found where an update of an iPhone app has moved them', () => {
  const pathIn = (id: string, folder: string) => `/var/mobile/Containers/Data/Application/${id}/${folder}`;
  // Makes B2 the current container, while the record below is stored under A1. Its path must come
  // back with B2 and the same rest, and the Android path must come back unchanged.
  jest.spyOn(files, 'cacheDirectory').mockReturnValue(pathIn('B2', 'Library/Caches'));
  const record = { type: 'picture', parentName: shop, createdAt: new Date() } as const;
  const paths = [pathIn('A1', 'Documents/1001/capture_1.jpg'), '/data/user/0/app/files/1001/capture_1.jpg'];
  for (const path of paths) mediaDatabase.addAsset({ ...record, path });
  expect(mediaDatabase.assets().map(({ path }) => path)).toEqual([
    pathIn('B2', 'Documents/1001/capture_1.jpg'),
    paths[1],
  ]);
});

test('a day is selected whole, whatever was selected before, and deleted', async () => {
  // The test expects this and the next capture under 2026-05-01, their day in UTC.
  capture('a', '2026-05-01T20:00:00Z');
  capture('b', '2026-05-01T20:01:00Z', 'video');
  // Today here, and in UTC.
  capture('c', '2026-05-02T01:00:00Z');
  capture('d', '2026-05-02T01:01:00Z');
  await openFolder();
  expect(screen.getByText('2026-05-01 （2）')).toBeOnTheScreen();
  expect(screen.getByText('今天 （2）')).toBeOnTheScreen();

  await press('编辑');
  // Nothing is selected yet, so this press must delete nothing.
  await press('删除');
  await press(screen.getAllByText('全选')[0]);
  // Replaces the first day instead of adding to it, hence 2 selected below and not 4.
  await press(screen.getAllByText('全选')[1]);
  expect(screen.getByText('已选 2 张')).toBeOnTheScreen();
  // Two tiles a day, so the first and the third box are the first of each day.
  const [ofFirstDay, , ofSecondDay] = screen.getAllByRole('checkbox');
  expect(ofFirstDay).not.toBeChecked();
  expect(ofSecondDay).toBeChecked();
  // The day is already selected whole, so the same button now clears it.
  await press(screen.getAllByText('全选')[1]);
  expect(screen.getByText('已选 0 张')).toBeOnTheScreen();
  await press(screen.getAllByText('全选')[1]);
  await press('删除');
  expect(mediaDatabase.assets().map(({ path }) => path)).toEqual(['/media/a', '/media/b']);
  expect(await files.exists('/media/c')).toBe(false);
  expect(screen.queryByText('今天 （2）')).toBeNull();
  expect(screen.getByText('已选 0 张')).toBeOnTheScreen();
  expect(screen.getByText('完成')).toBeOnTheScreen();
});

test('a capture is deleted from its preview, and stays when its file cannot be removed', async () => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  capture('film', '2026-05-01T20:00:00Z', 'video');
  await openFolder();
  // Only the first removal fails; the spy passes later ones on to the real function. The first
  // `deleteFilm` must leave the film in place, or the second would find no tile to press.
  const remove = jest.spyOn(files, 'remove').mockRejectedValueOnce(new Error('locked'));
  const deleteFilm = async () => {
    await press(screen.getByLabelText('视频'));
    await press(screen.getByRole('button', { name: '删除' }));
  };
  await deleteFilm();
  await deleteFilm();
  expect(await screen.findByText('暂无内容')).toBeOnTheScreen();
  // Shows that the first attempt did reach the file, and that the empty gallery is due to the
  // second.
  expect(remove).toHaveBeenCalledTimes(2);
});
