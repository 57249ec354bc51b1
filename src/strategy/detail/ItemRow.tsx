/*
 * Puts together one row of the task's list from the question, the recorded results and the editor
 * of the mode. Reviews are saved through saveReview, not through a callback of the parent. The row
 * is memoized on a shallow comparison of its props, so a changed item has to arrive as a new
 * object, and an unchanged one should keep its identity to spare the redraw.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { Stamp } from '@/task/worksheet/Stamp';
import { CheckItemInfo } from '../itemHead/CheckItemInfo';
import { CheckItemResult } from '../results/CheckItemResult';
import { ReviewItem } from '../review/ReviewItem';
import { ReviewItemResult } from '../review/ReviewItemResult';
import { CheckItem } from '../selfItems/CheckItem';
import { CheckItemSampleImage } from '../selfItems/CheckItemSampleImage';
import { saveReview } from '../task/answers';
import type { StrategyCheckItem, StrategyTaskInfo } from '../task/records';
import type { OperateStatus } from './modes';

interface ItemRowProps extends Pick<StrategyTaskInfo, 'taskStatus' | 'taskSubType'> {
  item: StrategyCheckItem;
  mode?: OperateStatus;
  /** Its worksheet takes no more answers. */
  disabled: boolean;
  /** Opened from the shop's task centre, which shows no reviews. */
  isForShop: boolean;
  /**
   * Lifts the idle state of a row in DETAIL mode; in DO it changes nothing.
   */
  isSearched: boolean;
}

/** A check item: its question, and by the mode its editor or what was recorded. */
export const ItemRow = memo(function ItemRow({
  item,
  mode,
  disabled,
  isForShop,
  isSearched,
  taskStatus,
  taskSubType,
}: ItemRowProps) {
  // Counted by the benchmark; phones are built without it.
  if (process.env.EXPO_OS === 'web') performance.mark('check item drawn');
  // Only an explicit false makes a row idle, not a missing isNeedCheck. An idle row ignores
  // touches in its whole content and carries a stamp.
  const isIdle = item.isNeedCheck === false && (mode === 'DO' || (mode === 'DETAIL' && !isSearched));
  // isForShop matters in DETAIL alone: REVIEW and PREVIEW show the recorded reviews whoever opened
  // the task.
  const hasReviews = mode === 'REVIEW' || mode === 'PREVIEW' || (mode === 'DETAIL' && !isForShop);
  return (
    <View className="border-t border-accent bg-white">
      <View className="gap-2 px-3 py-3" pointerEvents={isIdle ? 'none' : undefined}>
        <CheckItemInfo data={item} />
        <CheckItemSampleImage simpleImages={item.simpleImages} />
        {mode === 'DO' && <CheckItem data={item} disabled={disabled} taskSubType={taskSubType} />}
        {mode && mode !== 'DO' && <CheckItemResult data={item} taskSubType={taskSubType} />}
        {hasReviews && <ReviewItemResult data={item} taskStatus={taskStatus} />}
        {mode === 'REVIEW' && <ReviewItem data={item} disabled={disabled} onSave={saveReview} />}
      </View>
      {isIdle && <Stamp text={item.frequencyMark || '无需操作'} />}
    </View>
  );
});
