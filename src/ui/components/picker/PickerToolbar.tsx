import { Pressable } from 'react-native';
import { PopupHeader } from '../popup/PopupHeader';
import { Text } from '../text/Text';

interface PickerToolbarProps {
  title?: string;
  cancelText: string;
  confirmText: string;
  /** The two texts take no presses. */
  disabled: boolean;
  onCancel?: () => void;
  onConfirm?: () => void;
}

/** The head of a sheet with wheels: cancel at the left, confirm at the right. */
export function PickerToolbar({
  title,
  cancelText,
  confirmText,
  disabled,
  onCancel,
  onConfirm,
}: PickerToolbarProps) {
  const action = (text: string, className: string, onPress?: () => void) => (
    <Pressable className="active:opacity-80" hitSlop={12} disabled={disabled} onPress={onPress}>
      <Text className={className}>{text}</Text>
    </Pressable>
  );
  return (
    <PopupHeader
      title={title}
      showClose={false}
      leftExtra={action(cancelText, 'text-note', onCancel)}
      rightExtra={action(confirmText, 'text-primary', onConfirm)}
    />
  );
}
