/*
 * Keeps the typed reason in local state and hands it to the sheet's `onConfirm` only when the
 * button is pressed, so text that is never confirmed does not reach the caller.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import type { SheetContentProps } from '@/ui/components/sideBarSheet/SideBarSheet';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';

interface OtherReasonProps extends SheetContentProps<string> {
  placeholder?: string;
  maxLength?: number;
}

/** Where the user writes why an item fails, when none of the given reasons fits. */
export function OtherReason({ onConfirm, placeholder = '填写原因', maxLength = 400 }: OtherReasonProps) {
  const [reason, setReason] = useState('');
  // With an empty field `onConfirm` is not called; a toast asks for the reason, and the user can
  // go on writing.
  const confirm = () => {
    if (reason) onConfirm?.(reason);
    else showToast({ title: '请填写其他原因', icon: 'none' });
  };
  return (
    <View className="gap-4 p-4">
      <Textarea
        className="min-h-28"
        placeholder={placeholder}
        maxLength={maxLength}
        value={reason}
        onChangeText={setReason}
      />
      <SubmitButton title="确定" onPress={confirm} />
    </View>
  );
}
