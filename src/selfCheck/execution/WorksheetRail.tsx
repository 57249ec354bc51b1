/*
 * Lists the worksheets as rows that each read their own entry and selection state from the stores
 * by position. Pressing a row writes the shared index; the newly selected row then reports its
 * measured top through onSelect, and the rail scrolls to it. A change of index made elsewhere
 * takes the same path.
 */
import { memo, useCallback, useEffect, useRef } from 'react';
import { Animated, Pressable, ScrollView, View } from 'react-native';
import { useShallow } from 'zustand/react/shallow';
import { DataStatus } from '@/task/vocabulary/taskConfigEnums';
import type { FoldingTop } from '@/task/worksheet/useFoldingTop';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { useSelfStore } from '../useSelfStore';

/**
 * Serves as the least height of a named row, the height of a blank one and the scroll margin above
 * the selected row.
 */
const rowHeight = 56;

interface RailRowProps {
  index: number;
  /** Only the selected worksheet is named. */
  isSingle: boolean;
  /** Told its place in the rail when it is selected. */
  onSelect: (top: number) => void;
}

const RailRow = memo(function RailRow({ index, isSingle, onSelect }: RailRowProps) {
  // Selecting a boolean rather than the index means a change of selection redraws only the row
  // losing it and the row gaining it.
  const isSelected = useRecognizeResult(({ worksheetIndex }) => worksheetIndex === index);
  const { name, status, submitted, supportOverdue } = useSelfStore(
    useShallow(({ selfTaskDetail }) => {
      const worksheet = selfTaskDetail.worksheets?.[index];
      return {
        name: worksheet?.name,
        status: worksheet?.status,
        submitted: worksheet?.submitted,
        supportOverdue: worksheet?.supportOverdue,
      };
    }),
  );
  // A ref, so recording the layout causes no render. It stays 0 until the first layout, and a
  // selection reported before then scrolls to the start.
  const top = useRef(0);
  useEffect(() => {
    if (isSelected) onSelect(top.current);
  }, [isSelected, onSelect]);

  // The blank keeps its place, so the selected row does not jump to the top of the rail.
  if (isSingle && !isSelected) return <View style={{ height: rowHeight }} />;
  // Reviewed is tested first and so overrides submitted; a missing submitted value counts as
  // pending.
  const dot = status === DataStatus.Reviewed ? 'bg-required' : submitted ? 'bg-success' : 'bg-pending';
  return (
    <Pressable
      role="tab"
      aria-selected={isSelected}
      disabled={isSelected}
      className={cn('flex-row items-center gap-1.5 px-2 py-2', isSelected ? 'bg-white' : 'active:bg-line')}
      style={{ minHeight: rowHeight }}
      onLayout={({ nativeEvent }) => {
        top.current = nativeEvent.layout.y;
      }}
      onPress={() => useRecognizeResult.getState().setWorksheetIndex(index)}
    >
      <View className={cn('size-2 rounded-full', dot)} />
      <View className="shrink items-start gap-1">
        {supportOverdue && (
          <View className="rounded-sm bg-orange-pale px-1">
            <Text className="text-[10px] leading-[14px] text-orange">可逾期</Text>
          </View>
        )}
        <Text className={cn('text-sm', isSelected ? 'font-medium text-heading' : 'text-body')}>{name}</Text>
      </View>
    </Pressable>
  );
});

interface WorksheetRailProps {
  isSingle: boolean;
  /** What folds away above it. */
  top: FoldingTop;
}

/** The task's worksheets, to choose from. */
export const WorksheetRail = memo(function WorksheetRail({ isSingle, top }: WorksheetRailProps) {
  const count = useSelfStore(({ selfTaskDetail }) => selfTaskDetail.worksheets?.length ?? 0);
  // The callback below reads this ref when called and has no dependencies, so it keeps its
  // identity. A new one on each render would rerun the selected row's effect and pull the list
  // back while the user scrolls.
  const scroll = useRef<ScrollView>(null);
  // The next worksheet may lie out of sight; the one before it stays in view.
  const bringIntoView = useCallback((top: number) => {
    // A row at 168 scrolls to 112, leaving one row height above it; a row at 0 would give -56 and
    // is held at 0.
    scroll.current?.scrollTo({ y: Math.max(top - rowHeight, 0) });
  }, []);
  // Equal and opposite offsets keep the moving box as tall as its parent: in a parent of 600 with
  // a top of 120, it runs from 120 to 720. The matching bottom padding lets the last row scroll
  // clear of the 120 below the edge.
  return (
    <View className="w-1/3 bg-accent">
      <Animated.View
        className="absolute inset-x-0"
        style={[{ top: top.height, bottom: -top.height }, top.moving]}
      >
        <ScrollView
          ref={scroll}
          showsVerticalScrollIndicator={false}
          // As far below the screen as the top pushes it down.
          contentContainerStyle={{ paddingBottom: top.height }}
        >
          {Array.from({ length: count }, (_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: worksheets are known by their position.
            <RailRow key={index} index={index} isSingle={isSingle} onSelect={bringIntoView} />
          ))}
        </ScrollView>
      </Animated.View>
    </View>
  );
});
