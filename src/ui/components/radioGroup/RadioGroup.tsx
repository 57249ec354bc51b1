import { type StyleProp, type TextStyle, View } from 'react-native';
import { cn } from '@/ui/cn';
import { RadioButton, type RadioButtonProps } from './RadioButton';

export interface RadioEntry extends Omit<RadioButtonProps, 'selected' | 'disabled'> {
  /** For the screen's own use. */
  value?: unknown;
}

interface RadioGroupProps {
  radioButtons: readonly RadioEntry[];
  selectedId?: string;
  /** Told a pressed button that is not the selected one. */
  onPress?: (id: string) => void;
  layout?: 'row' | 'column';
  labelStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  className?: string;
  accessibilityLabel?: string;
  testID?: string;
}

/** The main app's choice of one; the screen keeps which. */
export function RadioGroup({
  radioButtons,
  selectedId,
  onPress,
  layout = 'column',
  labelStyle,
  disabled,
  className,
  ...props
}: RadioGroupProps) {
  const handlePress = (id: string) => {
    if (id === selectedId) return;
    onPress?.(id);
    radioButtons.find((entry) => entry.id === id)?.onPress?.(id);
  };
  // Equal shares of a column of no fixed height would be empty on a phone.
  const share = layout === 'column' && { flexBasis: 'auto' as const };
  return (
    <View
      role="radiogroup"
      className={cn('items-center px-1', className)}
      style={{ flexDirection: layout }}
      {...props}
    >
      {radioButtons.map(({ value, ...entry }) => (
        <RadioButton
          key={entry.id}
          {...entry}
          labelStyle={entry.labelStyle ?? labelStyle}
          containerStyle={[share, entry.containerStyle]}
          selected={entry.id === selectedId}
          disabled={disabled}
          onPress={handlePress}
        />
      ))}
    </View>
  );
}
