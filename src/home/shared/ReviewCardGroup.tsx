/*
 * Shows the review cards of one kind in a foldable block and handles the press on a card. The
 * press is first checked against the focus of the screen, then the card is noted as read through a
 * mutation made for the user's role category, and the caller's `onPress` opens the report. The
 * group knows nothing of where a report lives, so the same block serves different homes.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { Collapse } from '@/ui/components/collapse/Collapse';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { type ReviewMessageCard, useQueryUnqualifiedReadList } from '../api/reviewCards';

interface ReviewCardGroupProps {
  title: string;
  /** Stands beside the title. */
  note?: ReactNode;
  data?: ReviewMessageCard[];
  /** Opens the report of a card. */
  onPress: (card: ReviewMessageCard) => void;
}

/** Cards of one kind, under a header that folds them away; nothing when there are none. */
export function ReviewCardGroup({ title, note, data = [], onPress }: ReviewCardGroupProps) {
  const navigation = useNavigation();
  const roleCategory = useAuth(({ currentRole }) => currentRole?.roleCategory);
  const { mutate: markRead } = useQueryUnqualifiedReadList(roleCategory);
  // This return must stay below the hooks, which have to run in the same order at every render,
  // with cards or without.
  if (!data.length) return null;

  const open = (card: ReviewMessageCard) => {
    // A second tap in the same moment finds the screen out of focus once the first has opened the
    // report, so the card is neither noted nor opened twice.
    if (!navigation.isFocused()) return;
    // The reply is not awaited: the report opens even if noting the card fails.
    markRead({ messageCardId: card.id });
    onPress(card);
  };
  return (
    <Collapse
      defaultCollapse
      bodyDivider={false}
      title={
        <View className="shrink flex-row flex-wrap items-center gap-x-1.5">
          <Text className="font-semibold">{title}</Text>
          {note}
        </View>
      }
      renderTitleExtra={(isOpen) => (
        <Icon name={isOpen ? 'arrowUp' : 'arrowDown'} className="size-3.5 fill-note stroke-note" />
      )}
    >
      <View className="gap-2">
        {data.map((card) => (
          <Pressable
            key={card.id}
            role="button"
            className="min-h-10 flex-row items-center gap-2 rounded-lg bg-panel px-3 active:opacity-60"
            onPress={() => open(card)}
          >
            <Text numberOfLines={1} className="flex-1 text-sm text-body">
              {card.content}
            </Text>
            <Icon name="arrowRight" className="size-3 fill-note" />
          </Pressable>
        ))}
      </View>
    </Collapse>
  );
}

/** Says how far back the cards go. */
export const SevenDaysNote = () => (
  <Text className="shrink text-xs font-normal text-hint">(仅展示7天内未读消息)</Text>
);
