/*
 * Draws a checkbox over a picture, with padding that widens the pressable area to the left and
 * below. The parent holds the state: a press only calls onPress.
 */
import { Pressable } from 'react-native';
import { TickBox } from '@/ui/components/checkbox/TickBox';

interface TickCircleProps {
  checked: boolean;
  onPress: () => void;
}

/** Ticks the picture whose top right corner it lies in. */
export const TickCircle = ({ checked, onPress }: TickCircleProps) => (
  <Pressable
    role="checkbox"
    aria-checked={checked}
    aria-label="选择"
    className="absolute top-0 right-0 pt-1.5 pr-1.5 pb-4 pl-4 active:opacity-60"
    onPress={onPress}
  >
    <TickBox checked={checked} className="border-2 border-line bg-black/35" />
  </Pressable>
);
