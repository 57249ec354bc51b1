import type { ComponentType } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { StandardLinks, type StandardLinksProps } from './StandardLinks';
import { TagChips } from './TagChips';

interface ItemHeadProps extends StandardLinksProps {
  tags?: readonly string[];
  text?: string;
  /** Opens the standards in place of the usual links. */
  Links?: ComponentType<StandardLinksProps>;
}

/** What a check item asks for: its tags, the links to what it is measured by, and its text. */
export const ItemHead = ({ tags, text, Links = StandardLinks, ...standards }: ItemHeadProps) => (
  <View className="gap-2">
    {(!!tags?.length || !!standards.sopId || !!standards.scoring) && (
      <View className="flex-row flex-wrap items-center gap-1.5">
        <TagChips codes={tags} />
        <View className="ml-auto flex-row gap-3">
          <Links {...standards} />
        </View>
      </View>
    )}
    {!!text && <Text className="text-sm font-medium leading-[22px] text-foreground">{text}</Text>}
  </View>
);
