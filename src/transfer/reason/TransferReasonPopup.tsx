/*
 * Draws a reason sheet whose parent holds the visible flag. Opening rearms useReason, without
 * which confirm would stay blocked after the first send. Confirming leaves the clearing of the
 * text to the hook, while cancelling does it here.
 */
import { Keyboard, type TextInputProps, View } from 'react-native';
import { BottomPopup } from '@/ui/components/popup/BottomPopup';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { ReasonButtons } from './ReasonButtons';
import { useReason } from './useReason';

interface TransferReasonPopupProps extends Omit<TextInputProps, 'value' | 'onChangeText'> {
  visible: boolean;
  onClose: () => void;
  onConfirm?: (reason: string) => unknown;
  title?: string;
  confirmText?: string;
}

/** Asks for a reason. Each opening starts with an empty field. */
export function TransferReasonPopup({
  visible,
  onClose,
  onConfirm,
  title,
  placeholder = '请填写理由，最多150个字',
  maxLength = 150,
  confirmText = '确认提交',
  ...field
}: TransferReasonPopupProps) {
  const { text, setText, confirm, startOpening } = useReason({
    send: (reason) => onConfirm?.(reason),
    close: onClose,
  });
  // Serves both the cancel button and the popup's own closing, so either way drops the draft. The
  // confirm path calls onClose directly instead.
  const cancel = () => {
    Keyboard.dismiss();
    setText('');
    onClose();
  };
  // The title falls back with || rather than a default value, so an empty string is replaced too.
  return (
    <BottomPopup visible={visible} title={title || '备注'} onOpen={startOpening} onClose={cancel}>
      <View className="px-4 pt-4">
        <Textarea
          className="h-32"
          placeholder={placeholder}
          maxLength={maxLength}
          {...field}
          value={text}
          onChangeText={setText}
        />
      </View>
      <View className="pb-4">
        <ReasonButtons confirmText={confirmText} onCancel={cancel} onConfirm={confirm} />
      </View>
    </BottomPopup>
  );
}
