import {
  type ReactElement,
  type ReactNode,
  type Ref,
  useCallback,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  type FlatList,
  type ListRenderItem,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Pressable,
  type RefreshControlProps,
  View,
} from 'react-native';
import { hasAnimationDriver } from '@/platform/animation';
import { cn } from '@/ui/cn';
import { LinearGradient } from '@/ui/components/linearGradient/LinearGradient';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { List } from '@/ui/icons/signs';
import { useFoldingTop } from './useFoldingTop';

interface KeyedRow {
  key: string;
}

export interface RailedListHandle {
  /** Scrolls back to the end of the head. */
  showHead: () => void;
}

export interface RailedListProps<Row extends KeyedRow> {
  ref?: Ref<RailedListHandle>;
  /** What the rows belong to: another one begins with its first row. */
  list?: string | number;
  rows: Row[];
  /** Keep the same function: another one draws every row anew. */
  renderRow: (row: Row) => ReactElement;
  /** Stand above the rows and below them, and scroll with them. */
  head?: ReactNode;
  /** Out of the way, as while the rows are searched; the list is where it was when the head comes back. */
  isHeadHidden?: boolean;
  foot?: ReactNode;
  /** Stands between the head and the first row, beside the rail. */
  tools?: ReactNode;
  /** Stands above the tools, and stays in sight when they are scrolled away. */
  bar?: ReactNode;
  empty?: ReactElement | null;
  /** Stands left of the rows once the head is out of sight; given how much of it may lie below the screen. */
  rail?: (hidden: number) => ReactNode;
  isRailFolded?: boolean;
  /** Given, a button in the lower left corner folds the rail and brings it back. */
  toggleRail?: () => void;
  onScrolled?: () => void;
  refreshControl?: ReactElement<RefreshControlProps>;
}

/** As high and wide as a thumb needs it. */
const buttonSize = 44;

const keyOf = ({ key }: KeyedRow) => key;

/** A long list beneath a head of any height, with a rail at its left. Only rows near the screen are drawn. */
export function RailedList<Row extends KeyedRow>({
  ref,
  list,
  rows,
  renderRow,
  head,
  isHeadHidden = false,
  foot,
  tools,
  bar,
  empty,
  rail,
  isRailFolded = false,
  toggleRail,
  onScrolled,
  refreshControl,
}: RailedListProps<Row>) {
  const top = useFoldingTop();
  const [barHeight, setBarHeight] = useState(0);
  const rowList = useRef<FlatList>(null);
  const offset = useRef(0);
  const height = useRef(0);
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
  const offsetWithHead = useRef(0);
  useLayoutEffect(() => {
    if (isHeadHidden) offsetWithHead.current = offset.current;
    const next = isHeadHidden ? 0 : offsetWithHead.current;
    rowList.current?.scrollToOffset({ offset: next, animated: false });
  }, [isHeadHidden]);

  useImperativeHandle(
    ref,
    () => ({
      showHead: () =>
        rowList.current?.scrollToOffset({ offset: Math.max(top.height - height.current, 0), animated: true }),
    }),
    [top.height],
  );

  // Folded, the rail leaves as much as its button needs besides the space that rows keep at their sides.
  const beside = rail && (isRailFolded ? 'ml-8' : 'ml-[33.333%]');
  const data: KeyedRow[] = rows;
  const renderItem: ListRenderItem<KeyedRow> = useCallback(
    ({ item }) => <View className={beside}>{renderRow(item as Row)}</View>,
    [beside, renderRow],
  );
  return (
    <View className="flex-1 overflow-hidden">
      <Animated.FlatList
        ref={rowList}
        style={{ flex: 1 }}
        contentContainerStyle={{ paddingBottom: 88 }}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        onLayout={({ nativeEvent }) => {
          height.current = nativeEvent.layout.height;
        }}
        onScroll={onScroll}
        scrollEventThrottle={16}
        refreshControl={refreshControl}
        data={data}
        keyExtractor={keyOf}
        renderItem={renderItem}
        // Under a high head, rows that are not drawn yet leave a gap as high as that head at the end of the list.
        initialNumToRender={12}
        maxToRenderPerBatch={4}
        windowSize={5}
        ListHeaderComponent={
          <>
            <View onLayout={top.measure}>
              <View className={isHeadHidden ? 'hidden' : undefined}>{head}</View>
            </View>
            <View style={{ height: bar ? barHeight : 0 }} />
            <View className={beside}>{tools}</View>
          </>
        }
        ListEmptyComponent={empty}
        ListFooterComponent={<View className={beside}>{foot}</View>}
      />
      {bar && (
        <Animated.View
          className={cn('absolute inset-x-0', beside)}
          style={[{ top: top.height }, top.moving]}
          onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}
        >
          {bar}
        </Animated.View>
      )}
      {rail && (
        <Animated.View
          className={cn('absolute left-0 overflow-hidden', isRailFolded ? 'w-11' : 'w-1/3')}
          style={[{ top: top.height, bottom: -top.height }, top.moving]}
          pointerEvents="box-none"
        >
          {!isRailFolded && rail(toggleRail ? top.height + buttonSize : top.height)}
          {toggleRail && (
            <Animated.View
              className={cn('absolute inset-x-0 bottom-0', !isRailFolded && 'bg-muted')}
              style={[{ height: buttonSize }, top.staying]}
            >
              {!isRailFolded && (
                <LinearGradient
                  colors={['#f5f5f500', '#f5f5f5']}
                  className="absolute inset-x-0 bottom-full h-4"
                  pointerEvents="none"
                />
              )}
              <Pressable
                role="button"
                aria-label={isRailFolded ? '展开检查表' : '收起检查表'}
                className="size-11 items-center justify-center active:opacity-60"
                onPress={toggleRail}
              >
                <List width={16} height={16} />
              </Pressable>
            </Animated.View>
          )}
        </Animated.View>
      )}
    </View>
  );
}
