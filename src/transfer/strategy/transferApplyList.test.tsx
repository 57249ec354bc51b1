/*
 * Tests that the application list follows the clock: the time left on a card is counted anew after
 * a reload, and the range of days moves on with the date although a filter was changed before.
 */
import { screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, pull, settle } from '../../../jest/user';
import { TransferApplyList } from './TransferApplyList';

test('the time that is left for an audit has moved on when the same applications are loaded again', async () => {
  jest.setSystemTime(new Date('2024-05-03T04:00:00Z'));
  useAuth.getState().signIn({ shUserId: 2 });
  // 26 hours, 3 minutes and 59 seconds after the time set above, hence 1天2时3分 at first.
  const application = { id: 1, transferApplicationStatus: 'CREATED', auditDeadline: '2024-05-04T06:03:59Z' };
  playServices(({ path }) => ({ code: 200, data: path.endsWith('approve-list') ? [application] : [] }));
  openScreens({ StrategyTransferApplyList: TransferApplyList }, [{ name: 'StrategyTransferApplyList' }]);
  await settle();
  expect(screen.getByText('剩余1天2时3分')).toBeTruthy();
  // An hour later the reply is the same as before. The query keeps its old data object for an
  // equal reply, so the card has to count again without new data.
  await settle(3_600_000);
  await pull();
  expect(screen.getByText('剩余1天1时3分')).toBeTruthy();
});

test('another choice in the bar does not hold the list to the days of that moment', async () => {
  jest.spyOn(View.prototype, 'measure').mockImplementation((measured) => measured(0, 0, 390, 40, 0, 100));
  jest.setSystemTime(new Date('2024-05-03T04:00:00Z'));
  useAuth.getState().signIn({ shUserId: 3 });
  const sent = playServices(() => ({ code: 200, data: [] }));
  openScreens({ StrategyTransferApplyList: TransferApplyList }, [{ name: 'StrategyTransferApplyList' }]);
  await settle();
  await press('待审核');
  await press(screen.getByLabelText('已处理'));
  jest.setSystemTime(new Date('2024-05-04T04:00:00Z'));
  await pull();
  // Picking a state also sent the shown days through the bar, which must not pin the list to 3
  // May. The end is the last second of 4 May at UTC+8.
  expect(sent.at(-1)?.body).toMatchObject({
    transferApplicationStatus: 'APPROVED',
    endDate: '2024-05-04T15:59:59Z',
  });
});
