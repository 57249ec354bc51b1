import { act, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { settle } from '../../../jest/user';
import { TransferApplyList } from './TransferApplyList';

test('the time that is left for an audit has moved on when the same applications are loaded again', async () => {
  jest.setSystemTime(new Date('2024-05-03T04:00:00Z'));
  useAuth.getState().signIn({ shUserId: 2 });
  const application = { id: 1, transferApplicationStatus: 'CREATED', auditDeadline: '2024-05-04T06:03:59Z' };
  playServices(({ path }) => ({ code: 200, data: path.endsWith('approve-list') ? [application] : [] }));
  openScreens({ StrategyTransferApplyList: TransferApplyList }, [{ name: 'StrategyTransferApplyList' }]);
  await settle();
  expect(screen.getByText('剩余1天2时3分')).toBeTruthy();
  await settle(3_600_000);
  act(() => {
    screen.UNSAFE_getByType(RefreshControl).props.onRefresh();
  });
  await settle();
  expect(screen.getByText('剩余1天1时3分')).toBeTruthy();
});
