/*
 * Draws a round box with a tick and announces it as a checkbox. It holds no state: `active` sets
 * the colours and the announced state, while the presence of `onPress` decides whether it can be
 * pressed.
 */
import { Pressable, type PressableProps } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '../icon/Icon';

export interface CheckboxIconProps {
  active: boolean;
  /**
   * Changes only the colours. A caller that wants to stop presses has to leave out `onPress` as
   * well.
   */
  disabled?: boolean;
  /** Absent while the box takes no presses. */
  onPress?: () => void;
  iconClassName?: string;
  className?: string;
  'aria-label'?: string;
  hitSlop?: PressableProps['hitSlop'];
  testID?: string;
}

/** The round box of a `Checkbox`. */
export const CheckboxIcon = ({
  active,
  disabled = false,
  iconClassName,
  className,
  ...props
}: CheckboxIconProps) => (
  <Pressable
    role="checkbox"
    aria-checked={active}
    disabled={!props.onPress}
    className={cn(
      'size-4 items-center justify-center rounded-full border border-note',
      active && 'border-primary bg-primary',
      disabled && 'border-frost',
      disabled && active && 'bg-frost',
      className,
    )}
    {...props}
  >
    <Icon name="check" className={cn('size-2 stroke-primary-foreground stroke-[3.5]', iconClassName)} />
  </Pressable>
);
