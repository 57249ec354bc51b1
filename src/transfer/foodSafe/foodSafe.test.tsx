import { useAuth } from '@/shell/stores/useAuth';
import { showDateTimePicker } from '@/ui/components/rangeCalendar/showDateTimePicker';
import { openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { linesOf } from './FoodSafeApplyDetail';
import { FoodSafeEditApply } from './FoodSafeEditApply';
import type { FoodSafeApplication } from './foodSafeApplyApi';

jest.mock('@/ui/components/rangeCalendar/showDateTimePicker');

const pickDays = (startDate: Date, endDate?: Date) =>
  jest.mocked(showDateTimePicker).mockResolvedValue({
    errMsg: 'showDateTimePicker:ok',
    confirm: true,
    cancel: false,
    startDate,
    endDate,
  });

test('the list narrows down to whole days, and each tab starts with what waits', async () => {
  jest.setSystemTime(new Date('2024-05-07T04:00:00Z'));
  useAuth.getState().signIn({ shUserId: 2 });
  const sent = playServices(({ path }) =>
    path.endsWith('getUserInfoList')
      ? { code: 200, data: [{ userId: 5, nickName: '李强' }] }
      : { code: 200, data: { data: [] } },
  );
  openScreens({ WorkExecuteEditApply: FoodSafeEditApply }, [
    { name: 'WorkExecuteEditApply', params: { type: '_48_HOURS_ARRIVE_SHOP' } },
  ]);
  await settle();
  pickDays(new Date(2024, 4, 5));
  await press('05-01/05-07');
  pickDays(new Date(2024, 0, 1), new Date(2024, 3, 1));
  await press('05-05/05-05');
  await press('全部人员');
  await press('李强');
  await press('我提交的');
  const lists = sent.filter(({ path }) => path.endsWith('list-page')).map(({ body }) => body);
  const start = {
    status: 'TO_BE_AUDITED',
    applyTimeBegin: '2024-04-30T16:00:00Z',
    applyTimeEnd: '2024-05-07T15:59:59Z',
  };
  const day = { applyTimeBegin: '2024-05-04T16:00:00Z', applyTimeEnd: '2024-05-05T15:59:59Z' };
  expect(lists).toMatchObject([
    { ...start, types: ['_48_HOURS_ARRIVE_SHOP'], onlyMySubmitted: false },
    day,
    { ...day, applyUserId: 5 },
    { ...start, applyUserId: 5, onlyMySubmitted: true },
  ]);
});

const application: FoodSafeApplication = { id: 1, createUserName: '张伟', createPhone: '13800010011' };

test.each<[FoodSafeApplication, type: string | undefined, label: string, text: string | undefined]>([
  [application, '_48_HOURS_ARRIVE_SHOP', '申请原因', '食安稽核到店辅导任务执行时段由24小时调整为48小时'],
  [{ ...application, applyReason: '停电' }, '_48_HOURS_ARRIVE_SHOP', '申请原因', '停电'],
  [
    { ...application, type: 'OVER_48_HOURS_ARRIVE_SHOP' },
    undefined,
    '任务执行时段确认情况',
    '超出48小时能到店完成任务',
  ],
  [
    { ...application, type: 'OVER_72_HOURS_ARRIVE_SHOP' },
    undefined,
    '任务执行时段确认情况',
    '超出72小时能到店完成任务',
  ],
  [application, undefined, '申请人员', '张伟(0011)'],
  [{ ...application, assignUserName: '刘军' }, undefined, '指派人员', '刘军'],
])('%j of the kind %s reads for %s: %s', (record, type, label, text) => {
  expect(new Map(linesOf(record, type)).get(label)).toBe(text);
});
