/*
 * Presses the chip and its menu as a user would, with the chip drawn inside an `OverlayHost`, and
 * compares the callbacks in their order. `draw` returns a list that the handlers go on filling, so
 * a test can read it again after a further step. What is chosen is read from the chip's text.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { press } from '../../../../jest/user';
import { OverlayHost } from '../overlay/rootOverlay';
import { TypeSelected, type TypeSelectedHandle, type TypeSelectedProps } from './TypeSelected';

const menuItems = [
  { name: '全部', value: 'ALL' },
  { name: '是', value: '1' },
  { name: '否', value: '0' },
];

const draw = (props: TypeSelectedProps) => {
  const calls: string[] = [];
  render(
    <OverlayHost>
      <TypeSelected
        title="任务类型"
        menuItems={menuItems}
        onChange={(value) => calls.push(`change ${value}`)}
        onClear={() => calls.push('clear')}
        {...props}
      />
    </OverlayHost>,
  );
  return calls;
};

test('the menu changes the choice; closing it reports the one there was', async () => {
  const calls = draw({ initValue: 'ALL', popupTitle: '选择类型', allowClear: true });
  expect(screen.queryByText('全部')).toBeNull();
  await press('任务类型');
  await press('是');
  // The chip itself now reads 是, so this press opens the menu again.
  await press('是');
  expect(screen.getByText('选择类型')).toBeOnTheScreen();
  await press(screen.getByLabelText('关闭'));
  // Closing reports too: an answer without a value falls back to the current choice, hence the
  // second `change 1`.
  expect(calls).toEqual(['change 1', 'change 1']);
  fireEvent.press(screen.getByLabelText('清除'));
  // The clear went back to the initial `ALL`, which shows the title, and did not call `onChange`.
  expect(screen.getByText('任务类型')).toBeOnTheScreen();
  expect(calls).toEqual(['change 1', 'change 1', 'clear']);
});

test('a clear may leave no choice, and an unknown choice has nothing to clear', () => {
  const ref = createRef<TypeSelectedHandle>();
  const calls = draw({ ref, initValue: '1', allowClear: true, clearToInitial: false });
  fireEvent.press(screen.getByLabelText('清除'));
  expect(screen.getByText('任务类型')).toBeOnTheScreen();
  // With no choice there is no label, and `allowClear` shows the button only beside a label.
  expect(screen.queryByLabelText('清除')).toBeNull();
  act(() => ref.current?.onReset('0'));
  expect(screen.getByText('否')).toBeOnTheScreen();
  expect(calls).toEqual(['clear']);
});

test('a menu that could not be opened is opened by the next press', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  const broken = { name: '坏的' };
  Object.defineProperty(broken, 'value', {
    configurable: true,
    get: () => {
      throw new Error('读不出来');
    },
  });
  const items = [{ name: '是', value: '1' }];
  const calls = draw({ initValue: '1', menuItems: items });
  // The chip holds this same array, and its own search for `1` ends at the first entry, before the
  // broken one.
  items.push(broken as (typeof items)[0]);
  await press('是');
  expect(screen.queryByLabelText('关闭')).toBeNull();
  items.pop();
  await press('是');
  expect(screen.getByLabelText('关闭')).toBeOnTheScreen();
  expect(calls).toEqual([]);
});
