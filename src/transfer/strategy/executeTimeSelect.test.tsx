import { act, fireEvent, screen } from '@testing-library/react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { ExecuteTimeSelect } from './ExecuteTimeSelect';

const press = async (name: string | RegExp) => {
  fireEvent.press(screen.getByText(name));
  await act(() => jest.advanceTimersByTimeAsync(500));
};

test('an answer whose reply was lost is not given again, and leads back to the list', async () => {
  jest.useFakeTimers();
  useAuth.getState().signIn({ shUserId: 2 });
  let transferApplicationStatus = 'WAITING_CONFIRM';
  const sent = playServices(({ path }) => {
    if (!path.endsWith('confirm'))
      return { code: 200, data: { id: 5, taskId: 7, transferApplicationStatus } };
    transferApplicationStatus = 'APPROVED';
    throw new Error('network');
  });
  openScreens({ ExecuteConfirm: '列表', ExecuteTimeSelect }, [
    { name: 'ExecuteConfirm' },
    { name: 'ExecuteTimeSelect', params: { id: 5 } },
  ]);
  await act(() => jest.advanceTimersByTimeAsync(0));
  await press('提交');
  expect(screen.getByText('请选择执行时段')).toBeTruthy();
  await press(/^能完成到店/);
  await press('提交');
  expect(navigation.getCurrentRoute()?.name).toBe('ExecuteConfirm');
  expect(sent.filter(({ path }) => path.endsWith('confirm')).map(({ body }) => body)).toEqual([
    { taskId: 7, confirmedOnTime: true },
  ]);
});
