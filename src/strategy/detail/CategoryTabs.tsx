/*
 * Draws a row of tabs that scrolls sideways and keeps no state of its own. A press only reports
 * the tab's id through onChange; the highlight moves once the parent passes that id back as
 * active.
 */
import { Pressable, ScrollView } from 'react-native';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';

interface CategoryTabsProps {
  tabs: { id: ServiceId; label: string }[];
  active: ServiceId;
  onChange: (id: ServiceId) => void;
}

/** The categories of a worksheet, with how many of their items are done. */
export const CategoryTabs = ({ tabs, active, onChange }: CategoryTabsProps) => (
  <ScrollView
    horizontal
    role="tablist"
    showsHorizontalScrollIndicator={false}
    className="grow-0 bg-white"
    contentContainerClassName="px-1"
  >
    {tabs.map(({ id, label }) => {
      // isSameId decides the match, not ===, so the highlight follows the task module's rule for
      // equal ids.
      const isActive = isSameId(id, active);
      // The border is there on each tab, transparent when inactive, so activating one does not
      // shift its label.
      return (
        <Pressable
          key={id}
          role="tab"
          aria-selected={isActive}
          className={cn(
            'h-11 justify-center border-b-2 border-transparent px-2',
            isActive && 'border-primary',
          )}
          onPress={() => onChange(id)}
        >
          <Text className={cn('text-sm text-body', isActive && 'font-medium text-primary')}>{label}</Text>
        </Pressable>
      );
    })}
  </ScrollView>
);
