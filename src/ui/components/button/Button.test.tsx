/*
 * Checks the button from outside: presses go in through its label, and colours and heights are
 * read from the class strings.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { setKitApp } from '@/ui/kitApp';
import { Text } from '../text/Text';
import { Button, buttonVariants } from './Button';
import { libraryButtonVariants } from './LibraryButton';

// The app kind is module-wide, so a test that switches it would otherwise change the ones after
// it.
afterEach(() => setKitApp('main'));

test('a disabled button takes no presses', () => {
  const onPress = jest.fn();
  const draw = (disabled: boolean) => (
    <Button disabled={disabled} onPress={onPress}>
      <Text>提交</Text>
    </Button>
  );
  render(draw(true));
  fireEvent.press(screen.getByText('提交'));
  expect(onPress).not.toHaveBeenCalled();
  // The same press now goes through, which shows that `disabled` was what stopped the first.
  screen.rerender(draw(false));
  fireEvent.press(screen.getByText('提交'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('the label takes the look of its button, and its own classes win', () => {
  render(
    <Button variant="destructive">
      <Text>删除</Text>
      <Text className="text-black">记录</Text>
    </Button>,
  );
  expect(screen.getByText('删除').props.className).toContain('text-destructive-foreground');
  expect(screen.getByText('记录').props.className).toContain('text-black');
  expect(screen.getByText('记录').props.className).not.toContain('text-destructive-foreground');
});

test('the default size is lower in the repair app, and "xs" is the taller one in the library', () => {
  // Reads the number after `h-`: 'h-12 px-5' gives 12. Without a match the result is NaN, which
  // fails either comparison.
  const height = (classes: string) => Number(/\bh-(\d+)/.exec(classes)?.[1]);
  // Taken before the switch: 12 here, 10 after it.
  const main = height(buttonVariants());
  setKitApp('vorta');
  expect(height(buttonVariants())).toBeLessThan(main);
  expect(height(libraryButtonVariants({ size: 'xs' }))).toBeGreaterThan(height(libraryButtonVariants()));
});
