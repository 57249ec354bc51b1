/*
 * Checks how the day's list and the plan list page on, and how counts of none are read.
 * `playServices` answers each request from a small function and records what was sent, so that the
 * tests can compare request bodies as well as the state of the hooks.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { ApiProvider } from '@/shell/ApiProvider';
import { playServices } from '../../../jest/services';
import {
  useQueryArriveTaskCount,
  useQueryPatrolPlanCount,
  useQueryRectificationTaskCount,
  useQueryWaitAuditCount,
} from './counts';
import { useSupervisorPlanList } from './plans';
import { type ScheduleParams, useQueryScheduleTaskList } from './scheduleTasks';

const wrapper = ApiProvider;

/**
 * Paging goes by the number of groups, so the single empty task in each is mere filling.
 */
const groups = (count: number) => Array.from({ length: count }, () => ({ taskResponse: [{}] }));

describe('the tasks of a day', () => {
  // `sizes` holds the number of groups of each page; a page beyond its end has none.
  const open = async (listName: string, params: ScheduleParams, sizes: number[]) => {
    const sent = playServices(({ body }) => {
      const { pageNo } = body as { pageNo: number };
      return { code: 200, data: { list: groups(sizes[pageNo - 1] ?? 0), keyByUserId: `key ${pageNo}` } };
    });
    // The second element is read by the hook as the list's name. The sizes and the mark keep the
    // cases from sharing cached pages.
    const key = ['day', listName, sizes, params.firstQuery];
    const { result } = renderHook(() => useQueryScheduleTaskList(key, params), { wrapper });
    await waitFor(() => expect(result.current.isSuccess).toBe(true));
    return { sent, result };
  };

  test('later pages belong to the list whose key came with the first', async () => {
    // Neither the old key, the type "ALL" nor `queryConfig` may reach the first request.
    const params = { firstQuery: true, queryType: 'ALL', keyByUserId: 'old', queryConfig: { enabled: true } };
    const { sent, result } = await open('ALL', params, [5, 1]);
    // Page 2 has only 1 of 5 groups, yet page 3 is asked for, because with `firstQuery` set only
    // an empty page ends the list.
    for (const pageNo of [2, 3]) {
      await waitFor(() => expect(result.current.hasNextPage).toBe(true));
      await act(() => result.current.fetchNextPage());
      expect(sent).toHaveLength(pageNo);
    }
    await waitFor(() => expect(result.current.hasNextPage).toBe(false));
    // Page 3 still carries "key 1" although page 2 came with "key 2": the key is taken from the
    // first page.
    expect(sent.map(({ body }) => body)).toEqual([
      { firstQuery: true, pageNo: 1, pageSize: 5 },
      { firstQuery: false, keyByUserId: 'key 1', pageNo: 2, pageSize: 5 },
      { firstQuery: false, keyByUserId: 'key 1', pageNo: 3, pageSize: 5 },
    ]);
  });

  // Each row gives the name, the parameters, the groups on the first page and whether a next page
  // is expected. The patrol list gets a full page of 5, so only the rule for single-paged lists
  // can end it.
  test.each<[string, ScheduleParams, number, boolean]>([
    ['a patrol list has one page', { firstQuery: true, queryType: 'ONLY_PATROL_TASK' }, 5, false],
    ['a short page has a next one', { firstQuery: true, queryType: 'ONLY_SELF_TASK' }, 1, true],
    ['an empty one has none', { firstQuery: true, queryType: 'ONLY_SELF_TASK' }, 0, false],
    ['without the mark a short page is the last', { queryType: 'ONLY_SELF_TASK' }, 4, false],
  ])('%s', async (_, params, size, hasNext) => {
    const { sent, result } = await open(params.queryType ?? '', params, [size]);
    expect(result.current.hasNextPage).toBe(hasNext);
    expect(sent[0]?.body).toMatchObject({ queryType: params.queryType });
  });
});

test('plans are loaded until an empty page', async () => {
  playServices(({ body }) => {
    const { pageNo } = body as { pageNo: number };
    // The outer `data` is the envelope's payload, the inner one the rows of the page.
    return { code: 200, data: { data: pageNo === 1 ? Array.from({ length: 20 }, (_, id) => ({ id })) : [] } };
  });
  const params = { pageSize: 20, status: 'PROCESS' as const, planTypeList: ['NORMAL'] };
  const { result } = renderHook(() => useSupervisorPlanList(['plans'], params), { wrapper });
  await waitFor(() => expect(result.current.hasNextPage).toBe(true));
  await act(() => result.current.fetchNextPage());
  await waitFor(() => expect(result.current.hasNextPage).toBe(false));
});

test('a count of none is 0, in whichever member it comes', async () => {
  playServices(({ path }) => ({ code: 200, data: path.endsWith('wait-audit-count') ? { data: 0 } : 0 }));
  const { result } = renderHook(
    () => [
      useQueryPatrolPlanCount({ queryKey: ['plans', 0], params: { planTypeList: [] } }).data,
      useQueryArriveTaskCount({ queryKey: ['arrivals', 0] }).data,
      useQueryWaitAuditCount({ queryKey: ['appeals', 0] }).data,
      useQueryRectificationTaskCount({ queryKey: ['rectifications', 0] }).data,
    ],
    { wrapper },
  );
  // The first three counts turn none into 0 through `soundNumber`; the rectifications go through
  // `orNull` and give null.
  await waitFor(() => expect(result.current).toEqual([0, 0, 0, null]));
});
