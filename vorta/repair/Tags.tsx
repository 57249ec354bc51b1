import { Children, cloneElement, isValidElement, type ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { useChosen } from '../components/useChosen';

interface TagProps {
  label: string;
  value: number;
  isSelected?: boolean;
  onPress?: () => void;
}

export const Tag = ({ label, isSelected = false, onPress }: TagProps) => (
  <Pressable
    role="checkbox"
    aria-checked={isSelected}
    className={cn(
      'min-h-9 justify-center rounded-md border px-3 py-1',
      isSelected ? 'border-primary bg-primary/10' : 'border-muted bg-muted',
    )}
    onPress={onPress}
  >
    <Text className={cn('text-sm', isSelected ? 'text-primary' : 'text-muted-foreground')}>{label}</Text>
  </Pressable>
);

interface TagsProps {
  children?: ReactNode;
  onChange: (values: number[]) => void;
  className?: string;
}

/** Chips of which any number can be chosen; their values are handed on in the order of choosing. */
export function Tags({ children, onChange, className }: TagsProps) {
  const { chosen, toggle } = useChosen(onChange);
  return (
    <View className={cn('flex-row flex-wrap gap-2', className)}>
      {Children.map(children, (child) => {
        if (!isValidElement<TagProps>(child) || child.type !== Tag) return child;
        const { value } = child.props;
        return cloneElement(child, { isSelected: chosen.includes(value), onPress: () => toggle(value) });
      })}
    </View>
  );
}
