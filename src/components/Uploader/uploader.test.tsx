import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { useState } from 'react';
import { Text } from 'react-native';
import { cropPicker } from '@/platform/cropPicker';
import { files } from '@/platform/files';
import { host as phoneFiles } from '@/platform/files/index.web';
import { mediaCompressor } from '@/platform/mediaCompressor';
import { CachedImage } from '@/ui/components/image/CachedImage';
import { Portal } from '@/ui/components/portal/Portal';
import { type KitApp, setKitApp } from '@/ui/kitApp';
import { press, settle } from '../../../jest/user';
import type { UploadItem, UploadList, UploadOrigin } from './types';
import { Uploader } from './Uploader';
import type { UploaderProps } from './UploadInternal';
import type { UploadRequest } from './useUploadResume';

/** One file on its way: the test ends it. */
interface Sending extends UploadRequest {
  succeed: (origin?: UploadOrigin) => Promise<void>;
  fail: () => Promise<void>;
}

const setUp = (props: Partial<UploaderProps> = {}) => {
  const sent: Sending[] = [];
  const lists: UploadList[] = [];
  const uploadAction = (request: UploadRequest) =>
    new Promise<UploadOrigin | undefined>((resolve, reject) => {
      sent.push({
        ...request,
        succeed: (origin = { fileUrl: `https://a.test/${request.file.name}` }) =>
          act(async () => resolve(origin)),
        fail: () => act(async () => reject(new Error('没有网络'))),
      });
    });
  const draw = (more: Partial<UploaderProps> = {}) => (
    <>
      <Uploader uploadAction={uploadAction} onChange={(list) => lists.push(list)} {...props} {...more} />
      <Portal.Host />
    </>
  );
  const view = render(draw());
  const state = () => lists.at(-1)?.map((item) => item && `${item.name} ${item.status}`);
  return { sent, lists, state, draw, view };
};

/** Taps twice, as people do. */
const openSheet = async (place = 0) => {
  const tile = screen.getAllByLabelText('添加')[place] ?? screen.root;
  await act(async () => {
    fireEvent.press(tile);
    fireEvent.press(tile);
  });
  await settle();
};

/** Photos of the album, each with its name as its bytes. */
const photos = (names: string[]) =>
  names.map((name) => ({
    path: phoneFiles.add(new Blob([name === 'empty.jpg' ? '' : name]), name),
    mime: 'image/jpeg',
    size: name.length,
    width: 40,
    height: 30,
  }));

const choose = (names: string[]) => jest.spyOn(cropPicker, 'openPicker').mockResolvedValue(photos(names));

const pick = async (names: string[], place = 0) => {
  choose(names);
  await openSheet(place);
  await press('相册选择');
};

afterEach(() => {
  jest.restoreAllMocks();
  setKitApp('main');
});

test('sends picked files one after another and goes on after a failure', async () => {
  const onUploadError = jest.fn();
  const { sent, state, lists } = setUp({ onUploadError });
  await pick(['a.jpg', 'b.jpg']);
  expect(state()).toEqual(['a.jpg loading', 'b.jpg loading']);
  expect(sent).toHaveLength(1);
  await sent[0]?.fail();
  await sent[1]?.succeed({ fileUrl: 'https://a.test/b', snapshotUrl: 'https://a.test/small' });
  expect(state()).toEqual(['a.jpg error', 'b.jpg done']);
  expect(onUploadError.mock.calls).toEqual([['文件上传失败']]);
  expect(lists.at(-1)?.[1]).toMatchObject({
    filepath: 'https://a.test/small',
    origin: { fileUrl: 'https://a.test/b' },
  });
  expect(sent[1]?.file).toMatchObject({ name: 'b.jpg', type: 'image/jpeg' });
});

test.each<KitApp>(['main', 'vorta'])('files can be added again and again in the %s app', async (app) => {
  setKitApp(app);
  const { lists } = setUp({ uploadAction: async () => undefined, compress: false });
  await pick(['a.jpg']);
  await pick(['b.jpg']);
  await settle();
  expect(lists.at(-1)).toMatchObject([{ name: 'a.jpg' }, { name: 'b.jpg' }]);
});

test('a failed file is sent once more however often it is pressed', async () => {
  const { sent, state, lists } = setUp();
  await pick(['a.jpg']);
  await sent[0]?.fail();
  const { key } = lists.at(-1)?.[0] ?? {};
  const retry = screen.getByText('点击重试');
  await act(async () => {
    fireEvent.press(retry);
    fireEvent.press(retry);
  });
  await settle();
  expect(sent).toHaveLength(2);
  await sent[1]?.succeed();
  expect(state()).toEqual(['a.jpg done']);
  expect(lists.at(-1)?.[0]?.key).not.toBe(key);
});

test('a form that hands back old copies loses no file', async () => {
  const { sent, view, draw, lists } = setUp({ list: [] });
  await pick(['a.jpg', 'b.jpg']);
  const old = lists.at(-1);
  view.rerender(draw({ list: old }));
  await sent[0]?.fail();
  await press('点击重试', 0);
  // The form draws its first copy again, in which both are still on their way.
  view.rerender(draw({ list: old?.map((item) => item && { ...item, deletable: false }) }));
  await sent[1]?.succeed();
  view.rerender(draw({ list: old && [...old] }));
  await sent[2]?.succeed();
  expect(lists.at(-1)?.map((item) => [item?.name, item?.status])).toEqual([
    ['a.jpg', 'done'],
    ['b.jpg', 'done'],
  ]);
  expect(sent.map(({ file }) => file.name)).toEqual(['a.jpg', 'b.jpg', 'a.jpg']);
});

/** A form field that hands its value back, and has none at first. */
function Field({ uploadAction }: Pick<UploaderProps, 'uploadAction'>) {
  const [value, setValue] = useState<UploadList>();
  return (
    <>
      <Uploader list={value} onChange={setValue} uploadAction={uploadAction} />
      <Text onPress={() => setValue(undefined)}>清空</Text>
      <Portal.Host />
    </>
  );
}

test('a form field that starts without a list keeps every file, and can be emptied', async () => {
  const uploadAction = jest.fn(async ({ file }: UploadRequest) => ({ fileUrl: file.uri }));
  render(<Field uploadAction={uploadAction} />);
  await pick(['a.jpg', 'b.jpg']);
  await settle();
  expect(uploadAction).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('上传中...')).toBeNull();
  expect(screen.getAllByLabelText('删除')).toHaveLength(2);
  await press('清空', 0);
  expect(screen.queryByLabelText('删除')).toBeNull();
});

test.each([
  ['an empty file', 'empty.jpg', undefined, 1],
  ['a file that the server holds', 'a.jpg', 5, 0],
  ['a file of which the server holds a part', 'a.jpg', 2, 1],
])('%s is sent %#', async (_name, name, held, times) => {
  const progressAction = held ? async () => ({ size: held, fileUrl: 'https://a.test/held' }) : undefined;
  const { sent, state } = setUp({ progressAction, allowResume: true });
  await pick([name]);
  expect(sent).toHaveLength(times);
  if (held === 2) expect(await (await phoneFiles.read(sent[0]?.file.uri ?? '')).text()).toBe('jpg');
  await sent[0]?.succeed();
  expect(state()).toEqual([`${name} done`]);
});

test('a pick with an unreadable file adds nothing and says so; leaving the picker says nothing', async () => {
  const { lists } = setUp();
  jest.spyOn(files, 'hash').mockRejectedValueOnce(new Error('文件无法读取'));
  await pick(['a.jpg', 'b.jpg']);
  expect(lists).toEqual([]);
  expect(screen.getByText('文件无法读取')).toBeOnTheScreen();
  await settle(5000);
  jest
    .spyOn(cropPicker, 'openPicker')
    .mockRejectedValue(Object.assign(new Error('cancel'), { code: 'E_PICKER_CANCELLED' }));
  await openSheet();
  await press('相册选择');
  expect(screen.queryByText('cancel')).toBeNull();
});

test('only files that the caller lets through are sent', async () => {
  const { sent, state } = setUp({ onBeforeUpload: ({ name }) => name !== 'large.jpg' });
  await pick(['large.jpg', 'a.jpg']);
  await sent[0]?.succeed();
  expect(state()).toEqual(['a.jpg done']);
});

const stored: UploadItem[] = ['a', 'b'].map((key) => ({ key, name: key, status: 'done', filepath: key }));

test.each<[string, UploaderProps['beforeDelete'], (string | undefined)[]]>([
  ['no question', undefined, ['b']],
  ['false', () => false, ['a', 'b']],
  ['true later', async () => true, ['b']],
  ['a failure', () => Promise.reject(new Error()), ['a', 'b']],
  ['another list', () => stored.slice(0, 1), ['a']],
])('after a deletion answered with %s the right files are left', async (_name, beforeDelete, left) => {
  const { lists } = setUp({ defaultList: stored, beforeDelete });
  await press(screen.getAllByLabelText('删除')[0], 0);
  expect((lists.at(-1) ?? stored).map((item) => item?.key)).toEqual(left);
});

test('a double tap deletes one file, two taps delete two', async () => {
  const { state } = setUp({
    defaultList: [...stored, { key: 'c', name: 'c', status: 'done', filepath: 'c' }],
  });
  const deleteFirst = () => fireEvent.press(screen.getAllByLabelText('删除')[0] ?? screen.root);
  deleteFirst();
  deleteFirst();
  expect(state()).toEqual(['b done', 'c done']);
  await settle(300);
  deleteFirst();
  expect(state()).toEqual(['c done']);
});

test('a file stored while the user is asked about another stays stored', async () => {
  let answer = () => {};
  const { sent, state } = setUp({
    defaultList: stored,
    beforeDelete: (_item, index, list) =>
      new Promise((resolve) => {
        answer = () => resolve(list.filter((_, place) => place !== index));
      }),
  });
  await pick(['c.jpg']);
  fireEvent.press(screen.getAllByLabelText('删除')[0] ?? screen.root);
  await sent[0]?.succeed();
  await act(async () => answer());
  expect(state()).toEqual(['b done', 'c.jpg done']);
});

test('fixed slots keep their places', async () => {
  const { sent, state } = setUp({ count: [{ text: '正面' }, {}, {}], maxCount: 3 });
  await pick(['b.jpg'], 1);
  expect(state()).toEqual([undefined, 'b.jpg loading']);
  await sent[0]?.succeed();
  await pick(['a.jpg'], 0);
  await sent[1]?.succeed();
  expect(state()).toEqual(['a.jpg done', 'b.jpg done']);
  await press(screen.getAllByLabelText('删除')[0], 0);
  expect(state()).toEqual([undefined, 'b.jpg done']);
  expect(screen.getByText('正面')).toBeOnTheScreen();
});

test('with a list as long as allowed, an empty slot opens no sheet', async () => {
  setUp({ count: 3, maxCount: 2, defaultList: stored });
  await openSheet();
  expect(screen.queryAllByText('已达到最大上传数量！')).not.toEqual([]);
  expect(screen.queryByText('相册选择')).toBeNull();
});

test.each<[KitApp, string[]]>([
  ['main', ['相机拍摄', '文件选择', '模板']],
  ['vorta', ['文件选择']],
])('the %s app offers the sources %j', async (app, rows) => {
  setKitApp(app);
  const onPress = jest.fn();
  setUp({ pickerType: ['cameraPhoto', 'documentPicker'], customActions: [{ name: '模板', onPress }] });
  await openSheet();
  expect(['相机拍摄', '文件选择', '模板'].filter((row) => screen.queryByText(row))).toEqual(rows);
  await press(app === 'main' ? '模板' : '取消');
  expect(onPress.mock.calls).toEqual(app === 'main' ? [[]] : []);
});

test('"处理中..." holds nobody who has left the form', async () => {
  setKitApp('vorta');
  jest.spyOn(mediaCompressor, 'compressImage').mockImplementation((uri) => delay(5000).then(() => uri));
  const { view, draw } = setUp();
  await pick(['a.jpg']);
  expect(screen.getByText('处理中...')).toBeOnTheScreen();
  view.rerender(<Portal.Host />);
  await settle(500);
  expect(screen.queryByText('处理中...')).toBeNull();

  view.rerender(draw());
  jest.spyOn(cropPicker, 'openPicker').mockReturnValue(delay(1000).then(() => photos(['b.jpg'])));
  await openSheet();
  await press('相册选择', 0);
  view.rerender(<Portal.Host />);
  await settle(1500);
  expect(screen.queryByText('处理中...')).toBeNull();
  // The next test's files wait for these.
  await settle(10000);
});

test('"处理中..." stays until the last pick is done, also when another one has been left', async () => {
  setKitApp('vorta');
  jest.spyOn(mediaCompressor, 'compressImage').mockImplementation((uri) => delay(5000).then(() => uri));
  setUp({ pickerType: ['cropPicker', 'cropCameraPhoto'] });
  jest.spyOn(cropPicker, 'openPicker').mockReturnValue(delay(2000).then(() => photos(['c.jpg'])));
  await openSheet();
  await press('相册选择');
  const left = Object.assign(new Error(), { code: 'E_PICKER_CANCELLED' });
  jest.spyOn(cropPicker, 'openCamera').mockReturnValue(delay(3000).then(() => Promise.reject(left)));
  await openSheet();
  await press('相机拍摄');
  await settle(3500);
  expect(screen.getByText('处理中...')).toBeOnTheScreen();
  await settle(5000);
  expect(screen.queryByText('处理中...')).toBeNull();
});

test('files that the caller sends itself come once, ready to be sent', async () => {
  const { sent, lists } = setUp({ backUpload: true });
  await pick(['a.jpg', 'b.jpg']);
  expect(sent).toEqual([]);
  expect(lists).toHaveLength(1);
  expect(lists[0]).toMatchObject([
    { status: 'loading', size: 5, offset: 0, resume: false, hash: expect.stringMatching(/^[0-9a-f]{64}$/) },
    { status: 'loading' },
  ]);
});

test('content of any kind adds files as long as there is room, and shows none', async () => {
  const uploadAction = jest.fn(async () => undefined);
  render(
    <>
      <Uploader.Wrapper uploadAction={uploadAction} maxCount={2}>
        <Text>上传</Text>
      </Uploader.Wrapper>
      <Portal.Host />
    </>,
  );
  for (const name of ['a.jpg', 'b.jpg', 'c.jpg']) {
    choose([name]);
    await press('上传', 0);
    await press('相册选择');
    await settle();
  }
  expect(uploadAction).toHaveBeenCalledTimes(2);
  expect(screen.queryByLabelText('删除')).toBeNull();
});

test('stored files keep their loaded pictures in a new list, and stay until the caller takes them out', async () => {
  const onPressDelete = jest.fn();
  const draw = (names: string[]) => (
    <Uploader.Preview
      deletable
      onPressDelete={onPressDelete}
      list={names.map((name) => ({ filename: name, fileUrl: `https://a.test/${name}` }))}
    />
  );
  const view = render(draw(['a.jpg', 'b.jpg', 'b.jpg']));
  for (const picture of screen.UNSAFE_getAllByType(CachedImage)) fireEvent(picture, 'load');
  expect(screen.queryByText('加载中...')).toBeNull();
  await press(screen.getAllByLabelText('删除')[0], 0);
  expect(onPressDelete.mock.calls[0]?.[0]).toMatchObject({ origin: { filename: 'a.jpg' } });
  expect(screen.getAllByLabelText('删除')).toHaveLength(3);
  view.rerender(draw(['b.jpg', 'b.jpg']));
  expect(screen.getAllByLabelText('删除')).toHaveLength(2);
  expect(screen.queryByText('加载中...')).toBeNull();
});
