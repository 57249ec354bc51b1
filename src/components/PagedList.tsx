import { type ReactElement, type ReactNode, useEffect, useMemo } from 'react';
import { FlatList, Pressable, RefreshControl, ScrollView, View } from 'react-native';
import { useRedrawOnReturn } from '@/shell/hooks/useRedrawOnReturn';
import { cn } from '@/ui/cn';
import { LibraryEmpty } from '@/ui/components/empty/LibraryEmpty';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { usePull } from '@/ui/hooks/usePull';
import { LoadFailure } from './LoadFailure';
import { rowsOf } from './rowsOf';

/** An infinite query whose pages are lists of rows. */
interface Pages<Row> {
  data?: { pages: readonly (readonly Row[])[] };
  isFetching: boolean;
  isFetchingNextPage: boolean;
  isError: boolean;
  hasNextPage: boolean;
  isFetchNextPageError: boolean;
  fetchNextPage: () => Promise<unknown>;
  refetch: () => Promise<unknown>;
}

interface PagedListProps<Row> {
  query: Pages<Row>;
  keyOf: (row: Row, index: number) => string | number;
  /** Keep the same function: another one draws every row anew. */
  renderRow: (row: Row) => ReactElement | null;
  /** Leaves rows out; a page of none but such is followed by the next. */
  isShown?: (row: Row) => boolean;
  /** What the user is told when nothing could be loaded. */
  failure: string;
  /** Stands under the last row. */
  endText?: string;
  /** Stands there while the next page is on its way. */
  loadingText?: string;
  /** Loads again in place of the query's own way, when the user pulls. */
  onPull?: () => Promise<unknown>;
  header?: ReactElement;
  /** Stands in for the rows when there are none. */
  empty?: ReactElement;
  /** Shows that the list is loaded again in its place. */
  hidesWhileLoading?: boolean;
}

const Footer = ({ children }: { children: ReactNode }) => (
  <Text className="py-4 text-center text-sm text-hint">{children}</Text>
);

interface RowViewProps<Row> {
  row: Row;
  draw: PagedListProps<Row>['renderRow'];
  /** When the list is drawn, in minutes. */
  minute: number;
}

/** A row that stays the same is drawn again with the list once a minute at most: for the time that is left for a task. */
const RowView = <Row,>({ row, draw, minute }: RowViewProps<Row>) =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: rows read the clock themselves.
  useMemo(() => draw(row), [row, draw, minute]);

/** A long list that is loaded page by page, with all that may happen to it. */
export function PagedList<Row>({
  query,
  keyOf,
  renderRow,
  isShown,
  failure,
  endText = '没有更多了～',
  loadingText = '加载中～',
  onPull,
  header,
  empty = <LibraryEmpty />,
  hidesWhileLoading = false,
}: PagedListProps<Row>) {
  const { data, isFetching, isFetchingNextPage, isError, refetch } = query;
  const { hasNextPage, isFetchNextPageError, fetchNextPage } = query;
  const rows = useMemo(() => {
    const all = rowsOf(data?.pages ?? [], keyOf);
    return isShown ? all.filter(isShown) : all;
  }, [data, isShown, keyOf]);
  const pull = usePull(onPull ?? refetch);

  const isBarren = data !== undefined && rows.length === 0 && hasNextPage;
  useEffect(() => {
    if (isBarren && !isFetching && !isError) fetchNextPage();
  }, [isBarren, isFetching, isError, fetchNextPage]);

  useRedrawOnReturn();
  const minute = Math.floor(Date.now() / 60_000);
  const isFirst = data === undefined || isBarren;
  if (isError && isFirst) {
    return (
      // A list may be lower than what stands in for it.
      <ScrollView contentContainerClassName="grow">
        <LoadFailure className="bg-transparent" reason={failure} isLoading={isFetching} onReload={refetch} />
      </ScrollView>
    );
  }
  if (isFirst) {
    return <Loading className="flex-1 justify-center" />;
  }
  const isHidden = hidesWhileLoading && isFetching && !isFetchingNextPage;

  const footer = () => {
    if (!rows.length) return null;
    if (isFetchNextPageError && !isFetching) {
      return (
        <Pressable role="button" className="active:opacity-60" onPress={() => fetchNextPage()}>
          <Footer>加载更多失败，点此重试</Footer>
        </Pressable>
      );
    }
    if (hasNextPage) return isFetching ? <Footer>{loadingText}</Footer> : null;
    return <Footer>{endText}</Footer>;
  };
  return (
    <View className="flex-1">
      {/* The rows stay as the user has left them: how far they were scrolled, what was opened in them. */}
      <View
        className={cn('flex-1', isHidden && 'opacity-0')}
        aria-hidden={isHidden}
        pointerEvents={isHidden ? 'none' : 'auto'}
      >
        <FlatList
          data={rows}
          keyExtractor={(row, index) => String(keyOf(row, index))}
          renderItem={({ item }) => <RowView row={item} draw={renderRow} minute={minute} />}
          // A content that fills the view whatever it holds never tells that its end is in sight.
          contentContainerClassName={rows.length ? 'pt-3' : 'grow pt-3'}
          initialNumToRender={6}
          // Cards take long to draw: in larger steps a list would stop under the finger.
          maxToRenderPerBatch={4}
          onEndReachedThreshold={0.5}
          onEndReached={() => {
            if (hasNextPage && !isFetching && !isFetchNextPageError) fetchNextPage();
          }}
          refreshControl={<RefreshControl {...pull} />}
          ListHeaderComponent={header}
          ListEmptyComponent={<View className="flex-1 justify-center">{empty}</View>}
          ListFooterComponent={footer()}
        />
      </View>
      {isHidden && <Loading className="absolute inset-0 justify-center" />}
    </View>
  );
}
