import type { ReactElement } from 'react';
import { FlatList, Pressable, RefreshControl } from 'react-native';
import { rowsOf } from '@/components/rowsOf';
import { VortaEmpty } from '@/ui/components/empty/VortaEmpty';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';

interface Row {
  id: string | number;
}

/** An infinite query of the repair service. */
interface Pages<Record> {
  data?: { pages: readonly ({ records?: Record[] } | null)[] };
  isFetching: boolean;
  isFetchingNextPage: boolean;
  hasNextPage: boolean;
  isFetchNextPageError: boolean;
  fetchNextPage: () => Promise<unknown>;
  refetch: () => Promise<unknown>;
}

interface RecordListProps<Record extends Row> {
  query: Pages<Record>;
  renderRecord: (record: Record) => ReactElement;
  /** Of the rows together. */
  className: string;
  emptyTitle: string;
  /** Stands under the last row. */
  footer: ReactElement | null;
  /** How near its end the list asks for the next page, in lengths of the screen. */
  threshold: number;
  /** Turns the list's own indicator. */
  isRefreshing?: boolean;
}

const keyOf = ({ id }: Row) => String(id);

/** The records of the repair service, page by page. */
export function RecordList<Record extends Row>({
  query,
  renderRecord,
  className,
  emptyTitle,
  footer,
  threshold,
  isRefreshing = false,
}: RecordListProps<Record>) {
  const { data, isFetching, isFetchingNextPage, hasNextPage, isFetchNextPageError } = query;
  if (isFetching && !isFetchingNextPage) return <Loading className="flex-1 justify-center" />;
  const rows = rowsOf(data?.pages.map((page) => page?.records ?? []) ?? [], keyOf);
  const retry = (
    <Pressable role="button" className="active:opacity-80" onPress={() => query.fetchNextPage()}>
      <Text className="py-4 text-center text-xs text-muted-foreground">加载更多失败，点此重试</Text>
    </Pressable>
  );
  return (
    <FlatList
      className="flex-1"
      contentContainerClassName={className}
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item }) => renderRecord(item)}
      keyboardShouldPersistTaps="handled"
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={query.refetch} />}
      onEndReachedThreshold={threshold}
      onEndReached={() => {
        // A failure moves the end, which is then reached again.
        if (hasNextPage && !isFetching && !isFetchNextPageError) query.fetchNextPage();
      }}
      ListEmptyComponent={<VortaEmpty emptyTitle={emptyTitle} />}
      ListFooterComponent={rows.length ? (isFetchNextPageError && !isFetching ? retry : footer) : null}
    />
  );
}
