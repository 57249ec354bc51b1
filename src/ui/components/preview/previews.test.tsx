/*
 * Opens the picture, PDF and video previews in a root overlay host and follows each call to its
 * answer. A call reports twice, through its promise and through its callbacks, and the tests
 * compare both. Reading the size of a picture is mocked, so a test decides when a picture is ready
 * or that it fails. Leaving and showing screens is played through the overlay functions
 * themselves.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { hardwareBack } from '@/platform/hardwareBack';
import { host as button } from '@/platform/hardwareBack/index.web';
import { imageFiles } from '@/platform/imageFiles';
import type { Size } from '@/platform/imageFiles/types';
import { PdfView } from '@/platform/pdfView';
import { press } from '../../../../jest/user';
import { closeAllOverlays, OverlayHost } from '../overlay/rootOverlay';
import { leaveOverlaysWith, showOverlaysOf } from '../overlay/showOverlay';
import { hideToast } from '../toastOverlay/toastOverlay';
import { previewImage, previewPdf, previewVideo } from './previews';

const readSize = jest.spyOn(imageFiles, 'readSize');

const listen = () => {
  const calls: unknown[] = [];
  // Keeps the name with the result, so one list proves the order, the values and that nothing was
  // told twice.
  const told = (name: string) => (result: unknown) => calls.push([name, result]);
  return { calls, callbacks: { success: told('success'), fail: told('fail'), complete: told('complete') } };
};

beforeEach(() => {
  readSize.mockResolvedValue({ width: 400, height: 300 });
  render(<OverlayHost />);
});

test.each([
  ['previewImage', previewImage, '关闭', { confirm: false, cancel: true }],
  ['previewPdf', previewPdf, '删除', { confirm: true, cancel: false }],
  ['previewVideo', previewVideo, '删除', { confirm: true, cancel: false }],
])(
  '%s answers once by its own controls, never by the back button',
  async (name, preview, control, choice) => {
    // Registered before the preview opens, so it would be asked next if the preview let the press
    // through.
    const beneath = jest.fn(() => true);
    const remove = hardwareBack.add(beneath);
    const { calls, callbacks } = listen();
    let answer!: ReturnType<typeof preview>;
    await act(async () => {
      answer = preview({ url: 'https://files.test/a', showRemove: true, ...callbacks });
    });
    act(() => {
      button.press();
    });
    expect(beneath).not.toHaveBeenCalled();
    const pressed = screen.getByRole('button', { name: control });
    // Both presses fall in one act, before the button can go away; the second must not answer
    // again.
    await act(async () => {
      fireEvent.press(pressed);
      fireEvent.press(pressed);
    });
    const record = { errMsg: `${name}:ok`, ...choice };
    expect(await answer).toEqual(record);
    expect(calls).toEqual([
      ['success', record],
      ['complete', record],
    ]);
    expect(screen.queryByRole('button')).toBeNull();
    remove();
  },
);

test('two previews stand over one another, stay with their screen, and answer each for itself', async () => {
  const closings = () => screen.queryAllByRole('button', { name: '关闭', includeHiddenElements: false });
  const answers: number[] = [];
  for (const call of [1, 2]) {
    await act(async () => void previewImage({ url: '/a.jpg' }).then(() => answers.push(call)));
  }
  expect(closings()).toHaveLength(2);
  // The previews belong to the screen that is left: they are hidden while another one shows, and
  // not closed, so their promises stay open.
  act(() => {
    leaveOverlaysWith('任务');
    showOverlaysOf('通知', () => true);
  });
  expect(closings()).toHaveLength(0);
  act(() => showOverlaysOf('任务', () => true));
  // Reversed to press the newest first. The answers 2, 1 show that each button settles its own
  // call.
  for (const closing of closings().reverse()) await press(closing, 0);
  expect(answers).toEqual([2, 1]);
});

test.each([
  ['went to another screen', () => showOverlaysOf('首页', () => true)],
  ['was logged out', closeAllOverlays],
])(
  'a picture that is ready only after the user %s stays away, and opens at the next tap',
  async (_name, leave) => {
    let isRead = (_size: Size) => {};
    // Holds back only the first reading; the second call gets the default size from the setup and
    // opens at once.
    readSize.mockReturnValueOnce(
      new Promise((resolve) => {
        isRead = resolve;
      }),
    );
    const late = previewImage({ url: '/a.jpg' });
    act(leave);
    await act(async () => void previewImage({ url: '/a.jpg' }));
    // The first picture becomes ready now, after the user left and the second preview opened. Its
    // call answers as cancelled, and a single close button shows that it added no preview.
    await act(async () => isRead({ width: 400, height: 300 }));
    expect(await late).toMatchObject({ cancel: true });
    expect(screen.getAllByLabelText('关闭')).toHaveLength(1);
  },
);

test('a picture that cannot be read is said to be so, and fails', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  readSize.mockRejectedValue(new Error('找不到文件'));
  const { calls, callbacks } = listen();
  const record = { errMsg: 'previewImage fail:找不到文件' };
  await act(async () => {
    await expect(previewImage({ url: '/a.jpg', ...callbacks })).rejects.toEqual(record);
  });
  // A failed call tells fail alone, while a successful one tells success and then complete.
  expect(calls).toEqual([['fail', record]]);
  expect(screen.queryByRole('button')).toBeNull();
  expect(screen.getByText('图片无法显示')).toBeOnTheScreen();
  act(() => hideToast());
});

test('a watermark lies over several pictures, and a broken one of them says so', async () => {
  await act(async () => {
    previewImage({ url: ['/a.jpg', '/b.jpg'], multi: true, watermarkText: '张三 1234' });
  });
  expect(screen.getAllByText('张三 1234', { includeHiddenElements: true }).length).toBeGreaterThan(10);
  // Breaks just the first picture; its image gives way to the message, which leaves one labelled
  // image of two.
  for (const broken of screen.getAllByLabelText('图片').slice(0, 1)) {
    fireEvent(broken, 'error', { nativeEvent: { error: '404' } });
  }
  expect(screen.getByText('图片无法显示')).toBeOnTheScreen();
  expect(screen.getAllByLabelText('图片')).toHaveLength(1);
});

test('a document is seen to load until its pages are there', async () => {
  await act(async () => void previewPdf({ url: 'https://files.test/a.pdf' }));
  // Taken before the load, since the check afterwards is that this very element has left the tree.
  const loading = screen.getByRole('progressbar');
  fireEvent(screen.UNSAFE_getByType(PdfView), 'loadComplete');
  expect(loading).not.toBeOnTheScreen();
});
