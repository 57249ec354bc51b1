import { type ReactElement, type ReactNode, useCallback, useMemo } from 'react';
import { Animated, type ListRenderItem, type RefreshControlProps, View } from 'react-native';
import { hasAnimationDriver } from '@/platform/animation';
import { useFoldingTop } from '@/task/worksheet/useFoldingTop';

interface KeyedRow {
  key: string;
}

interface RailedListProps<Row extends KeyedRow> {
  rows: Row[];
  /** Keep the same function: another one draws every row anew. */
  renderRow: (row: Row) => ReactElement;
  /** Stand above the rows and below them, and scroll with them. */
  head: ReactNode;
  foot?: ReactNode;
  /** Stands between the head and the first row, beside the rail. */
  tools?: ReactNode;
  empty?: ReactElement | null;
  /** Stands left of the rows once the head is out of sight; given how much of it may lie below the screen. */
  rail?: (hidden: number) => ReactNode;
  onScrolled?: () => void;
  refreshControl?: ReactElement<RefreshControlProps>;
}

const keyOf = ({ key }: KeyedRow) => key;

/** A long list beneath a head of any height, with a rail at its left. Only rows near the screen are drawn. */
export function RailedList<Row extends KeyedRow>({
  rows,
  renderRow,
  head,
  foot,
  tools,
  empty,
  rail,
  onScrolled,
  refreshControl,
}: RailedListProps<Row>) {
  const top = useFoldingTop();
  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: top.offset } } }], {
        useNativeDriver: hasAnimationDriver,
        listener: onScrolled,
      }),
    [top.offset, onScrolled],
  );
  const beside = rail ? 'ml-[33.333%]' : undefined;
  const data: KeyedRow[] = rows;
  const renderItem: ListRenderItem<KeyedRow> = useCallback(
    ({ item }) => <View className={beside}>{renderRow(item as Row)}</View>,
    [beside, renderRow],
  );
  return (
    <>
      <Animated.FlatList
        style={{ flex: 1 }}
        contentContainerStyle={{ paddingBottom: 88 }}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        onScroll={onScroll}
        scrollEventThrottle={16}
        refreshControl={refreshControl}
        data={data}
        keyExtractor={keyOf}
        renderItem={renderItem}
        initialNumToRender={6}
        maxToRenderPerBatch={4}
        windowSize={5}
        ListHeaderComponent={
          <>
            <View onLayout={top.measure}>{head}</View>
            <View className={beside}>{tools}</View>
          </>
        }
        ListEmptyComponent={empty}
        ListFooterComponent={<View className={beside}>{foot}</View>}
      />
      {rail && (
        <Animated.View
          className="absolute left-0 w-1/3"
          style={[{ top: top.height, bottom: -top.height }, top.moving]}
        >
          {rail(top.height)}
        </Animated.View>
      )}
    </>
  );
}
