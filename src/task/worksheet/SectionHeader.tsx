import { memo } from 'react';
import { Pressable } from 'react-native';
import { getArrowOutline, Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';

interface SectionHeaderProps {
  /** Handed to `onToggle`. */
  section: string;
  name: string;
  /** How many of its rows are done. */
  count: string;
  isOpen: boolean;
  onToggle: (section: string) => void;
}

/** The name of a category; a press opens and closes what stands under it. */
export const SectionHeader = memo(function SectionHeader({
  section,
  name,
  count,
  isOpen,
  onToggle,
}: SectionHeaderProps) {
  return (
    <Pressable
      role="button"
      aria-expanded={isOpen}
      className="mt-2 min-h-12 flex-row items-center gap-2 bg-white px-3 py-2 active:opacity-80"
      onPress={() => onToggle(section)}
    >
      <Text className="flex-1 text-base font-medium text-foreground">{name}</Text>
      {count ? <Text className="text-sm text-muted-foreground">{count}</Text> : null}
      <Icon name={getArrowOutline(isOpen ? 'up' : 'down')} className="size-4" />
    </Pressable>
  );
});
