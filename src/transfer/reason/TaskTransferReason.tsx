/*
 * Draws a reason sheet that its parent opens through a ref. The value given on opening is kept
 * beside the text and returned with it on confirm. Becoming visible rearms useReason, which sends
 * once, then closes the sheet and clears the text after a short delay.
 */
import { type RefObject, useState } from 'react';
import { Keyboard, type TextInputProps, View } from 'react-native';
import { Popup, type PopupHandle } from '@/ui/components/formSheet/Popup';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { ReasonButtons } from './ReasonButtons';
import { useReason } from './useReason';

interface TaskTransferReasonProps extends Omit<TextInputProps, 'value' | 'onChangeText'> {
  popupRef: RefObject<PopupHandle | null>;
  title?: string;
  confirmText?: string;
  /** Gets the text and the value with which the sheet was opened. */
  onConfirm?: (reason: string, initValue: unknown) => unknown;
}

/** Asks for a reason. What was typed and not confirmed outlives a closing. */
export function TaskTransferReason({
  popupRef,
  title = '任务转办理由',
  placeholder = '请填写申请任务转办的理由，最多150个字',
  maxLength = 150,
  confirmText = '确认提交',
  onConfirm,
  ...field
}: TaskTransferReasonProps) {
  const [initValue, setInitValue] = useState<unknown>();
  const close = () => popupRef.current?.onClose();
  // The opening value may carry a reason to start from. One such as { taskId: 7 } has none, so the
  // field keeps the draft left by an earlier cancel.
  const begin = (opening: unknown) => {
    setInitValue(opening);
    // A refused reason is offered again.
    const { reason } = opening as { reason?: string };
    if (reason) setText(reason);
  };
  const { text, setText, confirm, startOpening } = useReason({
    send: (reason) => onConfirm?.(reason, initValue),
    close,
  });
  return (
    <Popup
      ref={popupRef}
      title={title}
      isSoftView
      onInitValueChange={begin}
      onVisibleChange={(visible) => visible && startOpening()}
      extraBottom={
        <ReasonButtons
          confirmText={confirmText}
          onCancel={() => {
            // Cancelling leaves the text alone: 没空 typed before it is still there on the next
            // opening.
            Keyboard.dismiss();
            close();
          }}
          onConfirm={confirm}
        />
      }
    >
      <View className="pt-4">
        <Textarea
          className="h-32"
          placeholder={placeholder}
          maxLength={maxLength}
          {...field}
          value={text}
          onChangeText={setText}
        />
      </View>
    </Popup>
  );
}
