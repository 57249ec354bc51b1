/*
 * Feeds made-up scanner readings to handleReorganizeImage and checks where they end up: a dated
 * product goes to productMap and to the service, an undated one to externalProductMap. Names are
 * matched with the list that storeReorganize fills, so that list must be there before a scan. The
 * last test asks from the worksheet's side which products are still open, judged by recorded times
 * and statuses. The clock stands at 20:00 when a test begins, which decides what is past or ahead.
 */
import { act, renderHook } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { ApiProvider } from '@/shell/ApiProvider';
import { useQueryTaskDetail } from '@/task/taskApi/selfTasks';
import type { ValidityDto } from '@/task/types';
import { playServices } from '../../../jest/services';
import { settle } from '../../../jest/user';
import { useSelfStore } from '../useSelfStore';
import { useTaskDetail } from '../useTaskDetail';
import { useTaskRender } from '../useTaskRender';
import { storeReorganize } from './recognition';
import { useRecognizeResult } from './useRecognizeResult';
import { useTaskExtend } from './useTaskExtend';

const at = (time: string) => dayjs(`2024-05-01 ${time}`);
const product = (taskItemId: number, content: string, facts?: Partial<ValidityDto>): ValidityDto => ({
  taskItemId,
  content,
  ...facts,
});
const worksheets = [
  { worksheetId: 1, categories: [{ validityDtos: [product(1, '鸡翅'), product(2, '生菜')] }] },
];
const recognized = () => useRecognizeResult.getState();

// The stores outlive a test. clear() empties both maps and the closing time but not the list of
// products, which storeReorganize replaces.
beforeEach(() => {
  jest.setSystemTime(at('20:00:00').toDate());
  recognized().clear();
  storeReorganize(worksheets, 0);
});

/**
 * The time is in seconds, as text, which expireDateOf multiplies by 1000. The empty text becomes 0
 * and counts as no date.
 */
const scan = (boomName: string, time?: dayjs.Dayjs, imageId?: string) => ({
  boomName,
  expirationTime: time ? String(time.unix()) : '',
  success: true,
  imageId,
});

test.each([
  ['22:00', '19:59:59', 'OUTDATED'],
  ['22:00', '21:59:59', 'TODAYOUTDATE'],
  ['22:00', '22:00:00', ''],
  ['22:00', '23:00:00', 'NORMAL'],
  ['19:00', '20:30:00', 'NORMAL'],
  ['', '23:59:00', 'TODAYOUTDATE'],
  ['未知', '23:59:00', 'TODAYOUTDATE'],
  ['', '24:01:00', 'NORMAL'],
])('in a shop that closes at "%s" a product that expires at %s is "%s"', (closeTimes, time, status) => {
  playServices(() => ({ code: 200 }));
  recognized().setCloseTimes(closeTimes);
  const [hours = 0, minutes = 0, seconds = 0] = time.split(':').map(Number);
  // Hours may run past the day: "24:01:00" sets hour 24, which rolls over to 00:01 on the next
  // day.
  const expiry = at('00:00').hour(hours).minute(minutes).second(seconds);
  const { handleReorganizeImage } = renderHook(useTaskDetail, { wrapper: ApiProvider }).result.current;
  handleReorganizeImage([scan('鸡翅', expiry)], 'VALIDITY');
  expect(recognized().productMap.鸡翅).toMatchObject([{ taskItemId: 1, itemStatus: status }]);
});

test('scanned products are recorded, or kept for a word on their date; others are left alone', async () => {
  const sent = playServices(() => ({ code: 200 }));
  const { handleReorganizeImage } = renderHook(useTaskDetail, { wrapper: ApiProvider }).result.current;
  // A reading for "SELF" is turned down. Had it been recorded, a second body without an imageId
  // would be sent below.
  expect(handleReorganizeImage([scan('鸡翅', at('23:00'))], 'SELF')).toBe(false);
  handleReorganizeImage(
    [
      scan('鸡翅', at('23:00'), 'crop'),
      scan('可乐', at('23:00')),
      scan('生菜'),
      { ...scan('生菜'), expirationTime: 'null' },
    ],
    'VALIDITY',
  );
  // Neither 0 from the empty text nor NaN from "null" is above 0, so 生菜 is undated twice and gets
  // two entries. 可乐 is not on the worksheet and is dropped.
  expect(recognized().externalProductMap).toEqual({ 生菜: [{ taskItemId: 2 }, { taskItemId: 2 }] });
  expect(Object.keys(recognized().productMap)).toEqual(['鸡翅']);
  handleReorganizeImage([scan('鸡翅')], 'VALIDITY');
  // Each scan on screen replaces this map instead of adding to it, so 生菜 is gone. 鸡翅 stays out
  // because productMap already has a date for it.
  expect(recognized().externalProductMap).toEqual({});
  await settle();
  // 23:00 local time is sent as 15:00 UTC, so this expectation needs a time zone eight hours ahead
  // of UTC.
  expect(sent.map(({ body }) => body)).toEqual([
    { instant: '2024-05-01T15:00:00Z', itemId: 1, imageId: 'crop' },
  ]);
});

test('a reading without a date counts only while the product has no recorded time ahead', () => {
  const { handleReorganizeImage } = renderHook(useTaskDetail, { wrapper: ApiProvider }).result.current;
  const recorded = (time: string) => ({ expirationTimes: [{ instant: at(time).toISOString() }] });
  const validityDtos = [product(1, '鸡翅', recorded('23:00')), product(2, '生菜', recorded('19:00'))];
  useSelfStore
    .getState()
    .setSelfTaskDetail({ worksheets: [{ worksheetId: 1, categories: [{ validityDtos }] }] });
  handleReorganizeImage([scan('鸡翅'), scan('生菜')], 'VALIDITY');
  expect(recognized().externalProductMap).toEqual({ 生菜: [{ taskItemId: 2 }] });
});

test('the task is loaded again after a scan, and once more when a record took longer', async () => {
  const open: (() => void)[] = [];
  let loads = 0;
  playServices(({ path }) => {
    if (path.endsWith('/detail')) loads += 1;
    if (!path.endsWith('/upload')) return { code: 200, data: { id: loads } };
    // An upload stays unanswered until the test calls the function kept in open.
    return new Promise((resolve) => open.push(() => resolve({ code: 200 })));
  });
  const params = { taskId: 1, filterSubmitted: false };
  const { result } = renderHook(() => ({ ...useTaskDetail(), query: useQueryTaskDetail({ params }) }), {
    wrapper: ApiProvider,
  });
  await settle();
  result.current.handleReorganizeImage([scan('鸡翅', at('23:00'))], 'VALIDITY');
  // The reload waits a little after the scan: none has come at 299 ms, one by 499 ms, while the
  // upload is still unanswered.
  await settle(299);
  expect(loads).toBe(1);
  await settle(200);
  expect(loads).toBe(2);
  await act(async () => open[0]?.());
  await settle(1000);
  expect(loads).toBe(3);
});

test('a worksheet is not done while a product lacks a usable date and a word on why', () => {
  const { validateValidSheetFeedback } = renderHook(useTaskRender, { wrapper: ApiProvider }).result.current;
  const settled = [
    product(1, '鸡翅', { status: 'STOCKOUT' }),
    product(2, '生菜', {
      expirationTimes: [
        { instant: at('19:00').toISOString(), status: 'PAST_DUE' },
        { instant: at('23:00').toISOString(), status: 'TODAY_PAST_DUE' },
      ],
    }),
  ];
  const open = [
    product(3, '可乐', { expirationTimes: [] }),
    product(4, '薯条', { expirationTimes: [{ instant: at('19:00').toISOString(), status: 'PAST_DUE' }] }),
  ];
  const sheets = [settled, [...settled, ...open]].map((validityDtos, worksheetId) => ({
    worksheetId,
    categories: [{ validityDtos }],
  }));
  expect(validateValidSheetFeedback(sheets, 0)).toBe(false);
  expect(validateValidSheetFeedback(sheets, 1)).toBe(true);
  expect(recognized().externalProductMap).toEqual({ 可乐: [{ taskItemId: 3 }], 薯条: [{ taskItemId: 4 }] });
  // The same sheet answered false above, so the result depends on the calls before and their order
  // matters. Here the map that sheet 1 filled is emptied again.
  expect(validateValidSheetFeedback(sheets, 0)).toBe(true);
  expect(recognized().externalProductMap).toEqual({});

  useSelfStore.getState().setSelfTaskDetail({ worksheets: sheets });
  const { getOverdueTaskDetail } = useTaskExtend();
  // Statuses do not count here: 鸡翅 has no times, and every() is true for an empty list. 生菜 is left
  // out for its 23:00.
  expect(Object.keys(getOverdueTaskDetail(1))).toEqual(['鸡翅', '可乐', '薯条']);
  expect(getOverdueTaskDetail(5)).toEqual({});
});
