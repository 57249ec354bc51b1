import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { webviewRefPlugin } from '@/shell/bridge/WebViewPlugin';
import { openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { GalleryIndex } from './GalleryIndex';

const photo = (id: string) => ({ id, name: id, url: `https://a.test/${id}`, contentType: 'image/png' });

const received: { data: { files: { id: string }[] } }[] = [];

/** Opens the gallery as a web page does, with what was chosen before. */
const open = async (chosen: string[]) => {
  openScreens({ WebView: '网页', SupervisorGallery: GalleryIndex }, [
    { name: 'WebView' },
    {
      name: 'SupervisorGallery',
      params: { message: { taskId: 7, itemId: 3, situationItemImages: chosen.map(photo) } },
    },
  ]);
  await settle(500);
};

/**
 * Picks a box by its place in the current list, so an index means another file once the list has
 * grown.
 */
const tick = (index: number) => {
  const box = screen.getAllByRole('checkbox')[index];
  if (box) fireEvent.press(box);
};

/**
 * Pressed twice on purpose: the second press must neither post again nor close the web page
 * beneath.
 */
const confirm = async () => {
  const button = screen.getByText('确定');
  fireEvent.press(button);
  await press(button);
  expect(screen.getByText('网页')).toBeOnTheScreen();
};

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  // Emptied in place, as the tests and `postMessage` share this one array.
  received.length = 0;
  const postMessage = (text: string) => received.push(JSON.parse(text));
  webviewRefPlugin.attach({ postMessage, goBack() {}, reload() {} });
});
afterEach(async () => {
  // The cache forgets a closed screen's answers on a timer.
  await jest.runAllTimersAsync();
});

test('the page gets its earlier files and then the new ones, also when the list grew meanwhile', async () => {
  const held = ['a', 'b', 'c'];
  const sent = playServices(() => ({ code: 200, data: held.map(photo) }));
  await open(['gone', 'b']);
  expect(sent[0]?.query).toEqual({ taskId: '7', taskType: 'PATROL' });
  tick(2);
  // Changes what the next request is answered, because the fake service reads `held` anew each
  // time.
  held.unshift('new');
  // Losing and regaining the connection makes the query fetch its list again.
  for (const isOnline of [false, true]) act(() => onlineManager.setOnline(isOnline));
  await settle(500);
  const ticks = screen.getAllByRole('checkbox').map((box) => box.props.accessibilityState?.checked);
  // The list is now new, a, b, c: the ticks have moved along with b and c.
  expect(ticks).toEqual([false, false, true, true]);
  await confirm();
  expect(received).toEqual([
    {
      success: true,
      message: 'ok',
      errorCode: 0,
      data: { type: 'gallery', itemId: 3, files: ['gone', 'b', 'c'].map(photo) },
    },
  ]);
});

test('nine files can be chosen, a tenth only in place of another', async () => {
  const ids = [...'0123456789'];
  playServices(() => ({ code: 200, data: ids.map(photo) }));
  await open(ids.slice(0, 9));
  tick(9);
  expect(screen.getByText('最多只能上传9张图片')).toBeOnTheScreen();
  // Unticking 4 leaves eight files, so 9 fits and goes to the end: 0123, 5678, 9.
  tick(4);
  tick(9);
  await confirm();
  expect(received[0]?.data.files.map(({ id }) => id).join('')).toBe('012356789');
});

test('files that cannot be loaded take away nothing that was chosen', async () => {
  playServices(() => ({ code: 500, message: '服务繁忙' }));
  await open(['a']);
  expect(screen.getByText('照片加载失败')).toBeOnTheScreen();
  await confirm();
  expect(received[0]?.data.files).toEqual([photo('a')]);
});
