/*
 * Plays a whole path through both screens against simulated services: open the report, pick
 * another week in the history, then open the shops behind a count. It checks the last request
 * after each step, so a screen that kept the old week would fail.
 */
import { screen } from '@testing-library/react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press } from '../../../jest/user';
import { DiagnoseWeekReport } from './DiagnoseWeekReport';
import { HistoryDiagnosisWeekly } from './HistoryDiagnosisWeekly';

/**
 * The days are pasted into the text unpadded, so `day` must have two digits and `day + 6` must
 * stay within May: 20 gives 20 to 26.
 */
const weekOf = (day: number) => ({
  begin: `2024-05-${day}T00:00:00+08:00`,
  end: `2024-05-${day + 6}T23:59:59+08:00`,
});
/**
 * Three shop ids make the count '3' that is pressed later.
 */
const person = {
  user: { userId: 5, nickname: '李强', phone: '13800010001' },
  alarmItems: [{ level: 'RED', shopCountIds: [11, 12, 13], sendCountIds: [] }],
};

test('a week chosen in the history is the week of every later request, also behind a count', async () => {
  useAuth.setState({ currentRole: { roleId: 1, roleCategory: '1' } });
  const sent = playServices(({ path }) => {
    if (path.endsWith('period/list')) return { code: 200, data: { data: [weekOf(20), weekOf(13)] } };
    return { code: 200, data: path.endsWith('statistic-by-user') ? [person] : [] };
  });
  const { begin: start, end } = weekOf(20);
  openScreens({ DiagnoseWeekReport, HistoryDiagnosisWeekly }, [
    { name: 'DiagnoseWeekReport', params: { start, end, isGrayUser: true } },
  ]);
  await press('人员');
  // Each tab has its own week label, so there can be several matches; the last is taken.
  await press(screen.getAllByText('2024/05/20-05/26').at(-1));
  await press('2024/05/13-05/19');
  // One route means that the history was popped and the existing report reused, not a second one
  // stacked on top.
  expect(navigation.getRootState()?.routes).toHaveLength(1);
  const week = { start: '2024-05-13', startDate: '2024-05-13', end: '2024-05-19', endDate: '2024-05-19' };
  expect(sent.at(-1)).toMatchObject({ path: expect.stringContaining('statistic-by-user'), body: week });

  // The ids and the level of the pressed count must join the chosen week in the request.
  await press('3');
  expect(sent.at(-1)).toMatchObject({
    path: expect.stringContaining('statistic-by-user/task-list'),
    body: { ...week, ids: [11, 12, 13], alarmLevel: 'RED' },
  });
  expect(screen.getByText('李强')).toBeTruthy();
});
