/*
 * Checks how much room the shim leaves for a keyboard 300 high whose top edge stands at 500. The
 * room is what the frame has below that edge, at most the keyboard's height: 824 gives 300, not
 * 324.
 */
import { act, render } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { SafeAreaFrameContext } from 'react-native-safe-area-context';
import { KeyboardShim } from './KeyboardShim';

test.each([
  ['lies over the app', 800, 300],
  ['lies over the app and its lower bar', 824, 300],
  ['makes the app smaller', 500, 0],
])('a keyboard that %s is made room for once', (_, height, room) => {
  const draw = () =>
    render(
      <SafeAreaFrameContext value={{ x: 0, y: 0, width: 360, height }}>
        <KeyboardShim />
      </SafeAreaFrameContext>,
    );
  const shim = draw();
  act(() => {
    DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { height: 300, screenY: 500 } });
  });
  expect(shim.toJSON()).toHaveProperty('props.style.height', room);
  // A shim first drawn while the keyboard is already up needs the same room without a new event.
  expect(draw().toJSON()).toHaveProperty('props.style.height', room);
  act(() => {
    DeviceEventEmitter.emit('keyboardDidHide');
  });
  expect(shim.toJSON()).toHaveProperty('props.style.height', 0);
});
