import { Pressable } from 'react-native';
import { cn } from '@/ui/cn';
import { RadioGroupItem } from '@/ui/components/radioGroup/RadioGroupItem';
import { Text } from '@/ui/components/text/Text';
import { Check } from '@/ui/icons/signs';

interface TickItemProps {
  value: string;
  label: string;
  isChosen: boolean;
}

/** An item of a `RadioGroup` that carries a white tick while it is chosen. */
export const TickItem = ({ value, label, isChosen }: TickItemProps) => (
  <RadioGroupItem
    value={value}
    aria-label={label}
    className={cn(isChosen && 'border-primary bg-primary')}
    icon={<Check width={14} height={14} color="#FFF" />}
  />
);

interface TickRowProps extends TickItemProps {
  /** The same as the group's `onValueChange`. */
  onPress: (value: string) => void;
}

/** Such an item with its text, which can be pressed too. */
export const TickRow = ({ onPress, ...item }: TickRowProps) => (
  <Pressable
    accessible={false}
    className="min-h-9 flex-row items-center gap-2 active:opacity-60"
    onPress={() => onPress(item.value)}
  >
    <TickItem {...item} />
    <Text className="shrink text-sm leading-5 text-ink">{item.label}</Text>
  </Pressable>
);
