/*
 * Toggles a value between `activeValue` and `inactiveValue` and draws it as a box with an optional
 * label. The value passes through `useControllableValue`; comparing it with `activeValue` gives
 * the checked state, and one shared `onPress` serves both the box and its label. Disabling drops
 * that handler, which stops both at once.
 */
import type { ReactNode } from 'react';
import { Pressable, View, type ViewProps } from 'react-native';
import { cn } from '@/ui/cn';
import { useControllableValue } from '@/ui/hooks/useControllableValue';
import { isText } from '@/ui/kitUtils';
import { Text } from '../text/Text';
import { CheckboxIcon, type CheckboxIconProps } from './CheckboxIcon';

export interface CheckboxProps extends ViewProps {
  value?: unknown;
  defaultValue?: unknown;
  onChange?(value: unknown): void;
  /** The value that means checked. */
  activeValue?: unknown;
  inactiveValue?: unknown;
  /** Toggles at a tap. The children take its place when it is absent, and do not. */
  label?: ReactNode;
  /** Any other text shows no label. */
  labelPosition?: 'left' | 'right' | (string & {});
  /**
   * Stops presses on the label alone; the box still toggles.
   */
  labelDisabled?: boolean;
  disabled?: boolean;
  /**
   * Draws the box instead of `CheckboxIcon`. It receives neither the hit slop nor the spoken
   * label, so it must provide its own.
   */
  renderIcon?: (icon: CheckboxIconProps) => ReactNode;
  iconClassName?: string;
  iconContainerClassName?: string;
  labelTextClassName?: string;
}

/** Hands reach the box and its label from a little beside them. */
const reach = { top: 12, bottom: 12, left: 8, right: 4 };

/** A box that toggles between two values. */
export function SingleCheckbox(props: CheckboxProps) {
  // The value props are taken out here so that they do not reach the view through `row`; the hook
  // reads them from `props`.
  const {
    value: _value,
    defaultValue: _defaultValue,
    onChange: _onChange,
    activeValue = true,
    inactiveValue = false,
    label,
    labelPosition = 'right',
    labelDisabled = false,
    disabled = false,
    renderIcon,
    iconClassName,
    iconContainerClassName,
    labelTextClassName,
    hitSlop = reach,
    className,
    children,
    ...row
  } = props;
  const [value, setValue] = useControllableValue<unknown>(props, { defaultValue: inactiveValue });
  // The comparison is strict and anything else counts as unchecked: with `activeValue` 1, the text
  // '1' is unchecked and a press sets 1.
  const active = value === activeValue;
  const toggle = () => setValue(active ? inactiveValue : activeValue);
  const onPress = disabled ? undefined : toggle;
  const icon = { active, disabled, onPress, iconClassName, className: iconContainerClassName };

  // An empty string or 0 is still a label; only null and undefined give the place to the children.
  const hasLabel = label !== undefined && label !== null;
  const content = hasLabel ? label : children;
  const text = isText(content) ? (
    <Text
      className={cn('min-h-5 shrink text-sm leading-5 text-ink', disabled && 'text-note', labelTextClassName)}
    >
      {content}
    </Text>
  ) : (
    content
  );
  // The pressable around the label is hidden from accessibility, which leaves the box as the one
  // checkbox to announce.
  const tag =
    hasLabel && !labelDisabled && onPress ? (
      <Pressable accessible={false} className="shrink" hitSlop={hitSlop} onPress={onPress}>
        {text}
      </Pressable>
    ) : (
      text
    );
  return (
    <View className={cn('flex-row items-center gap-1', className)} {...row}>
      {labelPosition === 'left' && tag}
      {renderIcon ? (
        renderIcon(icon)
      ) : (
        <CheckboxIcon
          {...icon}
          testID="CHECKBOX_ICON"
          hitSlop={hitSlop}
          aria-label={isText(content) ? String(content) : undefined}
        />
      )}
      {labelPosition === 'right' && tag}
    </View>
  );
}
