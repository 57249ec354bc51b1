/*
 * Draws one radio row of a choice. It keeps no state, so the parent has to see to it that one row
 * at a time is chosen.
 */
import { Pressable } from 'react-native';
import { TickBox } from '@/ui/components/checkbox/TickBox';
import { Text } from '@/ui/components/text/Text';

interface AnswerRowProps {
  text: string;
  isChosen: boolean;
  onPress: () => void;
}

/** One of two answers, with a round mark. */
export const AnswerRow = ({ text, isChosen, onPress }: AnswerRowProps) => (
  <Pressable
    role="radio"
    aria-checked={isChosen}
    className="min-h-12 flex-row items-center gap-3 py-2 active:opacity-60"
    onPress={onPress}
  >
    <TickBox checked={isChosen} className="border-faint" />
    <Text className="flex-1 text-sm">{text}</Text>
  </Pressable>
);
