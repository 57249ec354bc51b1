import { Pressable } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';

interface ChoiceRowProps {
  label: string;
  /** What is chosen, in words. */
  value?: string;
  /** Lets the user choose. Without it the value stands for good. */
  choose?: () => Promise<unknown>;
  className?: string;
}

/** A row that says what is chosen, and opens the choice. */
export function ChoiceRow({ label, value, choose, className }: ChoiceRowProps) {
  const { run } = useRunOnce();
  return (
    <Pressable
      role={choose ? 'button' : undefined}
      disabled={!choose}
      className={cn('min-h-12 flex-row items-center gap-3 active:opacity-60', className)}
      onPress={() => choose && run(choose)}
    >
      <Text className="text-base text-heading">{label}</Text>
      <Text className={cn('flex-1 text-right text-base text-heading', !value && 'text-placeholder')}>
        {value || '请选择'}
      </Text>
      {choose && <Icon name="chevron-small-right" />}
    </Pressable>
  );
}
