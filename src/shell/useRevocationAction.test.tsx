import { act, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Portal } from '@/ui/components/portal/Portal';
import { playServices } from '../../jest/services';
import { press } from '../../jest/user';
import { ApiProvider } from './ApiProvider';
import { RevocationEmit, useRevocationAction } from './useRevocationAction';

jest.mock('@/ui/components/toastOverlay/toastOverlay');

const url = '/jx-api/shop/task/self/revocation';

const Root = ({ children }: PropsWithChildren) => (
  <ApiProvider>
    {children}
    <Portal.Host />
  </ApiProvider>
);

test('a task is withdrawn once the user has confirmed it, and the lists load again when the service has done it, or may have', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  let code = 500;
  const sent = playServices(() => {
    if (!code) throw new Error('dead line');
    return { code, msg: '任务已开始' };
  });
  const refreshed = jest.fn();
  RevocationEmit.addListener('refresh', refreshed);
  const { result } = renderHook(() => useRevocationAction({ url }), { wrapper: Root });
  const ask = async (button: string) => {
    // A double tap asks once.
    act(() => {
      result.current.onRevocation(12);
      result.current.onRevocation(12);
    });
    await press(button);
  };

  await act(() => result.current.onRevocation(0));
  screen.getByText('任务 id 不能为空');
  await ask('取消');
  expect(sent).toHaveLength(0);
  expect(refreshed).not.toHaveBeenCalled();

  await ask('确定');
  await waitFor(() => expect(console.log).toHaveBeenCalled());
  expect(sent).toHaveLength(1);
  expect(screen.queryByText('任务撤销成功')).toBeNull();
  expect(refreshed).not.toHaveBeenCalled();

  code = 0;
  await ask('确定');
  await waitFor(() => expect(refreshed).toHaveBeenCalledTimes(1));
  expect(screen.queryByText('任务撤销成功')).toBeNull();

  code = 200;
  await ask('确定');
  await waitFor(() => screen.getByText('任务撤销成功'));
  expect(sent.at(-1)).toMatchObject({ path: url, body: { taskId: 12 } });
  expect(refreshed).toHaveBeenCalledTimes(2);
});
