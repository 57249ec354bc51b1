import type { ReactNode } from 'react';
import { View } from 'react-native';
import { UnsavedMark } from '@/task/answering/UnsavedMark';
import type { SelfCheckItem } from '@/task/types';
import { StandardLinks } from '@/task/worksheet/StandardLinks';
import { TagChips } from '@/task/worksheet/TagChips';
import { Text } from '@/ui/components/text/Text';
import { selfAnswers } from '../selfAnswers';
import { ItemAnswer } from './ItemAnswer';

/** What kind of item it is, and what it is measured by. */
const Heading = ({ item, hasCancel }: Pick<CheckItemProps, 'item' | 'hasCancel'>) => {
  const { accentedTermTags, sopId, reportReviewStandard: scoring } = item;
  if (!accentedTermTags?.length && !sopId && !scoring) return null;
  return (
    <View className="flex-row flex-wrap items-center gap-1.5">
      <TagChips codes={accentedTermTags} />
      <StandardLinks sopId={sopId} scoring={scoring} hasCancel={hasCancel} className="ml-auto" />
    </View>
  );
};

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
    <Heading item={item} hasCancel={hasCancel} />
    {item.content ? <Text className="text-[15px] leading-[22px] text-foreground">{item.content}</Text> : null}
    {children}
    <ItemAnswer item={item} enable={enable} />
    <UnsavedMark answers={selfAnswers} id={item.taskWorksheetItemId} />
  </View>
);
