/*
 * Draws one radio row with a mark built from a plain view and an icon. The row keeps no state, so
 * a press changes nothing until the parent passes a new isChosen.
 */
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';

interface ChoiceRowProps {
  text: string;
  /**
   * Drives the state told to assistive technology, the filled circle and the check inside it
   * together.
   */
  isChosen: boolean;
  onPress: () => void;
}

/** One of two answers, with a round mark. */
export const ChoiceRow = ({ text, isChosen, onPress }: ChoiceRowProps) => (
  <Pressable
    accessibilityRole="radio"
    aria-checked={isChosen}
    className="min-h-12 flex-row items-center gap-3 py-2 active:opacity-60"
    onPress={onPress}
  >
    <View
      className={cn(
        'size-5 items-center justify-center rounded-full border border-faint',
        isChosen && 'border-primary bg-primary',
      )}
    >
      {isChosen && <Icon name="check" className="size-3 stroke-primary-foreground stroke-[3.5]" />}
    </View>
    <Text className="flex-1 text-sm">{text}</Text>
  </Pressable>
);
