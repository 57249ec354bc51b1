/*
 * Checks that a press reports the opposite state while the switch itself stays on, since the owner
 * here never changes the prop.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Switch } from './Switch';

test('reports the other state and leaves the change to its owner', () => {
  const onCheckedChange = jest.fn();
  render(<Switch checked onCheckedChange={onCheckedChange} />);
  fireEvent.press(screen.getByRole('switch'));
  expect(onCheckedChange).toHaveBeenCalledWith(false);
  expect(screen.getByRole('switch', { checked: true })).toBeOnTheScreen();
});
