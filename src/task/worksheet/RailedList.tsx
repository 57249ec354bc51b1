import { type ReactElement, type ReactNode, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import {
  Animated,
  type FlatList,
  type ListRenderItem,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type RefreshControlProps,
  View,
} from 'react-native';
import { hasAnimationDriver } from '@/platform/animation';
import { cn } from '@/ui/cn';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useFoldingTop } from './useFoldingTop';

interface KeyedRow {
  key: string;
}

interface RailedListProps<Row extends KeyedRow> {
  /** What the rows belong to: another one begins with its first row. */
  list?: string | number;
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
  isRailFolded?: boolean;
  /** A button that stays in the lower left corner, with the rail and without it. */
  railButton?: ReactNode;
  onScrolled?: () => void;
  refreshControl?: ReactElement<RefreshControlProps>;
}

/** As high and wide as a thumb needs it. */
const buttonSize = 44;

const keyOf = ({ key }: KeyedRow) => key;

/** A long list beneath a head of any height, with a rail at its left. Only rows near the screen are drawn. */
export function RailedList<Row extends KeyedRow>({
  list,
  rows,
  renderRow,
  head,
  foot,
  tools,
  empty,
  rail,
  isRailFolded = false,
  railButton,
  onScrolled,
  refreshControl,
}: RailedListProps<Row>) {
  const top = useFoldingTop();
  const rowList = useRef<FlatList>(null);
  const offset = useRef(0);
  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: top.offset } } }], {
        useNativeDriver: hasAnimationDriver,
        listener: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
          offset.current = nativeEvent.contentOffset.y;
          onScrolled?.();
        },
      }),
    [top.offset, onScrolled],
  );
  const begin = usePersistFn(() => {
    if (offset.current > top.height) rowList.current?.scrollToOffset({ offset: top.height, animated: false });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another list begins with its first row.
  useLayoutEffect(begin, [begin, list]);

  // Folded, the rail leaves as much as its button needs besides the space that rows keep at their sides.
  const beside = rail && (isRailFolded ? 'ml-8' : 'ml-[33.333%]');
  const data: KeyedRow[] = rows;
  const renderItem: ListRenderItem<KeyedRow> = useCallback(
    ({ item }) => <View className={beside}>{renderRow(item as Row)}</View>,
    [beside, renderRow],
  );
  return (
    <>
      <Animated.FlatList
        ref={rowList}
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
          className={cn('absolute left-0 overflow-hidden', isRailFolded ? 'w-11' : 'w-1/3')}
          style={[{ top: top.height, bottom: -top.height }, top.moving]}
          pointerEvents="box-none"
        >
          {!isRailFolded && rail(railButton ? top.height + buttonSize : top.height)}
          {railButton && (
            <Animated.View
              className={cn('absolute inset-x-0 bottom-0', !isRailFolded && 'bg-muted')}
              style={[{ height: buttonSize }, top.staying]}
            >
              {railButton}
            </Animated.View>
          )}
        </Animated.View>
      )}
    </>
  );
}
