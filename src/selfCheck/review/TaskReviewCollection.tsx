/*
 * Turns one worksheet of a self-check task into rows and draws them in a railed list. Rows are
 * derived from the worksheet, the closed sections, the unsaved answers and the rows allowed to
 * stay; scrolling lets the staying ones go. For an expiry worksheet it also registers the products
 * for recognition and reports when one has an expiry time. Both work on the worksheet itself, so
 * folding, filtering or drawing fewer rows does not affect them.
 */
import { useCallback, useEffect, useLayoutEffect, useMemo } from 'react';
import { View } from 'react-native';
import { useUnsavedIds } from '@/task/answering/hooks';
import type { SelfWorksheet } from '@/task/types';
import { useFolded } from '@/task/useFolded';
import { useStayingRows } from '@/task/useStayingRows';
import { WorksheetType } from '@/task/vocabulary/taskConfigEnums';
import { RailedList, type RailedListProps } from '@/task/worksheet/RailedList';
import { SectionHeader } from '@/task/worksheet/SectionHeader';
import { IdentifyItem } from '../expiry/IdentifyItem';
import { storeReorganize } from '../expiry/recognition';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { selfAnswers } from '../selfAnswers';
import { ReviewItem } from './ReviewItem';
import { buildReviewRows, hasExpiryTimes, type ReviewRow } from './reviewRows';

interface TaskReviewCollectionProps
  extends Pick<RailedListProps<ReviewRow>, 'head' | 'bar' | 'rail' | 'isRailFolded' | 'toggleRail'> {
  worksheets: SelfWorksheet[];
  worksheetIndex: number;
  /** Without it nothing is listed. */
  worksheetType?: WorksheetType;
  /** Whether answers may be changed. */
  enable: boolean;
  /** Lists only what still lacks an answer. */
  unFinishMode: boolean;
  /** Told that a product has an expiry time. */
  setContinueIdentify: (on: boolean) => void;
  /** What is in the list takes no touches; it still scrolls. */
  isLocked?: boolean;
}

/** The content of a worksheet: its check items or products by category. Only rows near the screen are drawn. */
export function TaskReviewCollection({
  worksheets,
  worksheetIndex,
  worksheetType,
  enable,
  unFinishMode,
  setContinueIdentify,
  isLocked = false,
  ...frame
}: TaskReviewCollectionProps) {
  const { folded: closed, toggle, unfoldAll } = useFolded();
  // Undefined without a type or when the index is out of range; the rows are then empty.
  const worksheet = worksheetType && worksheets[worksheetIndex];
  const worksheetId = worksheet?.worksheetId;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another worksheet begins with all of its categories open.
  useLayoutEffect(unfoldAll, [worksheetId]);
  const isValidity = worksheetType === WorksheetType.Validity;

  const unsaved = useUnsavedIds(selfAnswers);

  // Both decide what is unfinished, so they travel as one value whose identity changes when either
  // does.
  const shown = useMemo(() => ({ worksheet, unsaved }), [worksheet, unsaved]);
  // Passes no closed keys, so rows in folded sections are included too. Without a state it yields
  // no rows.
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
  // The second argument differs for another worksheet or a switch of mode, so rows kept for one
  // are not mistaken for those of the other.
  const { staying, letGo } = useStayingRows(filtered, `${worksheetId} ${unFinishMode}`, unfinished);
  const rows = useMemo(
    () =>
      buildReviewRows(worksheet, { worksheetType, closed, isUnfinishedOnly: unFinishMode, unsaved, staying }),
    [worksheet, worksheetType, closed, unFinishMode, unsaved, staying],
  );

  useEffect(() => {
    // Hands over the worksheets as they are, independent of which rows are listed.
    if (isValidity) storeReorganize(worksheets, worksheetIndex);
  }, [isValidity, worksheets, worksheetIndex]);

  // Selects a boolean, so further scans do not render the list again unless the outcome flips.
  const isIdentified = useRecognizeResult(
    ({ productMap }) => isValidity && hasExpiryTimes(worksheet, productMap),
  );
  useEffect(() => {
    // Reports true alone; losing the last expiry time is not reported from here.
    if (isIdentified) setContinueIdentify(true);
  }, [isIdentified, setContinueIdentify]);

  const renderRow = useCallback(
    (row: ReviewRow) => (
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

  return <RailedList list={worksheetId} rows={rows} renderRow={renderRow} onScrolled={letGo} {...frame} />;
}
