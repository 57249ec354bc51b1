import { TouchableOpacity, type TouchableOpacityProps, View } from 'react-native';
import { cn } from '@/ui/cn';
import { getArrowOutline, Icon } from '../icon/Icon';
import { Text } from '../text/Text';
import { useDropdownConfig } from './config';

export interface DropdownTextProps extends Omit<TouchableOpacityProps, 'children'> {
  title?: string;
  /** The panel of this title is open. */
  active?: boolean;
  /** Without it the same cell takes no presses. */
  pressable?: boolean;
  /** Where the arrow points at rest. */
  direction?: 'up' | 'down';
  /** The mark of the chosen option; a title draws none. */
  badge?: unknown;
}

/** A title of the filter bar with its arrow. */
export function DropdownText({
  title = '',
  active = false,
  pressable = true,
  direction = 'down',
  badge: _badge,
  className,
  ...props
}: DropdownTextProps) {
  const config = useDropdownConfig();
  const pointsUp = (direction === 'up') !== active;
  const cell = cn('h-full min-w-0 flex-1 items-center justify-center', config.titleClassName, className);
  const content = (
    <View className="max-w-full flex-row items-center justify-between gap-1">
      <Text
        numberOfLines={1}
        className={cn(
          'shrink text-[15px]',
          active ? 'text-primary' : 'text-slate',
          config.titleTextClassName,
        )}
      >
        {title}
      </Text>
      <Icon
        name={getArrowOutline(pointsUp ? 'up' : 'down')}
        className={cn('size-4 shrink-0', active ? 'fill-primary' : 'fill-note', config.iconClassName)}
      />
    </View>
  );
  if (!pressable) {
    return (
      <View className={cell} {...props}>
        {content}
      </View>
    );
  }
  return (
    <TouchableOpacity accessibilityRole="button" aria-expanded={active} className={cell} {...props}>
      {content}
    </TouchableOpacity>
  );
}
