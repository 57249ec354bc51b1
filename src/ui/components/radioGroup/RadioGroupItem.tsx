/*
 * Offers a group and its round items, which meet through a context: the group puts the chosen
 * values, the mode and its press handler there, and the items below read them to draw themselves
 * and to report. Neither keeps the choice, so a press shows only once the owner passes another
 * `value`.
 */
import { createContext, type ReactNode, type Ref, useContext, useMemo } from 'react';
import { Pressable, type PressableProps, View, type ViewProps } from 'react-native';
import { cn } from '@/ui/cn';
import { usePersistFn } from '@/ui/hooks/usePersistFn';

export interface RadioGroupProps extends ViewProps {
  ref?: Ref<View>;
  /** The chosen item's value; in the mode "checkbox" the list of the chosen ones. */
  value?: string | readonly string[] | null;
  /** Told the pressed item; the owner keeps the choice. */
  onValueChange?: (value: string) => void;
  disabled?: boolean;
  mode?: 'radio' | 'checkbox';
}

interface GroupState {
  chosen: readonly string[];
  disabled: boolean;
  mode: 'radio' | 'checkbox';
  press: (value: string) => void;
}

/**
 * What an item outside a group gets: it is never chosen, and its press reaches only its own
 * `onPress`.
 */
const GroupContext = createContext<GroupState>({
  chosen: [],
  disabled: false,
  mode: 'radio',
  press: () => {},
});

/** Holds round items of which one is chosen, or several in the mode "checkbox". */
export function RadioGroup({
  value,
  onValueChange,
  disabled = false,
  mode = 'radio',
  className,
  ...props
}: RadioGroupProps) {
  const press = usePersistFn(onValueChange);
  // Brings both modes to one list: null gives [], 'a' gives ['a'], and a list stays flat. The
  // context value remains the same object until an input changes; a list written inline as `value`
  // is a new input at each render.
  const group = useMemo(
    () => ({ chosen: [value ?? []].flat(), disabled, mode, press }),
    [value, disabled, mode, press],
  );
  return (
    <GroupContext value={group}>
      <View role={mode === 'radio' ? 'radiogroup' : 'group'} className={cn('gap-2', className)} {...props} />
    </GroupContext>
  );
}

export interface RadioGroupItemProps extends Omit<PressableProps, 'children'> {
  ref?: Ref<View>;
  value: string;
  /** Shown while the item is chosen. */
  icon?: ReactNode;
}

export function RadioGroupItem({ value, icon, disabled, className, ...props }: RadioGroupItemProps) {
  const group = useContext(GroupContext);
  const isChosen = group.chosen.includes(value);
  const isDisabled = disabled || group.disabled;
  return (
    <Pressable
      role={group.mode}
      aria-checked={isChosen}
      disabled={isDisabled}
      hitSlop={{ top: 4, bottom: 4, left: 12, right: 12 }}
      className={cn(
        'size-5 items-center justify-center rounded-full border border-border',
        isDisabled && 'opacity-50',
        className,
      )}
      {...props}
      onPress={(event) => {
        // A chosen radio item stays silent, while a checkbox reports each press, so that the owner
        // can take the value out again. The item's own `onPress` runs in either case, after the
        // group's.
        if (group.mode === 'checkbox' || !isChosen) group.press(value);
        props.onPress?.(event);
      }}
    >
      {isChosen && (icon ?? <View className="size-2.5 rounded-full bg-primary" />)}
    </Pressable>
  );
}
