/*
 * Opens and closes the form sheet through its handle, the close icon, the mask and the back
 * button, and compares what its owner hears. `setUp` gathers the values and events of all
 * callbacks in one list, so their order counts too. The last test puts the sheet on a screen of a
 * navigator, where another screen can cover it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Keyboard, TextInput } from 'react-native';
import { host as button } from '@/platform/hardwareBack/index.web';
import { navigation, openScreens } from '../../../../jest/screens';
import { settle } from '../../../../jest/user';
import { Popup, type PopupHandle, type PopupProps } from './Popup';

function setUp(props: PopupProps = {}) {
  const sheet = createRef<PopupHandle>();
  const heard: unknown[] = [];
  render(
    <Popup
      ref={sheet}
      title="中止理由"
      onInitValueChange={(value) => heard.push(value)}
      onVisibleChange={(visible) => heard.push(visible)}
      onCloseCallback={() => heard.push('closed')}
      {...props}
    >
      <TextInput placeholder="请输入" />
    </Popup>,
  );
  const open = (value?: unknown) => act(() => sheet.current?.onOpen(value));
  return { sheet, heard, open };
}

test('a sheet opens with the value handed to it, and tells its closings', async () => {
  const { sheet, heard, open } = setUp();
  // The handle reads a ref, so it gives the current state without a new drawing.
  expect(sheet.current?.visible).toBe(false);
  open(17);
  expect(sheet.current?.visible).toBe(true);
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  fireEvent.press(screen.getByLabelText('关闭'));
  // The icon only closes the sheet; the mask also puts the keyboard away.
  expect(dismiss).not.toHaveBeenCalled();
  // A falsy value such as 0 opens the sheet but is not handed on, so the list goes from `closed`
  // straight to `true`.
  open(0);
  await settle(300);
  fireEvent.press(screen.getByLabelText('mask'));
  expect(dismiss).toHaveBeenCalled();
  expect(heard).toEqual([17, true, false, 'closed', true, false, 'closed']);
});

test('the back button closes an open sheet and keeps what was typed', () => {
  const { sheet, open } = setUp();
  // The body is mounted before the first opening, but hidden from accessibility, so the query must
  // include hidden elements.
  fireEvent.changeText(screen.getByPlaceholderText('请输入', { includeHiddenElements: true }), '停电');
  // A closed sheet leaves the press unhandled.
  expect(button.press()).toBe(false);
  open();
  act(() => expect(button.press()).toBe(true));
  expect(sheet.current?.visible).toBe(false);
  expect(screen.getByPlaceholderText('请输入', { includeHiddenElements: true })).toBeTruthy();
});

/**
 * Kept outside the component, since the navigator draws the screen and the test needs the handle.
 */
const sheetOfScreen = createRef<PopupHandle>();
const ScreenWithSheet = () => <Popup ref={sheetOfScreen} title="中止理由" />;

test('a sheet under another screen leaves the back button to that', () => {
  openScreens({ Main: ScreenWithSheet, WebView: '说明' }, [{ name: 'Main' }]);
  act(() => sheetOfScreen.current?.onOpen());
  act(() => navigation.navigate('WebView', { url: '' }));
  act(() => expect(button.press()).toBe(false));
  // Being covered does not close the sheet; it takes the back button again once its screen
  // returns.
  expect(sheetOfScreen.current?.visible).toBe(true);
  act(() => navigation.goBack());
  act(() => expect(button.press()).toBe(true));
  expect(sheetOfScreen.current?.visible).toBe(false);
});
