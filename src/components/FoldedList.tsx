import { type ReactElement, useState } from 'react';
import { Pressable } from 'react-native';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';

interface FoldedListProps {
  /** So many show while the list is folded. */
  folded?: number;
  /** Offers the rest. */
  label?: string;
  children: readonly ReactElement[];
}

/** The first entries of a short list, and the others at a press. */
export function FoldedList({ folded = 2, label = '展开', children }: FoldedListProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      {children.slice(0, isOpen ? undefined : folded)}
      {children.length > folded && (
        <Pressable
          role="button"
          className="min-h-11 flex-row items-center justify-center gap-1 active:opacity-60"
          onPress={() => setOpen(!isOpen)}
        >
          <Text className="text-sm text-hint">{isOpen ? '收起' : label}</Text>
          <Icon name={isOpen ? 'arrowUp' : 'arrowDown'} className="size-3.5 fill-placeholder" />
        </Pressable>
      )}
    </>
  );
}
