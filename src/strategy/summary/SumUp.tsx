/*
 * Shows a labelled text input whose text is held by the parent: value, maxLength and the two
 * handlers go straight to the TextInput.
 */
import { TextInput, View } from 'react-native';
import { Text } from '@/ui/components/text/Text';

interface SumUpProps {
  label: string;
  /**
   * Once this is given, the parent has to update it from onChangeText, or the input falls back to
   * the old text.
   */
  value?: string;
  placeholder?: string;
  maxLength?: number;
  disabled?: boolean;
  onChangeText?: (text: string) => void;
  onBlur?: () => void;
}

/** A summary that the user writes. */
export const SumUp = ({ label, placeholder = '请填写', disabled = false, ...field }: SumUpProps) => (
  <View className="gap-2 bg-white px-3 py-3">
    <Text className="text-base font-medium text-foreground">{label}</Text>
    <TextInput
      className="h-12 rounded-md bg-panel px-3 text-sm text-foreground"
      aria-label={label}
      placeholder={placeholder}
      placeholderTextColor="#999999"
      editable={!disabled}
      {...field}
    />
  </View>
);
