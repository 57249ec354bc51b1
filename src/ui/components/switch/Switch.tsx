/*
 * Draws a toggle that keeps no on-off state: a press reports the opposite of `checked`, and the
 * knob slides only after the owner passes the new value back.
 */
import { useEffect, useState } from 'react';
import { Animated, Pressable, type PressableProps } from 'react-native';
import { cn } from '@/ui/cn';

export interface SwitchProps extends Omit<PressableProps, 'onPress' | 'children' | 'style'> {
  checked?: boolean;
  checkedColor?: string;
  onCheckedChange?: (checked: boolean) => void;
}

/** An on-off switch whose owner holds the state. */
export function Switch({
  checked = false,
  checkedColor = '#378BFF',
  onCheckedChange,
  disabled,
  className,
  ...props
}: SwitchProps) {
  // Created once and kept across renders. It starts at the end that fits `checked`, so the knob
  // does not slide in on mount.
  const [place] = useState(() => new Animated.Value(checked ? 1 : 0));
  useEffect(() => {
    const movement = Animated.timing(place, {
      toValue: checked ? 1 : 0,
      duration: 150,
      useNativeDriver: true,
    });
    movement.start();
    // Ends a slide still under way when `checked` flips again or the switch unmounts.
    return () => movement.stop();
  }, [place, checked]);
  // At 4 points per class step the track is 48 wide and the knob 24, so 22 leaves 48 - 24 - 22 = 2
  // on the right, the same gap as on the left.
  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [2, 22] });
  return (
    <Pressable
      role="switch"
      aria-checked={checked}
      disabled={disabled}
      hitSlop={8}
      className={cn('h-7 w-12 justify-center rounded-full bg-border', disabled && 'opacity-50', className)}
      style={checked && { backgroundColor: checkedColor }}
      onPress={() => onCheckedChange?.(!checked)}
      {...props}
    >
      <Animated.View
        className="size-6 rounded-full bg-white"
        style={{ boxShadow: '0 1px 3px rgba(0, 0, 0, 0.2)', transform: [{ translateX }] }}
      />
    </Pressable>
  );
}
