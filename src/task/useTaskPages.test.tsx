/*
 * Renders a list whose status stands both in its query key and in its filters, then changes that
 * status while a reload is under way. `List` hands its hook result and its setter out to the test,
 * which drives them without pressing anything.
 */
import { act, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { http } from '@/shell/http/HTTPClient';
import { openScreens } from '../../jest/screens';
import { playServices } from '../../jest/services';
import { settle } from '../../jest/user';
import { useTaskPages } from './useTaskPages';

let list: ReturnType<typeof useTaskPages<number>>;
let choose: (status: string) => void;

function List() {
  const [status, setStatus] = useState('open');
  choose = setStatus;
  list = useTaskPages<number>({
    queryKey: ['tasks', status],
    load: (body) => http.post('/tasks', body),
    filters: () => ({ status }),
  });
  return <Text>{list.data?.pages.flat().length}</Text>;
}

test('pages that load again keep their own filters while the user looks at others', async () => {
  // The handler waits for whatever promise stands here when a request comes in, so replacing it
  // holds back later answers.
  let reply = Promise.resolve();
  const sent = playServices(async () => {
    await reply;
    // Five rows fill a page, so a second one can be fetched.
    return { code: 200, data: { data: [1, 2, 3, 4, 5] } };
  });
  openScreens({ TaskCenterScreen: List }, [{ name: 'TaskCenterScreen' }]);
  await settle();
  await act(() => list.fetchNextPage());
  expect(screen.getByText('10')).toBeOnTheScreen();

  sent.length = 0;
  let answer!: () => void;
  reply = new Promise((resolve) => {
    answer = resolve;
  });
  act(() => void list.refetch());
  await settle();
  act(() => choose('done'));
  await settle();
  act(() => choose('open'));
  answer();
  await settle();
  const asked = sent.map(({ body }) => body as { status: string; pageNo: number });
  // First pages are left out, as 'done' may ask for its own.
  expect(asked.filter(({ pageNo }) => pageNo === 2)).toEqual([{ status: 'open', pageNo: 2, pageSize: 5 }]);
});
