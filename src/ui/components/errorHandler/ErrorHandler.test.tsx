/*
 * Drives the error page through its two buttons, with a child that throws on demand.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ErrorHandler } from './ErrorHandler';

/**
 * `Content` reads this on each drawing, so a test can change the outcome between two presses
 * without drawing the tree anew.
 */
let failure: string | undefined;

const Content = () => {
  if (failure) throw new Error(failure);
  return <Text>门店列表</Text>;
};

test('a screen that fails while drawing can be tried again, and may fail again', () => {
  // React and the handler both write a caught failure to the console, which would fill the test
  // output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  failure = '没有数据';
  render(
    <ErrorHandler>
      <Content />
    </ErrorHandler>,
  );
  expect(screen.getByText('出了问题：没有数据')).toBeOnTheScreen();
  failure = '仍然没有';
  fireEvent.press(screen.getByText('重试'));
  expect(screen.getByText('出了问题：仍然没有')).toBeOnTheScreen();
  failure = undefined;
  fireEvent.press(screen.getByText('重试'));
  expect(screen.getByText('门店列表')).toBeOnTheScreen();
});

test('a failure that comes with the login can be left by ending that', () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  failure = '没有数据';
  // Runs before the boundary resets, so the failure is already gone when `Content` is drawn again.
  const logOut = () => {
    failure = undefined;
  };
  render(
    <ErrorHandler onLogout={logOut}>
      <Content />
    </ErrorHandler>,
  );
  fireEvent.press(screen.getByText('退出登录'));
  expect(screen.getByText('门店列表')).toBeOnTheScreen();
});
