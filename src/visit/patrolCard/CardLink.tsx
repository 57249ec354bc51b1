/*
 * Draws a small text link whose touch area reaches 12 beyond it above and below but only 4 at the
 * sides, where a neighbouring link may stand.
 */
import { Pressable } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';

interface CardLinkProps {
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

/** What can be done with one of a card's tasks. */
export const CardLink = ({ label, disabled, onPress }: CardLinkProps) => (
  <Pressable
    role="button"
    disabled={disabled}
    hitSlop={{ top: 12, bottom: 12, left: 4, right: 4 }}
    className="px-1 active:opacity-60"
    onPress={onPress}
  >
    <Text className={cn('text-sm text-primary', disabled && 'text-disabled')}>{label}</Text>
  </Pressable>
);
