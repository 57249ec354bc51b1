import { fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { DisinfectionTask } from '@/disinfection/types';
import { navigation, openScreens } from '../../../jest/screens';
import { press } from '../../../jest/user';
import { TaskEmergentItem } from './disinfection/TaskEmergentItem';
import { type CycleTaskItem, TaskCircleCardItem } from './TaskCircleCardItem';

const onTop = () => navigation.getCurrentRoute();

const shown: { card?: ReactElement } = {};
const Main = () => shown.card;
const show = (card: ReactElement) => {
  shown.card = card;
  openScreens({ Main, TaskDetail: '任务详情', WebView: '网页' }, [{ name: 'Main' }]);
};
const showTask = (task: Partial<CycleTaskItem>) => show(<TaskCircleCardItem task={{ id: 7, ...task }} />);

test.each<[string, string, object]>([
  ['已提交', 'WebView', { url: '/self/reportdetail?taskId=7' }],
  ['已关闭', 'WebView', { url: '/self/reportdetail?taskId=7' }],
  ['已过期', 'TaskDetail', { id: 7, workSheetId: null, isDisabled: true }],
])('a self-check that is %s can be looked at', async (statusDesc, name, params) => {
  showTask({ statusDesc });
  await press('查看');
  expect(onTop()).toMatchObject({ name, params });
});

test('an open self-check tells how much is left, and opens for the pressed worksheet', async () => {
  showTask({
    statusDesc: '逾期进行中',
    deadlinedFlag: true,
    worksheetCount: 5,
    finishWorksheetCount: 2,
    taskWorksheetItemDtoList: undefined,
    worksheetList: [{ worksheetId: 3, worksheetName: '后厨' }],
  });
  expect(screen.getByText('3')).toBeOnTheScreen();
  expect(screen.getByText('逾期')).toBeOnTheScreen();
  expect(screen.getByText('任务执行时段：- ~ -')).toBeOnTheScreen();
  await press('后厨');
  expect(onTop()).toMatchObject({ name: 'TaskDetail', params: { id: 7, workSheetId: 3 } });
});

const request = (task: DisinfectionTask) => {
  const onPress = jest.fn();
  show(<TaskEmergentItem dataSource={{ shopId: '1001', ...task }} onPress={onPress} />);
  return onPress;
};

test.each([
  ['{"reason":"重复申请"}', ['驳回原因：重复申请'], ['驳回备注']],
  ['请先自查', ['驳回备注：请先自查'], ['驳回原因']],
])('a rejection that says %s is told as far as it goes', (remark, told, missing) => {
  const processes = [{ operateAction: 'REJECT_TASK' as const, remark, createTime: '2026-05-01T08:00:00' }];
  const onPress = request({ taskStatus: 'REJECT', processes, worksheetNames: undefined });
  for (const text of [...told, '驳回时间：2026-05-01 08:00:00'])
    expect(screen.getByText(text)).toBeOnTheScreen();
  for (const text of missing) expect(screen.queryByText(new RegExp(text))).toBeNull();
  fireEvent.press(screen.getByText('已驳回'));
  expect(onPress).toHaveBeenCalled();
});

test('a finished disinfection without issues counts no open ones', () => {
  request({
    taskStatus: 'COMPLETE',
    reportScore: 86.66,
    reportCheckCount: 8,
    reportIssueCount: 0,
    processes: undefined,
  });
  expect(screen.getByText('86.7')).toBeOnTheScreen();
  expect(screen.getByText('问题项')).toBeOnTheScreen();
  expect(screen.queryByText('未整改问题')).toBeNull();
});
