/*
 * Tests the action sheet in both apps by pressing entries and comparing one ordered log of
 * responses, results and the closing. The log mixes callbacks with the settled promise, so it also
 * fixes their order relative to each other. Close checks are held open by hand where a test needs
 * presses to arrive while one is pending.
 */
import { act, render, screen } from '@testing-library/react-native';
import { host as button } from '@/platform/hardwareBack/index.web';
import { type KitApp, setKitApp } from '@/ui/kitApp';
import { press } from '../../../../jest/user';
import { Portal } from '../portal/Portal';
import { ActionSheet, type ActionSheetOptions } from './ActionSheet';

/**
 * The app is set before the sheet opens because the sheet reads it when opening. The caller's
 * options are spread last and may replace the recorders.
 */
const open = (app: KitApp, options: ActionSheetOptions) => {
  setKitApp(app);
  const events: unknown[] = [];
  render(<Portal.Host />);
  act(() => {
    ActionSheet.Instance({
      onResponse: (...response) => events.push(['onResponse', ...response]),
      onClosed: () => events.push('onClosed'),
      ...options,
    }).then(
      (result) => events.push(result),
      (error: Error) => events.push(error.message),
    );
  });
  return events;
};

// The app is a setting shared by all tests, so each one must hand it back.
afterEach(() => setKitApp('main'));

test('the back button does not leave the screen beneath the sheet', async () => {
  open('main', { actions: ['相机拍摄'] });
  // `true` means the press was taken by the sheet; once the sheet is answered, nothing takes it.
  expect(button.press()).toBe(true);
  await press('相机拍摄');
  expect(button.press()).toBe(false);
});

test('answers with the pressed entry, whole and with its place, then goes away', async () => {
  const album = { name: '相册选择', source: 'album', callback: jest.fn() };
  const events = open('main', { actions: ['相机拍摄', album] });
  await press('相册选择');
  const answer = { item: album, index: 1 };
  expect(events).toEqual([['onResponse', 'item', album, 1], answer, 'onClosed']);
  expect(album.callback).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('相册选择')).toBeNull();
});

// Of the first four presses only the first on 可选 reaches the check; the second meets a pending
// one. After the refusal 可选 is checked again, which makes two calls, while 忙 still makes none.
test('entries that are disabled, busy or being checked take no press; a refusal frees them again', async () => {
  let answer = (_allowed: boolean) => {};
  const beforeClose = jest.fn(
    () =>
      new Promise<boolean>((resolve) => {
        answer = resolve;
      }),
  );
  const actions = [{ name: '停用', disabled: true }, { name: '忙', loading: true }, { name: '可选' }];
  const events = open('vorta', { actions, beforeClose });
  for (const name of ['停用', '忙', '可选', '可选']) await press(name);
  expect(beforeClose.mock.calls).toEqual([['item', actions[2], 2]]);
  await act(async () => answer(false));
  await press('忙');
  await press('可选');
  expect(beforeClose).toHaveBeenCalledTimes(2);
  expect(events).toEqual([]);
  await act(async () => answer(true));
  expect(events.at(-1)).toEqual({ item: actions[2], index: 2 });
});

test('of two entries that are being checked, the first to be allowed is the answer, and both respond', async () => {
  const answers: ((allowed: boolean) => void)[] = [];
  const beforeClose = () => new Promise<boolean>((resolve) => answers.push(resolve));
  const events = open('main', { actions: ['甲', '乙'], beforeClose });
  for (const name of ['甲', '乙']) await press(name);
  await act(async () => {
    // Reversed, so 乙 is allowed first though 甲 was pressed first.
    for (const answer of answers.reverse()) answer(true);
  });
  const item = { name: '乙' };
  // The result comes last because promise handlers run after the code that settles the promise,
  // and by then both responses have been told. The second answer to the promise has no effect.
  expect(events).toEqual([
    ['onResponse', 'item', item, 1],
    ['onResponse', 'item', { name: '甲' }, 0],
    { item, index: 1 },
  ]);
});

const refuse = () => false;

// Without a check, main responds before it closes and the repair app closes first. With a refusal,
// main keeps the sheet and tells nothing, while the repair app has already closed and still
// rejects, only without a response.
test.each([
  ['main', undefined, [['onResponse', 'cancel'], 'cancel', 'onClosed']],
  ['vorta', undefined, ['onClosed', ['onResponse', 'cancel'], 'cancel']],
  ['main', refuse, []],
  ['vorta', refuse, ['onClosed', 'cancel']],
] as const)('cancel in the %s app, checked by %p', async (app, beforeClose, expected) => {
  const events = open(app, { actions: ['甲'], cancelText: `${app} 取消`, beforeClose });
  await press(`${app} 取消`);
  expect(events).toEqual(expected);
});

test.each([
  ['main', true],
  ['vorta', false],
] as const)('a title alone makes a header in the %s app: %s', (app, isShown) => {
  open(app, { actions: ['甲'], title: '请选择' });
  expect(screen.queryByText('请选择') !== null).toBe(isShown);
});
