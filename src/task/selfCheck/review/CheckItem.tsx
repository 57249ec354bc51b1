import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { taskTagList } from '../../vocabulary/selfCheckTables';
import type { SelfCheckItem } from '../types';
import { ItemAnswer } from './ItemAnswer';
import { StandardLinks } from './StandardLinks';

interface TagsProps {
  codes: SelfCheckItem['accentedTermTags'];
}

const Tags = ({ codes }: TagsProps) =>
  codes?.map((code) => {
    const tag = taskTagList.find(({ value }) => value === code);
    return (
      tag && (
        <View
          key={code}
          className="rounded border px-1.5 py-0.5"
          style={{ backgroundColor: tag.bg, borderColor: tag.border }}
        >
          <Text className="text-xs" style={{ color: tag.color }}>
            {tag.label}
          </Text>
        </View>
      )
    );
  });

export interface CheckItemProps {
  item: SelfCheckItem;
  enable: boolean;
  /** Whether the dialog with the scoring standard has a second button. */
  hasCancel?: boolean;
  /** Stands between the item's text and its answer. */
  children?: ReactNode;
}

/** A check item of a worksheet with the controls that answer it. */
export const CheckItem = ({ item, enable, hasCancel = false, children }: CheckItemProps) => (
  <View className="gap-2 bg-white px-3 py-3">
    <View className="flex-row flex-wrap items-center gap-1.5">
      <Tags codes={item.accentedTermTags} />
      <StandardLinks sopId={item.sopId} scoring={item.reportReviewStandard} hasCancel={hasCancel} />
    </View>
    {item.content ? <Text className="text-[15px] leading-[22px] text-dark">{item.content}</Text> : null}
    {children}
    <ItemAnswer item={item} enable={enable} />
  </View>
);
