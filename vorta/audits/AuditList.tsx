import { FlatList, Pressable, RefreshControl } from 'react-native';
import { VortaEmpty } from '@/ui/components/empty/VortaEmpty';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { keyOf, readPages } from '../components/pages';
import { AuditCard } from './AuditCard';
import type { useAuditOrderList } from './auditApi';
import type { AuditRecord } from './types';

interface AuditListProps {
  query: ReturnType<typeof useAuditOrderList>;
  tabName: string;
  showStore?: boolean;
  /** Turns the list's own indicator. */
  isRefreshing?: boolean;
  emptyTitle: string;
  endText: string;
  onPress: (record: AuditRecord) => void;
}

/** Bills, page by page. */
export function AuditList({
  query,
  tabName,
  showStore,
  isRefreshing = false,
  emptyTitle,
  endText,
  onPress,
}: AuditListProps) {
  const { isFetching, isFetchingNextPage, hasNextPage, refetch } = query;
  if (isFetching && !isFetchingNextPage) return <Loading className="flex-1 justify-center" />;
  const { rows, onEndReached, retry } = readPages(query);
  const footer = () => {
    if (!rows.length) return null;
    if (retry) return retry;
    if (isFetching) return <Loading size={16} className="justify-center py-3" />;
    return hasNextPage ? null : (
      <Text className="py-3 text-center text-xs text-muted-foreground">{endText}</Text>
    );
  };
  return (
    <FlatList
      className="flex-1"
      contentContainerClassName="gap-3 p-4"
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item }) => (
        <Pressable accessibilityRole="button" className="active:opacity-80" onPress={() => onPress(item)}>
          <AuditCard data={item} tabName={tabName} showStore={showStore} />
        </Pressable>
      )}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refetch} />}
      onEndReachedThreshold={0.5}
      onEndReached={onEndReached}
      ListEmptyComponent={<VortaEmpty emptyTitle={emptyTitle} />}
      ListFooterComponent={footer()}
    />
  );
}
