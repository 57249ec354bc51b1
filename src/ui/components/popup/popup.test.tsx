/*
 * Drives a popup through redraws and records which callbacks run and in what order. The helper
 * renders it, hands back the growing list of calls and redraws it with other props. Presses of the
 * back button go through the web host of the hardware back module, whose result says whether a
 * panel handled them.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { host as button } from '@/platform/hardwareBack/index.web';
import { settle } from '../../../../jest/user';
import { PopupComponent, type PopupComponentProps } from './PopupComponent';

const names = ['onOpen', 'onOpened', 'onClose', 'onClosed', 'onPressOverlay'] as const;

const setUp = (first: PopupComponentProps) => {
  const calls: string[] = [];
  const handlers = Object.fromEntries(names.map((name) => [name, () => calls.push(name)]));
  // Later props win: a redraw keeps what the first props set, such as destroyOnClosed, unless it
  // names them again.
  const draw = (props: PopupComponentProps) => (
    <PopupComponent {...handlers} {...first} {...props}>
      <Text>内容</Text>
    </PopupComponent>
  );
  const view = render(draw({}));
  return { calls, change: (props: PopupComponentProps) => view.rerender(draw(props)) };
};

test('opens, closes and tells each step', async () => {
  const { calls, change } = setUp({ destroyOnClosed: true });
  expect(screen.queryByText('内容')).toBeNull();
  change({ visible: true });
  expect(calls).toEqual(['onOpen']);
  // Longer than the 300 that usePanel takes by default; a movement stopped before its end does not
  // tell onOpened.
  await settle(400);
  change({ visible: false });
  await settle(400);
  expect(calls).toEqual(['onOpen', 'onOpened', 'onClose', 'onClosed']);
  expect(screen.queryByText('内容')).toBeNull();
});

test('a panel created open tells only its closing; a tap beside it leaves the closing to the owner', async () => {
  const { calls } = setUp({ visible: true });
  await settle(400);
  fireEvent.press(screen.getByLabelText('overlay'));
  expect(calls).toEqual(['onPressOverlay']);
  expect(screen.getByText('内容')).toBeTruthy();
});

test('the back button asks an open panel only', () => {
  const onRequestClose = jest.fn(() => true);
  const { change } = setUp({ onRequestClose });
  expect(button.press()).toBe(false);
  change({ visible: true, onRequestClose });
  expect(button.press()).toBe(true);
  expect(onRequestClose).toHaveBeenCalledTimes(1);
});

test('the back button closes the newest panel first, also after the older one was redrawn', () => {
  const closed: string[] = [];
  const draw = (name: string) => (
    <PopupComponent
      visible
      onRequestClose={() => {
        closed.push(name);
        return true;
      }}
    />
  );
  const older = render(draw('旧'));
  render(draw('新'));
  // The redraw hands the older panel a new onRequestClose, which must not move it ahead of the
  // newer one.
  older.rerender(draw('旧'));
  button.press();
  expect(closed).toEqual(['新']);
});
