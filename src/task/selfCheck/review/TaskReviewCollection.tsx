import { useCallback, useEffect, useMemo, useState } from 'react';
import { FlatList, type ListRenderItem, View } from 'react-native';
import { IdentifyItem } from '../../expiry/IdentifyItem';
import { storeReorganize } from '../../expiry/recognition';
import { useRecognizeResult } from '../../expiry/useRecognizeResult';
import { WorksheetType } from '../../vocabulary/taskConfigEnums';
import type { SelfWorksheet } from '../types';
import { ReviewItem } from './ReviewItem';
import { buildReviewRows, findListedProducts, type ReviewRow } from './reviewRows';
import { SectionHeader } from './SectionHeader';

interface TaskReviewCollectionProps {
  worksheets: SelfWorksheet[];
  worksheetIndex: number;
  worksheetType: WorksheetType;
  /** Whether answers may be changed. */
  enable: boolean;
  /** Lists only what still lacks an answer. */
  unFinishMode: boolean;
  /** Told that a listed product has an expiry date. */
  setContinueIdentify: (on: boolean) => void;
  /** What is in the list takes no touches; it still scrolls. */
  isLocked?: boolean;
}

const keyOf = ({ key }: ReviewRow) => key;

const none: ReadonlySet<string> = new Set();

/** The content of a worksheet: its check items or products by category. Only rows near the screen are drawn. */
export function TaskReviewCollection({
  worksheets,
  worksheetIndex,
  worksheetType,
  enable,
  unFinishMode,
  setContinueIdentify,
  isLocked = false,
}: TaskReviewCollectionProps) {
  const [closed, setClosed] = useState(none);
  const worksheet = worksheets[worksheetIndex];
  const isValidity = worksheetType === WorksheetType.Validity;

  const rows = useMemo(
    () => buildReviewRows(worksheet, { worksheetType, closed, isUnfinishedOnly: unFinishMode }),
    [worksheet, worksheetType, closed, unFinishMode],
  );

  useEffect(() => {
    if (isValidity) storeReorganize(worksheets, worksheetIndex);
  }, [isValidity, worksheets, worksheetIndex]);

  const products = useMemo(
    () => (isValidity ? findListedProducts(worksheet, unFinishMode) : []),
    [isValidity, worksheet, unFinishMode],
  );
  const isIdentified = useRecognizeResult(({ productMap }) =>
    products.some(({ content, expirationTimes }) => expirationTimes?.length || productMap[content]?.length),
  );
  useEffect(() => {
    if (isIdentified) setContinueIdentify(true);
  }, [isIdentified, setContinueIdentify]);

  const toggle = useCallback(
    (section: string) =>
      setClosed((before) => {
        const after = new Set(before);
        if (!after.delete(section)) after.add(section);
        return after;
      }),
    [],
  );

  const drawRow = useCallback(
    (row: ReviewRow) => {
      switch (row.kind) {
        case 'section': {
          const { kind: _, key, ...section } = row;
          return <SectionHeader section={key} {...section} onToggle={toggle} />;
        }
        case 'item':
          return <ReviewItem item={row.item} enable={enable} />;
        case 'product':
          return (
            <IdentifyItem
              schema={row.product}
              enable={enable}
              worksheetIndex={worksheetIndex}
              categoryIndex={row.categoryIndex}
            />
          );
      }
    },
    [enable, worksheetIndex, toggle],
  );
  const renderItem: ListRenderItem<ReviewRow> = useCallback(
    ({ item: row }) => <View pointerEvents={isLocked ? 'none' : 'auto'}>{drawRow(row)}</View>,
    [drawRow, isLocked],
  );

  return (
    <FlatList
      className="flex-1 bg-[#F2F3F5]"
      contentContainerClassName="pb-16"
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderItem}
      initialNumToRender={6}
      maxToRenderPerBatch={4}
      windowSize={5}
    />
  );
}
