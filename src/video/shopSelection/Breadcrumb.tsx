/*
 * Draws a path as a sideways scrolling row of pressable names. The caller maps its path to
 * `Breadcrumb.Item` children and decides what a press does; nothing here holds state.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView } from 'react-native';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Text } from '@/ui/components/text/Text';
import { attachPropertiesToComponent } from '@/ui/kitUtils';

/**
 * The caller sets `isLast` itself, as an item doesn't know its neighbours.
 */
interface BreadcrumbItemProps {
  /** The place where the user is. */
  isLast: boolean;
  /**
   * Runs for the last item too, which stays pressable in spite of its hint colour.
   */
  onPress: () => void;
  children: string;
}

/**
 * The arrow belongs to the item before it, so a path of three names shows two arrows.
 */
const Item = ({ isLast, onPress, children }: BreadcrumbItemProps) => (
  <Pressable role="button" className="h-11 flex-row items-center active:opacity-60" onPress={onPress}>
    <Text className={isLast ? 'text-sm text-hint' : 'text-sm text-primary'}>{children}</Text>
    {!isLast && <AppIcon name="chevron-small-right" className="size-4 stroke-placeholder" />}
  </Pressable>
);

const Root = ({ children }: { children: ReactNode }) => (
  <ScrollView
    horizontal
    className="max-h-11 grow-0"
    contentContainerClassName="px-4"
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
  >
    {children}
  </ScrollView>
);

/** The way from the top of the organisation to where the user is. */
export const Breadcrumb = attachPropertiesToComponent(Root, { Item });
