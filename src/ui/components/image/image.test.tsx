/*
 * Drives the two picture components through the native events a device would send, first the
 * loading and error slots, then the preview. The error and load events are fired by hand, so
 * nothing depends on a real download. The preview cases change a module-wide setting through
 * `setKitApp` and need `Portal.Host` in the same tree, because the preview is looked up there
 * after the press.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { host as button } from '@/platform/hardwareBack/index.web';
import { setKitApp } from '@/ui/kitApp';
import { settle } from '../../../../jest/user';
import { Portal } from '../portal/Portal';
import { Text } from '../text/Text';
import { Image, VortaImage } from './Image';

const picture = () => screen.getByTestId('picture');
const broken = <Text>坏图</Text>;
const props = { testID: 'picture', slotError: broken };

test('a failed picture stays marked until another one has loaded', () => {
  const onLoad = jest.fn();
  const { rerender } = render(<Image {...props} source={{ uri: 'a' }} onLoad={onLoad} />);
  expect(screen.getByText('加载中...')).toBeOnTheScreen();
  fireEvent(picture(), 'error', { nativeEvent: {} });
  expect(screen.queryByText('加载中...')).toBeNull();
  expect(screen.getByText('坏图')).toBeOnTheScreen();
  rerender(<Image {...props} source={{ uri: 'b' }} onLoad={onLoad} />);
  fireEvent(picture(), 'load', { nativeEvent: {} });
  expect(screen.queryByText('坏图')).toBeNull();
  expect(screen.queryByText('加载中...')).toBeNull();
  // One call, not two: the earlier error event must not count as a load.
  expect(onLoad).toHaveBeenCalledTimes(1);
});

describe('in the repair app', () => {
  beforeEach(() => setKitApp('vorta'));
  // The app setting outlives a single test, so it is put back for whatever runs next.
  afterEach(() => setKitApp('main'));

  test.each([
    ['a touch on the page', () => fireEvent(screen.getByLabelText('关闭预览'), 'startShouldSetResponder')],
    ['the back button', () => button.press()],
  ])('a press opens the preview and %s closes it', async (_name, close) => {
    const draw = (preview: boolean) => (
      <>
        <VortaImage {...props} source={{ uri: 'a' }} preview={preview} />
        <Portal.Host />
      </>
    );
    const { rerender } = render(draw(false));
    // Pressed while `preview` is still off. Turning it on afterwards must not open anything, so
    // the press may not be remembered.
    fireEvent.press(picture());
    rerender(draw(true));
    expect(screen.queryByLabelText('关闭预览')).toBeNull();
    fireEvent.press(picture());
    expect(screen.getByLabelText('关闭预览')).toBeOnTheScreen();
    act(() => {
      close();
    });
    // The preview may take a while to go, so its absence is checked after a wait instead of at
    // once.
    await settle(400);
    expect(screen.queryByLabelText('关闭预览')).toBeNull();
  });
});
