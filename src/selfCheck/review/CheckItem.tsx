import type { ReactNode } from 'react';
import { View } from 'react-native';
import { UnsavedMark } from '@/task/answering/UnsavedMark';
import { taskTagList } from '@/task/vocabulary/selfCheckTables';
import { Text } from '@/ui/components/text/Text';
import { StandardLinks } from '../StandardLinks';
import { selfAnswers } from '../selfAnswers';
import type { SelfCheckItem } from '../types';
import { ItemAnswer } from './ItemAnswer';

type Tag = (typeof taskTagList)[number];

const TagChip = ({ tag: { label, color, bg, border } }: { tag: Tag }) => (
  <View className="rounded border px-1.5 py-0.5" style={{ backgroundColor: bg, borderColor: border }}>
    <Text className="text-xs" style={{ color }}>
      {label}
    </Text>
  </View>
);

/** What kind of item it is, and what it is measured by. */
const Heading = ({ item, hasCancel }: Pick<CheckItemProps, 'item' | 'hasCancel'>) => {
  const { accentedTermTags, sopId, reportReviewStandard: scoring } = item;
  const tags = (accentedTermTags ?? []).flatMap(
    (code) => taskTagList.find(({ value }) => value === code) ?? [],
  );
  if (!tags.length && !sopId && !scoring) return null;
  return (
    <View className="flex-row flex-wrap items-center gap-1.5">
      {tags.map((tag) => (
        <TagChip key={tag.value} tag={tag} />
      ))}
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
