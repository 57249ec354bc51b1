/*
 * Checks what the callers of sheets, dialogs and messages hear, and what stays on the screen, when
 * these are answered, cannot be drawn or are closed from outside. A new host is drawn before each
 * test; `listen` opens an overlay and records how its promise settles, and the test then looks at
 * that record and at the drawn tree. Root overlays stand in a module variable, not in the host.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { press, settle } from '../../../../jest/user';
import { actionSheet } from '../actionSheet/actionSheet';
import { AlertDialog } from '../alertDialog/AlertDialog';
import { DatePicker } from '../datePicker/DatePicker';
import { showDatePicker } from '../datePickerSheet/showDatePicker';
import { showModal } from '../modal/showModal';
import { Picker } from '../picker/Picker';
import { Portal } from '../portal/Portal';
import { previewVideo } from '../preview/previews';
import { Selector } from '../selector/Selector';
import { ActionSheet } from '../sheet/ActionSheet';
import { SideBar, type SideBarAnswer } from '../sideBarSheet/SideBar';
import { Toast } from '../toast/Toast';
import { showToast, withLoading } from '../toastOverlay/toastOverlay';
import { closeAllOverlays, OverlayHost } from './rootOverlay';

const Broken = () => {
  throw new Error('没有数据');
};

beforeEach(() => {
  render(
    <OverlayHost>
      <Text>屏幕</Text>
      <Portal.Host />
    </OverlayHost>,
  );
});

/** What the caller of an overlay hears in the end. */
async function listen(open: () => Promise<unknown>) {
  // Returned while the overlay may still be open, and filled later all the same: a test can find
  // it empty, close the overlay and look into the same array again.
  const heard: unknown[] = [];
  await act(async () => {
    // Not awaited, as an overlay that stays open would hold up the test. An `Error` is noted by
    // its message after `rejected: `, another reason as it is, just like an answer.
    open().then(
      (answer) => heard.push(answer),
      (error) => heard.push(error instanceof Error ? `rejected: ${error.message}` : error),
    );
  });
  await settle(400);
  return heard;
}

test('a picker and a toast that were closed together with the sheet beneath them stay away', async () => {
  // Given children, `SideBar` answers while it still stands, and the answer carries the handle
  // that removes it.
  const [sheet] = await listen(() => SideBar({ children: <Text>原因</Text> }));
  const heard = await listen(() => Picker({ columns: [{ label: '高', value: 1 }] }));
  let toast!: ReturnType<typeof Toast>;
  act(() => {
    toast = Toast.loading({ message: '提交中', duration: 0, forbidPress: true });
  });
  await settle(400);
  // All three go in one `act`, so the picker loses the sheet beneath it while it is leaving.
  // Should its view be mounted anew, `useShowing` finds `isOver` set and removes it instead of
  // sliding it in.
  act(() => {
    fireEvent.press(screen.getByText('确认'));
    toast.close();
    (sheet as SideBarAnswer).instance?.destroy();
  });
  await settle(1000);
  expect(heard).toMatchObject([{ action: 'confirm' }]);
  for (const text of ['原因', '确认', '提交中']) expect(screen.queryByText(text)).toBeNull();
});

test('a picker answers once, whatever is pressed while it slides out', async () => {
  const onConfirm = jest.fn();
  const onCancel = jest.fn();
  const heard = await listen(() => Picker({ columns: [{ label: '高', value: 1 }], onConfirm, onCancel }));
  const confirm = screen.getByText('确认');
  for (const button of [confirm, confirm, screen.getByText('取消')]) {
    await press(button, 0);
  }
  // The first close sets `isOver`, after which `close` returns at once. The callbacks are counted
  // because the promise could not show a second answer: it settles just once.
  expect(onConfirm).toHaveBeenCalledTimes(1);
  expect(onCancel).not.toHaveBeenCalled();
  expect(heard).toHaveLength(1);
});

test.each<[string, () => Promise<unknown>]>([
  ['over the app', () => actionSheet({ menuItems: [{ name: (<Broken />) as unknown as string }] })],
  ['in the portal', () => AlertDialog.Dialog({ title: <Broken /> })],
  ['in what it opens itself', () => AlertDialog.Dialog({ title: <Portal>{<Broken />}</Portal> })],
])('an overlay that cannot be drawn %s fails alone', async (_name, open) => {
  jest.spyOn(console, 'error').mockImplementation();
  expect(await listen(open)).toEqual(['rejected: 没有数据']);
  expect(screen.getByText('屏幕')).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
});

test('a caller whose own callback fails still hears that its overlay cannot be drawn', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const fail = () => {
    throw new Error('回调出错');
  };
  const title = (<Broken />) as unknown as string;
  // `openOverlay` catches what `fail` throws and rejects with it, so the caller hears the
  // callback's error in place of the drawing error.
  expect(await listen(() => showModal({ title, fail }))).toEqual(['rejected: 回调出错']);
  expect(screen.getByText('屏幕')).toBeOnTheScreen();
  expect(screen.queryByText('确定')).toBeNull();
});

const turnedAway = { confirm: false, cancel: true };
const columns = [{ label: '高', value: 1 }];
const options = [{ label: '张三', value: 1 }];

// Objects are compared by the listed fields alone, other answers as a whole. The bare `rejected: `
// stands for an error without a message, as `turnAway` makes it.
test.each<[string, () => Promise<unknown>, unknown]>([
  ['showModal', () => showModal({ title: '提示' }), turnedAway],
  ['actionSheet', () => actionSheet({ menuItems: [{ name: '甲' }] }), { value: undefined }],
  ['showDatePicker', () => showDatePicker(), turnedAway],
  ['previewVideo', () => previewVideo({ url: '/a.mp4' }), turnedAway],
  ['SideBar', () => SideBar({ menuItems: [{ name: '甲' }] }), { value: undefined }],
  ['Picker', () => Picker({ columns }), { action: 'cancel' }],
  ['DatePicker', () => DatePicker(), { action: 'cancel' }],
  ['Selector', () => Selector({ options }), 'rejected: '],
  ['ActionSheet', () => ActionSheet.Instance({ actions: ['甲'] }), 'rejected: cancel'],
  ['AlertDialog', () => AlertDialog.Dialog({ title: '提示' }), 'cancel'],
])('%s goes with the login, and its caller hears that nothing was chosen', async (_name, open, answer) => {
  const before = JSON.stringify(screen.toJSON());
  const heard = await listen(open);
  expect(heard).toEqual([]);
  expect(JSON.stringify(screen.toJSON())).not.toBe(before);
  act(() => closeAllOverlays());
  await settle(1000);
  expect(heard).toEqual([typeof answer === 'object' ? expect.objectContaining(answer) : answer]);
  expect(JSON.stringify(screen.toJSON())).toBe(before);
});

test('a message outlives the login, the boxes of its work do not', async () => {
  await act(async () => {
    withLoading('上传中', () => new Promise(() => {}));
    Toast.loading({ message: '处理中', duration: 0 });
    Toast({ message: '已保存', duration: 0 });
    showToast({ title: '登录已过期' });
  });
  await settle();
  act(() => closeAllOverlays());
  expect(screen.queryByText('处理中')).toBeNull();
  expect(screen.getByText('已保存')).toBeOnTheScreen();
  expect(screen.getByText('登录已过期')).toBeOnTheScreen();
  // The long wait also catches a box that would come into sight late.
  await settle(5000);
  expect(screen.queryByText('上传中')).toBeNull();
});
