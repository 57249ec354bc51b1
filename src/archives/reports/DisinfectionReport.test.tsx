/*
 * Plays a user who opens a shop's disinfection reports, presses entries by their visible text and
 * looks at what is drawn or at the body of the last list request. The service must be set up with
 * play before the screens open. Its reply object is read anew at every request, so a test can let
 * the service recover halfway. The last test leaves the list out and drives the filter panel from
 * a small screen of its own.
 */
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ReportFilter } from '@/disinfection/reportCentre/ReportFilter';
import { useReportFilterPanel } from '@/disinfection/reportCentre/useReportFilterPanel';
import { useDisinfectionFilter } from '@/disinfection/stores/useDisinfectionFilter';
import { queryClient } from '@/shell/queryClient';
import { useAuth } from '@/shell/stores/useAuth';
import { showDateTimePicker } from '@/ui/components/rangeCalendar/showDateTimePicker';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { DisinfectionReport } from './DisinfectionReport';

jest.mock('@/ui/components/rangeCalendar/showDateTimePicker');

let shop = 100;
beforeEach(() => {
  // Nine in the morning of 10 May at UTC+8, so the default span runs from 4 to 10 May.
  jest.setSystemTime(new Date('2026-05-10T09:00:00+08:00'));
  // A shop of its own for every test, so that none finds what another has loaded.
  shop += 1;
  useAuth.setState({ currentShopInfo: { shopId: String(shop), shopName: '示例店' } });
});

const listPath = '/qv-api/shop/disinfection/record/report/page';

/**
 * Answers a list request with one report on page 1 and nothing after it; another path gets an
 * entry that serves as worksheet and company alike. The function returned picks out the list
 * bodies when it is called, so it also sees later requests.
 */
const play = (reply: { isDown?: boolean } = {}) => {
  const sent = playServices(({ path, body }) => {
    if (reply.isDown) return { code: 500, message: '服务繁忙' };
    if (path !== listPath)
      return { code: 200, data: [{ id: 501, sheetName: '后厨检查表', name: '洁净消杀' }] };
    const { pageNo } = body as { pageNo: number };
    return { code: 200, data: { data: pageNo === 1 ? [{ id: 7, disinfectionType: 'DAILY' }] : [] } };
  });
  return () => sent.filter(({ path }) => path === listPath).map(({ body }) => body);
};

const open = async () => {
  openScreens({ Main: '首页', DisinfectionReport, DisinfectionReportFilter: ReportFilter }, [
    { name: 'Main' },
    { name: 'DisinfectionReport' },
  ]);
  await settle();
};

test('the reports of the last seven days are asked for, and those of one worksheet until the screen closes', async () => {
  const asked = play();
  await open();
  // Local midnight of 4 May is 16:00 UTC on the 3rd, and the last second of 10 May is 15:59:59
  // UTC.
  const week = {
    shopId: String(shop),
    pageSize: 10,
    reportCreateTimeStart: '2026-05-03T16:00:00Z',
    reportCreateTimeEnd: '2026-05-10T15:59:59Z',
  };
  expect(screen.getByText('日常消杀')).toBeOnTheScreen();
  expect(asked()[0]).toEqual({ ...week, pageNo: 1 });

  await press('筛选');
  await press('检查表');
  await press('后厨检查表');
  expect(navigation.getCurrentRoute()?.name).toBe('DisinfectionReport');
  await press('确定');
  expect(asked().at(-1)).toMatchObject({ workSheetId: 501 });

  // The chosen worksheet lives in the state of the report screen, so leaving the screen must drop
  // it.
  act(() => navigation.goBack());
  await settle(500);
  act(() => navigation.navigate('DisinfectionReport'));
  await settle();
  expect(asked().at(-1)).not.toHaveProperty('workSheetId');
  await press('筛选');
  expect(screen.getByText('请选择')).toBeOnTheScreen();
  await press('重置');
});

test('one day can be chosen that lies no more than 90 days back', async () => {
  const asked = play();
  await open();
  const choose = (startDate: Date) =>
    jest
      .mocked(showDateTimePicker)
      .mockResolvedValue({ errMsg: '', confirm: true, cancel: false, startDate });
  // Months count from 0, so this is 8 February, 91 days before 10 May, and is refused; 9 February
  // is exactly 90 days back and passes.
  choose(new Date(2026, 1, 8));
  await press('05-04/05-10');
  expect(screen.getByText('时间范围不能超过三个月')).toBeOnTheScreen();
  choose(new Date(2026, 1, 9));
  await press('05-04/05-10');
  expect(screen.getByText('02-09/02-09')).toBeOnTheScreen();
  expect(asked().at(-1)).toMatchObject({
    reportCreateTimeStart: '2026-02-08T16:00:00Z',
    reportCreateTimeEnd: '2026-02-09T15:59:59Z',
  });
});

test('reports that could not be loaded do not look like none', async () => {
  const reply = { isDown: true };
  play(reply);
  await open();
  reply.isDown = false;
  await press('重新加载');
  expect(screen.getByText('日常消杀')).toBeOnTheScreen();
});

test('the companies are loaded when they are asked for, and can then be chosen', async () => {
  // Companies loaded by an earlier test could still be cached and would hide the failed first
  // load.
  queryClient.clear();
  const reply = { isDown: true };
  const asked = play(reply);
  await open();
  reply.isDown = false;
  await press('消杀公司');
  await press('洁净消杀');
  expect(asked().at(-1)).toMatchObject({ disinfectionCompanyId: 501 });
});

function ReportCentre() {
  const open = useReportFilterPanel({ onApply: () => {} });
  return <Text onPress={open}>筛选</Text>;
}

test('the panel makes room for the choice of positive reports and comes back with it', async () => {
  play();
  openScreens({ ReportDetail: ReportCentre }, [{ name: 'ReportDetail' }]);
  await press('筛选');
  await press('全部');
  // While the choice is open it takes the place of the panel's other entries.
  expect(screen.queryByText('检查表')).toBeNull();
  await press('是');
  await settle(500);
  expect(useDisinfectionFilter.getState().reportPositive).toBe('1');
  expect(screen.getByText('阳性报告')).toBeOnTheScreen();
  expect(screen.getByText('是')).toBeOnTheScreen();
});
