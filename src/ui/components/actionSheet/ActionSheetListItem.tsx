import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { AppIcon } from '../appIcon/AppIcon';
import { Text } from '../text/Text';

/** A row of the app's menus. One without a value answers with its name. */
export interface MenuItem {
  name: string;
  value?: string;
}

const places = { left: 'justify-start', center: 'justify-center', right: 'justify-end' };

export interface ActionSheetListItemProps extends MenuItem {
  disabled?: boolean;
  /** Carries the check mark. */
  checked?: boolean;
  onPress?: (value: string) => void;
  /** Shows the value in a small box before the name. */
  showPrefix?: boolean;
  /** Stands in place of the check mark. */
  rightIcon?: ReactNode;
  menuItemAlign?: keyof typeof places;
  textClassName?: string;
  className?: string;
}

export function ActionSheetListItem({
  name,
  value,
  disabled,
  checked,
  onPress,
  showPrefix,
  rightIcon,
  menuItemAlign = 'left',
  textClassName,
  className,
}: ActionSheetListItemProps) {
  return (
    <Pressable
      role="button"
      aria-selected={checked}
      disabled={disabled}
      className={cn(
        'flex-row items-center gap-3 border-b border-track p-4 active:opacity-80',
        disabled && 'opacity-40',
        className,
      )}
      onPress={() => onPress?.(value || name)}
    >
      <View className={cn('flex-1 flex-row items-center gap-2', places[menuItemAlign])}>
        {showPrefix && (
          <View className="min-w-14 items-center rounded border border-placeholder px-1 py-0.5">
            <Text className="text-xs text-muted-foreground">{value}</Text>
          </View>
        )}
        <Text className={cn('shrink text-lg font-medium text-black', textClassName)}>{name}</Text>
      </View>
      {rightIcon || (checked && <AppIcon name="check" className="size-[18px] fill-primary" />)}
    </Pressable>
  );
}
