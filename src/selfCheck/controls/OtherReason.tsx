import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import type { SheetContentProps } from '@/ui/components/sideBarSheet/SideBarSheet';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';

interface OtherReasonProps extends Pick<SheetContentProps, 'onConfirm' | 'onCancel'> {
  /** Saves the reason; the user is told of a failure. */
  submit: (reason: string) => Promise<unknown>;
}

/** Where the user writes why an item fails, when none of the given reasons fits. */
export function OtherReason({ submit, onConfirm, onCancel }: OtherReasonProps) {
  const [reason, setReason] = useState('');
  const [isBusy, setBusy] = useState(false);
  const [isRefused, setRefused] = useState(false);

  const confirm = async () => {
    if (!reason.trim()) {
      showToast({ title: '请填写其他原因', icon: 'none' });
      return;
    }
    setBusy(true);
    try {
      await submit(reason);
      showToast({ title: '提交成功', icon: 'none' });
      onConfirm?.();
    } catch {
      setBusy(false);
      setRefused(true);
    }
  };

  return (
    <View className="gap-4 p-4">
      <Textarea
        className="min-h-28"
        placeholder="填写原因"
        maxLength={400}
        value={reason}
        onChangeText={setReason}
        editable={!isBusy}
      />
      <SubmitButton title="确定" isBusy={isBusy} onPress={confirm} />
      {/* Without a network even a sheet that wants an answer has to let the user go. */}
      {isRefused && (
        <Button variant="ghost" disabled={isBusy} onPress={onCancel}>
          <Text>取消</Text>
        </Button>
      )}
    </View>
  );
}
