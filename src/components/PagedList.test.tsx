/*
 * Tests when PagedList asks for pages and when it redraws rows, through a real infinite query over
 * pages held in memory. The open helper draws the list, waits for the first page, and returns the
 * log of pages asked for and a way to report that the end is in sight. Some tests change the pages
 * object between steps to let a page fail or recover.
 */
import { QueryClient, QueryClientProvider, useInfiniteQuery } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { FlatList, RefreshControl, Text } from 'react-native';
import { host as appState } from '@/platform/appState/index.web';
import { press, settle } from '../../jest/user';
import { untilFewerThan } from './listEnds';
import { PagedList } from './PagedList';

/**
 * One function for all renders, since another would make PagedList draw every row anew. Its calls
 * pile up, so tests clear it before they count.
 */
const drawRow = jest.fn((row: number) => <Text>{`第${row}行`}</Text>);
const keyOf = (row: number) => row;

interface ListProps {
  load: (page: number) => Promise<number[]>;
  isShown?: (row: number) => boolean;
}

function List({ load, isShown }: ListProps) {
  const query = useInfiniteQuery({
    queryKey: ['rows'],
    queryFn: ({ pageParam }) => load(pageParam),
    initialPageParam: 1,
    getNextPageParam: untilFewerThan(2),
  });
  return <PagedList query={query} keyOf={keyOf} renderRow={drawRow} isShown={isShown} failure="加载失败" />;
}

/** Pages of two rows; a page for which there is none fails. */
async function open(pages: Record<number, number[] | undefined>, isShown?: ListProps['isShown']) {
  const asked: number[] = [];
  const load = async (page: number) => {
    // Logged before the page is looked up, so failed requests count too.
    asked.push(page);
    const rows = pages[page];
    if (!rows) throw new Error('服务繁忙');
    return rows;
  };
  const client = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: 0 } } });
  render(
    <QueryClientProvider client={client}>
      <List load={load} isShown={isShown} />
    </QueryClientProvider>,
  );
  await settle(100);
  const reachEnd = async () => {
    act(() => {
      // Called by hand, as nothing is laid out or scrolled in the test renderer.
      screen.UNSAFE_getByType(FlatList).props.onEndReached();
    });
    await settle(100);
  };
  return { asked, reachEnd };
}

beforeEach(() => jest.setSystemTime(new Date('2026-05-20T10:00:00+08:00')));

test('a list goes on to its end, and past a page that fails at a press only', async () => {
  const pages: Record<number, number[] | undefined> = { 1: [1, 2] };
  const { asked, reachEnd } = await open(pages);
  drawRow.mockClear();
  await reachEnd();
  await reachEnd();
  // Reaching the end a second time asks for nothing, because page 2 has failed and waits for a
  // press.
  expect(asked).toEqual([1, 2]);
  // On a cheap phone a list would stop under the finger if all rows were drawn again for each page.
  expect(drawRow).not.toHaveBeenCalled();
  // One row is fewer than two, so this page is the last and reaching the end again asks for
  // nothing.
  pages[2] = [3];
  await press(/重试/, 100);
  await reachEnd();
  expect(asked).toEqual([1, 2, 2]);
  expect(screen.getByText('第3行')).toBeTruthy();
  expect(screen.getByText('没有更多了～')).toBeTruthy();
});

test.each([
  ['a pull', () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh()],
  ['a return to the app', () => appState.set('active')],
])('%s brings the time that is left up to date in rows that are the same', async (_, begin) => {
  await open({ 1: [1] });
  drawRow.mockClear();
  // Five minutes on, the memoised row is due again although its data is equal.
  jest.setSystemTime(new Date('2026-05-20T10:05:00+08:00'));
  act(() => {
    begin();
  });
  await settle(100);
  expect(drawRow).toHaveBeenCalledTimes(1);
});

test('a row that has moved to the next page meanwhile stands once', async () => {
  // Row 3 closes page 1 and opens page 2; only one of the two stays, known by its key.
  const { reachEnd } = await open({ 1: [4, 3], 2: [3, 2], 3: [1] });
  await reachEnd();
  await reachEnd();
  expect(screen.getAllByText(/第.行/).map(({ props }) => props.children)).toEqual(
    [4, 3, 2, 1].map((row) => `第${row}行`),
  );
});

test('pages without a row to show are followed by the next', async () => {
  const { asked } = await open({ 1: [1, 3], 2: [5, 7], 3: [8, 9], 4: [] }, (row) => row % 2 === 0);
  // Pages 1 and 2 hold odd rows only, so each calls for the next; page 3 has row 8, and page 4 is
  // left alone.
  expect(asked).toEqual([1, 2, 3]);
  expect(screen.getByText('第8行')).toBeTruthy();
});

test('a first page that fails is not called empty, and a failed pull keeps the rows', async () => {
  const pages: Record<number, number[] | undefined> = {};
  await open(pages);
  expect(screen.queryByText('暂无数据')).toBeNull();
  pages[1] = [1];
  await press('重新加载', 100);
  pages[1] = undefined;
  // Read anew at each call, since a redraw brings new props.
  const pull = () => screen.UNSAFE_getByType(RefreshControl).props;
  act(() => {
    pull().onRefresh();
  });
  await settle(100);
  expect(pull().refreshing).toBe(false);
  expect(screen.getByText('第1行')).toBeTruthy();
});
