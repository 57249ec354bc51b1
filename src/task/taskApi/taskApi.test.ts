/*
 * Runs hooks and loaders of the task API against played services. The handler given to
 * `playServices` makes up the answer from a request's path, query or body, and the list it returns
 * records what was sent. Hooks are rendered inside `ApiProvider`, from which they get their query
 * client. The checks then look at the results, the cached entries or the recorded bodies.
 */
import { useQueryClient } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { ApiProvider } from '@/shell/ApiProvider';
import { playServices } from '../../../jest/services';
import { querySingleShopCloseTime, useSubmitNormalSelfCheckTask } from './selfTasks';
import { useQueryToStudy } from './studies';
import {
  queryTaskInvestRate,
  useAllUserBase,
  useGroupShop,
  useQueryTaskCenterSelfTaskCount,
} from './taskCenterApi';
import { useQueryDisinfectionInfoList } from './taskLists';

const wrapper = ApiProvider;

test('screens that submit one task at the same time send one request, and later ones their own', async () => {
  const sent = playServices(({ body }) => ({ code: 200, result: body }));
  const { result: first } = renderHook(() => useSubmitNormalSelfCheckTask(), { wrapper });
  const { result: second } = renderHook(() => useSubmitNormalSelfCheckTask(), { wrapper });
  const answers = await act(() =>
    Promise.all([
      first.current.mutateAsync({ id: 1 }),
      second.current.mutateAsync({ id: '1' }),
      second.current.mutateAsync({ id: 2 }),
    ]),
  );
  // The second caller passed '1' but gets the number 1 back: it shares the first caller's request,
  // so ids are matched whatever their type.
  expect(answers.map((answer) => answer?.result)).toEqual([{ data: 1 }, { data: 1 }, { data: 2 }]);
  await act(() => first.current.mutateAsync({ id: 1 }));
  // Two requests came from the three calls above, for tasks 1 and 2. The third shows that an
  // answered request is not reused.
  expect(sent).toHaveLength(3);
});

test.each([{ lastTime: '22:00' }, { data: { lastTime: '22:00' } }, { result: { lastTime: '22:00' } }])(
  'the closing time is found in %j',
  async (body) => {
    playServices(() => ({ code: 200, ...body }));
    expect(await querySingleShopCloseTime()).toBe('22:00');
  },
);

test('disinfection tasks are loaded until a page is not full', async () => {
  const sent = playServices(({ body }) => {
    const { pageNo } = body as { pageNo: number };
    // Pages 1 and 2 bring five rows, the page size of the hook, and page 3 brings two, which ends
    // the list.
    return { code: 200, data: { data: Array.from({ length: pageNo < 3 ? 5 : 2 }, () => pageNo) } };
  });
  const { result } = renderHook(() => useQueryDisinfectionInfoList(['disinfection'], { status: 'NEW' }), {
    wrapper,
  });
  await waitFor(() => expect(result.current.hasNextPage).toBe(true));
  await act(() => result.current.fetchNextPage());
  await act(() => result.current.fetchNextPage());
  await waitFor(() => expect(result.current.hasNextPage).toBe(false));
  expect(sent.map(({ body }) => body)).toEqual(
    [1, 2, 3].map((pageNo) => ({ status: 'NEW', pageNo, pageSize: 5 })),
  );
});

test('the studies of the two services are kept apart', async () => {
  // Answers with the service's name cut from the path: '/qv-api/…' gives 'qv-api'. Both hooks run
  // for the same shop, so `isNew` alone separates their keys; without it they would share one
  // cache entry.
  playServices(({ path }) => ({ code: 200, data: [path.slice(1, 7)] }));
  const { result } = renderHook(() => [useQueryToStudy({}, false).data, useQueryToStudy({}, true).data], {
    wrapper,
  });
  await waitFor(() => expect(result.current).toEqual([['qv-api'], ['jx-api']]));
});

test("a screen's own key holds for most lookups, but the shops keep theirs", async () => {
  const sent = playServices(({ path }) => ({ code: 200, data: path.endsWith('Count') ? 4 : [{}] }));
  // The count and the shops are both given the key ['x']. `useGroupShop` sets its own key after
  // spreading the options, so the two don't meet in one entry.
  const { result } = renderHook(
    () => ({
      client: useQueryClient(),
      count: useQueryTaskCenterSelfTaskCount({ queryKey: ['x'], params: { shopId: '' } }),
      shops: useGroupShop({ queryKey: ['x'], params: { groupType: 3 } }),
      people: useAllUserBase({ queryKey: ['y'] }),
    }),
    { wrapper },
  );
  await waitFor(() => expect(result.current.people.data).toBeDefined());
  const { client } = result.current;
  expect(client.getQueryData(['x'])).toBe(4);
  expect(sent.find(({ path }) => path.endsWith('selfTaskCount'))?.body).toEqual({ shopId: '' });
  expect(client.getQueryData(['y'])).toBeDefined();
  expect(client.getQueryData(['groupShop', { groupType: 3 }])).toBeDefined();
  // The caller's `groupType` 3 replaces the default 2, while the default `privilegeCode` stays.
  expect(sent.find(({ path }) => path.endsWith('getShopList'))?.body).toEqual({
    groupType: 3,
    privilegeCode: 1,
  });
});

test('a count of nothing is a count, and a missing promotion plan no failure', async () => {
  // Only the plan is asked for with an `id` in its query, so it gets null and the count gets 0.
  playServices(({ query }) => ({ code: 200, data: query.id ? null : 0 }));
  const { result } = renderHook(
    () => useQueryTaskCenterSelfTaskCount({ queryKey: ['none'], params: { shopId: '1001' } }),
    { wrapper },
  );
  await waitFor(() => expect(result.current.data).toBe(0));
  expect(await queryTaskInvestRate(7)).toBeUndefined();
});
