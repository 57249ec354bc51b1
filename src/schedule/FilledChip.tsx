import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';

interface FilledChipProps {
  text: string;
  /** Not every kind and state has a colour of its own. */
  fill?: string;
  className?: string;
}

/** The kind or the state of something on a card. */
export const FilledChip = ({ text, fill, className }: FilledChipProps) => (
  <View
    className={cn('rounded bg-accent px-1.5', className)}
    style={fill ? { backgroundColor: fill } : undefined}
  >
    <Text className={cn('text-xs leading-5', fill ? 'text-white' : 'text-caption')}>{text}</Text>
  </View>
);
