/*
 * Shows one of three things for a query: a spinner during the first load, a failure with a way to
 * try again, or a scroll view with the records or a note that there are none. The caller judges
 * emptiness, so lists of any shape fit.
 */
import type { ReactNode } from 'react';
import { Animated, RefreshControl, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { hasAnimationDriver } from '@/platform/animation';
import { Empty } from '@/ui/components/empty/Empty';
import { Loading } from '@/ui/components/loading/Loading';
import { usePull } from '@/ui/hooks/usePull';

interface LoadedRecordsProps {
  query: {
    isLoading: boolean;
    isLoadingError: boolean;
    isFetching: boolean;
    isEnabled: boolean;
    refetch: () => Promise<unknown>;
  };
  isEmpty: boolean;
  /** Follows how far the records are scrolled. */
  offset?: Animated.Value;
  children: ReactNode;
}

/** Shows oil records once they are there, to be loaded again by a pull. */
export function LoadedRecords({ query, isEmpty, offset, children }: LoadedRecordsProps) {
  const { isLoading, isLoadingError, isFetching, isEnabled, refetch } = query;
  // `refetch` pays no heed to whether a query is enabled, so without this check a pull would send
  // a request that lacks its shop or month.
  const pull = usePull(async () => isEnabled && refetch());
  if (isLoading) return <Loading className="flex-1 justify-center" />;
  // Concerns the first load only: when a later one fails, the records already there stay in sight.
  if (isLoadingError) {
    return <LoadFailure reason="记录加载失败" isLoading={isFetching} onReload={refetch} />;
  }
  return (
    <Animated.ScrollView
      className="flex-1"
      contentContainerClassName="grow"
      refreshControl={<RefreshControl {...pull} />}
      scrollEventThrottle={16}
      onScroll={
        offset &&
        Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
          useNativeDriver: hasAnimationDriver,
        })
      }
    >
      {isEmpty ? (
        <View className="flex-1 justify-center">
          <Empty text="暂无数据" />
        </View>
      ) : (
        children
      )}
    </Animated.ScrollView>
  );
}
