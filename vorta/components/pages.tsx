import { Pressable } from 'react-native';
import { rowsOf } from '@/components/rowsOf';
import { Text } from '@/ui/components/text/Text';

interface Row {
  id: string | number;
}

/** An infinite query of the repair service. */
interface Pages<Record> {
  data?: { pages: readonly ({ records?: Record[] | null } | null)[] };
  isFetching: boolean;
  hasNextPage: boolean;
  isFetchNextPageError: boolean;
  fetchNextPage: () => Promise<unknown>;
}

export const keyOf = ({ id }: Row) => String(id);

/** What a list shows of its pages, and what its end does. */
export const readPages = <Record extends Row>(query: Pages<Record>) => {
  const { data, isFetching, hasNextPage, isFetchNextPageError, fetchNextPage } = query;
  return {
    rows: rowsOf(data?.pages.map((page) => page?.records ?? []) ?? [], keyOf),
    onEndReached: () => {
      // A failure moves the end, which is then reached again.
      if (hasNextPage && !isFetching && !isFetchNextPageError) fetchNextPage();
    },
    /** Stands in the footer's place when the next page could not be loaded. */
    retry: isFetchNextPageError && !isFetching && (
      <Pressable accessibilityRole="button" className="active:opacity-80" onPress={() => fetchNextPage()}>
        <Text className="py-4 text-center text-xs text-muted-foreground">加载更多失败，点此重试</Text>
      </Pressable>
    ),
  };
};
