/*
 * Draws a situation as a labelled tick box, either to be pressed or only to be read. The presence
 * of onPress decides: without it the row is disabled but keeps its checkbox role and state, so a
 * screen reader can still tell what was reported.
 */
import { Pressable } from 'react-native';
import { cn } from '@/ui/cn';
import { TickBox } from '@/ui/components/checkbox/TickBox';
import { Text } from '@/ui/components/text/Text';

interface SituationTickProps {
  situation: string;
  /**
   * The parent owns this; a press reports and does not flip the tick by itself.
   */
  checked: boolean;
  /** Absent where it only tells. */
  onPress?: () => void;
}

/** One of the situations that an emergency request can name. */
export const SituationTick = ({ situation, checked, onPress }: SituationTickProps) => (
  <Pressable
    role="checkbox"
    aria-checked={checked}
    aria-label={situation}
    disabled={!onPress}
    className={cn('flex-row items-center gap-2', onPress && 'min-h-11 active:opacity-60')}
    onPress={onPress}
  >
    <TickBox checked={checked} className="border-border" />
    <Text className={cn('text-sm text-heading', onPress && 'flex-1')}>{situation}</Text>
  </Pressable>
);
