import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { settle } from '../../../../jest/user';
import { Portal } from '../portal/Portal';
import { Toast, type ToastHandle, type ToastOptions } from './Toast';

const show = (options: string | ToastOptions) => {
  let handle!: ToastHandle;
  act(() => {
    handle = Toast(options);
  });
  return handle;
};

beforeEach(() => {
  render(<Portal.Host />);
});

test('two toasts stand at once and close by themselves, each telling its caller once', async () => {
  const onClose = jest.fn();
  show({ message: '一', onClose });
  await settle(1000);
  show('二');
  await settle(999);
  expect(screen.getByText('一')).toBeTruthy();
  await settle(1);
  expect(screen.queryByText('一')).toBeNull();
  expect(screen.getByText('二')).toBeTruthy();
  await settle(1000);
  expect(screen.queryByText('二')).toBeNull();
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a toast closes at its time, also when the sheet that it was shown over has closed before', async () => {
  const draw = (...hosts: string[]) => (
    <View>
      {hosts.map((host) => (
        <Portal.Host key={host} />
      ))}
    </View>
  );
  render(draw('screen', 'sheet'));
  show({ message: '已保存', duration: undefined });
  await settle(1500);
  screen.rerender(draw('screen'));
  expect(screen.getByText('已保存')).toBeTruthy();
  await settle(500);
  expect(screen.queryByText('已保存')).toBeNull();
});

test('a toast without an end takes new texts and goes with its handle', async () => {
  const handle = show({ message: '上传中', duration: 0 });
  await settle(60000);
  act(() => handle.setMessage('已上传 1 张'));
  expect(screen.getByText('已上传 1 张')).toBeTruthy();
  act(() => handle.close());
  expect(screen.queryByText('已上传 1 张')).toBeNull();
});

test('a toast closed or renamed before it is drawn keeps to that', () => {
  const onClose = jest.fn();
  act(() => {
    Toast.loading({ message: '甲', duration: 0, forbidPress: true, onClose }).close();
    Toast.loading({ message: '乙', duration: 0 }).setMessage('丙');
  });
  expect(screen.queryByText('甲')).toBeNull();
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.getByText('丙')).toBeTruthy();
});

test('a tap closes a toast that allows it', () => {
  show({ message: '点我', closeOnPress: true, forbidPress: true, duration: 0 });
  fireEvent.press(screen.getByText('点我'));
  expect(screen.queryByText('点我')).toBeNull();
});

test('defaults of one type reach that type only', () => {
  Toast.setDefaultOptions('loading', { message: '请稍候' });
  act(() => {
    Toast.loading();
    Toast.success();
  });
  expect(screen.getAllByText('请稍候')).toHaveLength(1);
  Toast.resetDefaultOptions();
});
