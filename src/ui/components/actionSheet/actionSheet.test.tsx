import { act, render, screen } from '@testing-library/react-native';
import { hardwareBack } from '@/platform/hardwareBack';
import { host as button } from '@/platform/hardwareBack/index.web';
import { press } from '../../../../jest/user';
import { OverlayHost } from '../overlay/rootOverlay';
import { actionSheet, type MenuSheetOptions } from './actionSheet';

const open = (options: MenuSheetOptions) => {
  let answer!: ReturnType<typeof actionSheet>;
  act(() => {
    answer = actionSheet(options);
  });
  return answer;
};

const marked = () =>
  screen.getAllByRole('button').filter((row) => row.props.accessibilityState?.selected).length;

beforeEach(() => {
  render(<OverlayHost />);
});

test('answers with the value of the row, or its name, and closes', async () => {
  const menuItems = [{ name: '已整改', value: '1' }, { name: '其他' }, { name: '空', value: '' }];
  const first = open({ menuItems, selectedValue: '1' });
  expect(screen.getByText('标题')).toBeOnTheScreen();
  expect(marked()).toBe(1);
  await press('已整改', 0);
  expect(await first).toEqual({ value: '1' });
  expect(screen.queryByText('已整改')).toBeNull();

  const second = open({ menuItems, title: '' });
  expect(screen.queryByLabelText('关闭')).toBeNull();
  expect(marked()).toBe(0);
  await press('空', 0);
  expect(await second).toEqual({ value: '空' });
});

test('the back button closes the menu without a choice and stays away from the screen', async () => {
  const beneath = jest.fn(() => true);
  const remove = hardwareBack.add(beneath);
  const answer = open({ menuItems: [{ name: '甲' }] });
  await act(async () => {
    button.press();
  });
  expect(await answer).toEqual({ value: undefined });
  expect(beneath).not.toHaveBeenCalled();
  remove();
});
