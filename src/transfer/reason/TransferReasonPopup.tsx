import { Keyboard, type TextInputProps, View } from 'react-native';
import { BottomPopup } from '@/ui/components/popup/BottomPopup';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { ReasonButtons } from './ReasonButtons';
import { useReason } from './useReason';

interface TransferReasonPopupProps extends Omit<TextInputProps, 'value' | 'onChangeText'> {
  visible: boolean;
  onClose: () => void;
  /**
   * When it gives a promise that fails, the next opening shows the text again, for as long as the owner keeps the
   * popup mounted.
   */
  onConfirm?: (reason: string) => unknown;
  title?: string;
  confirmText?: string;
}

/** Asks for a reason. What is typed and not confirmed goes with the closing. */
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
  const { text, setText, confirm, startOpening, discard } = useReason({
    send: (reason) => onConfirm?.(reason),
    close: onClose,
  });
  const cancel = () => {
    Keyboard.dismiss();
    discard();
    onClose();
  };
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
