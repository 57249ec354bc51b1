import type { ReactNode } from 'react';
import { View } from 'react-native';
import { UnsavedMark } from '@/task/answering/UnsavedMark';
import type { SelfCheckItem } from '@/task/types';
import { ItemHead } from '@/task/worksheet/ItemHead';
import { selfAnswers } from '../selfAnswers';
import { GivenAnswer } from './GivenAnswer';

interface CheckItemProps {
  item: SelfCheckItem;
  enable: boolean;
  /** Whether the dialog with the scoring standard has a second button. */
  hasCancel?: boolean;
  /** Stands between the item's text and its answer. */
  children?: ReactNode;
}

/** A check item of a worksheet with the controls that answer it. */
export const CheckItem = ({ item, enable, hasCancel, children }: CheckItemProps) => (
  <View className="gap-2 bg-white px-3 py-3">
    <ItemHead
      tags={item.accentedTermTags}
      sopId={item.sopId}
      scoring={item.reportReviewStandard}
      hasCancel={hasCancel}
      text={item.content}
    />
    {children}
    <GivenAnswer item={item} enable={enable} />
    <UnsavedMark answers={selfAnswers} id={item.taskWorksheetItemId} />
  </View>
);
