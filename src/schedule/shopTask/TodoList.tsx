import { FlatList, type FlatListProps, RefreshControl, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { useRedrawOnReturn } from '@/shell/hooks/useRedrawOnReturn';
import { Empty } from '@/ui/components/empty/Empty';
import { Loading } from '@/ui/components/loading/Loading';

/** Where a list comes from, and how it is loaded again. */
export interface TodoSource {
  /** For the first time. */
  isLoading: boolean;
  /** It could not be loaded, and nothing from before can be shown. */
  hasFailed: boolean;
  /** Hides the list while it is loaded again. */
  isCovered?: boolean;
  reload: () => Promise<unknown>;
  pull: { refreshing: boolean; onRefresh: () => void };
}

interface TodoListProps<Row> extends Pick<FlatListProps<Row>, 'renderItem' | 'keyExtractor'> {
  rows: Row[];
  source: TodoSource;
}

/** A list of what the shop still has to do, in all its states. */
export function TodoList<Row>({ rows, source, ...list }: TodoListProps<Row>) {
  const { isLoading, hasFailed, isCovered, reload, pull } = source;
  // Rows tell how much time is left.
  useRedrawOnReturn();
  if (isLoading) return <Loading className="flex-1 justify-center" />;
  if (hasFailed) return <LoadFailure reason="任务加载失败" isLoading={isCovered} onReload={reload} />;
  return (
    <View className="flex-1">
      <FlatList
        data={rows}
        contentContainerClassName="grow pt-3"
        refreshControl={<RefreshControl {...pull} />}
        ListEmptyComponent={<Empty text="暂无任务" />}
        {...list}
      />
      {/* Over the list, which stays where it was scrolled to. */}
      {isCovered && <Loading className="absolute inset-0 justify-center bg-page" />}
    </View>
  );
}
