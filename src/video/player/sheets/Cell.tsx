/*
 * Draws one pressable row of a choice, and the tick that marks the chosen one; the row keeps no
 * state, so its parent decides through `isActive` what is marked and through `onPress` what a
 * press does.
 */
import { Pressable } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';

/** Marks the row that is chosen. */
export const ActiveMark = () => (
  <Svg width={16} height={16} viewBox="0 0 16 16">
    <Path d="M6.4 12.6L1.9 8.1l1.3-1.3 3.2 3.2 6.4-6.5 1.3 1.3z" fill="#5389FE" />
  </Svg>
);

interface CellProps {
  isActive: boolean;
  title: string;
  onPress: () => void;
  /**
   * Handed to `cn` after the row's own classes.
   */
  className?: string;
}

/** One row of a choice. */
export const Cell = ({ isActive, title, onPress, className }: CellProps) => (
  <Pressable
    role="button"
    className={cn('h-14 flex-row items-center justify-between px-6', isActive && 'bg-primary/10', className)}
    onPress={onPress}
  >
    <Text className={cn('font-medium', isActive ? 'text-primary' : 'text-black')}>{title}</Text>
    {isActive && <ActiveMark />}
  </Pressable>
);
