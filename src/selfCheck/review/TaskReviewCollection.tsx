import { useCallback, useEffect, useMemo, useState } from 'react';
import { Animated, type ListRenderItem, View } from 'react-native';
import { hasAnimationDriver } from '@/platform/animation';
import { useUnsavedIds } from '@/task/answering/hooks';
import type { SelfWorksheet } from '@/task/types';
import { useFolded } from '@/task/useFolded';
import { useStayingRows } from '@/task/useStayingRows';
import { WorksheetType } from '@/task/vocabulary/taskConfigEnums';
import { SectionHeader } from '@/task/worksheet/SectionHeader';
import { IdentifyItem } from '../expiry/IdentifyItem';
import { storeReorganize } from '../expiry/recognition';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { selfAnswers } from '../selfAnswers';
import { ReviewItem } from './ReviewItem';
import { buildReviewRows, hasExpiryTimes, type ReviewRow } from './reviewRows';

interface TaskReviewCollectionProps {
  worksheets: SelfWorksheet[];
  worksheetIndex: number;
  worksheetType: WorksheetType;
  /** Whether answers may be changed. */
  enable: boolean;
  /** Lists only what still lacks an answer. */
  unFinishMode: boolean;
  /** Told that a product has an expiry time. */
  setContinueIdentify: (on: boolean) => void;
  /** What is in the list takes no touches; it still scrolls. */
  isLocked?: boolean;
  /** What stands above the list and folds away with it. */
  top?: { height: number; offset: Animated.Value };
}

/** Of the bar between the top and the first row. */
const toolsHeight = 48;

const keyOf = ({ key }: ReviewRow) => key;

/** The content of a worksheet: its check items or products by category. Only rows near the screen are drawn. */
export function TaskReviewCollection({
  worksheets,
  worksheetIndex,
  worksheetType,
  enable,
  unFinishMode,
  setContinueIdentify,
  isLocked = false,
  top,
}: TaskReviewCollectionProps) {
  const { folded: closed, toggle } = useFolded();
  const worksheet = worksheets[worksheetIndex];
  const isValidity = worksheetType === WorksheetType.Validity;

  const unsaved = useUnsavedIds(selfAnswers);

  const shown = useMemo(() => ({ worksheet, unsaved }), [worksheet, unsaved]);
  const unfinished = useCallback(
    (state?: typeof shown) =>
      buildReviewRows(state?.worksheet, {
        worksheetType,
        isUnfinishedOnly: true,
        unsaved: state?.unsaved,
      }),
    [worksheetType],
  );
  const filtered = unFinishMode ? shown : undefined;
  const { staying, letGo } = useStayingRows(filtered, String(unFinishMode), unfinished);
  const [ownOffset] = useState(() => new Animated.Value(0));
  const offset = top?.offset ?? ownOffset;
  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
        useNativeDriver: hasAnimationDriver,
        listener: letGo,
      }),
    [offset, letGo],
  );
  const rows = useMemo(
    () =>
      buildReviewRows(worksheet, { worksheetType, closed, isUnfinishedOnly: unFinishMode, unsaved, staying }),
    [worksheet, worksheetType, closed, unFinishMode, unsaved, staying],
  );

  useEffect(() => {
    if (isValidity) storeReorganize(worksheets, worksheetIndex);
  }, [isValidity, worksheets, worksheetIndex]);

  const isIdentified = useRecognizeResult(
    ({ productMap }) => isValidity && hasExpiryTimes(worksheet, productMap),
  );
  useEffect(() => {
    if (isIdentified) setContinueIdentify(true);
  }, [isIdentified, setContinueIdentify]);

  const renderItem: ListRenderItem<ReviewRow> = useCallback(
    ({ item: row }) => (
      <View pointerEvents={isLocked ? 'none' : 'auto'}>
        {row.kind === 'section' && (
          <SectionHeader
            section={row.key}
            name={row.name}
            count={row.count}
            isOpen={row.isOpen}
            onToggle={toggle}
          />
        )}
        {row.kind === 'item' && <ReviewItem item={row.item} enable={enable} />}
        {row.kind === 'product' && <IdentifyItem schema={row.product} enable={enable} />}
      </View>
    ),
    [enable, isLocked, toggle],
  );

  return (
    <Animated.FlatList
      style={{ flex: 1 }}
      contentContainerStyle={{ paddingTop: top && top.height + toolsHeight, paddingBottom: 16 }}
      scrollIndicatorInsets={{ top: top?.height }}
      onScroll={onScroll}
      scrollEventThrottle={16}
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderItem}
      initialNumToRender={6}
      maxToRenderPerBatch={4}
      windowSize={5}
    />
  );
}
