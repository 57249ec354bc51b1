import { useState } from 'react';
import { View } from 'react-native';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { openOverlay } from '@/ui/components/overlay/openOverlay';
import { useShowing } from '@/ui/components/overlay/showOverlay';
import { dismissedBy } from '@/ui/components/popup/dismissedBy';
import { Popup } from '@/ui/components/popup/Popup';
import { portalLayer } from '@/ui/components/portal/portalLayer';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { Toast } from '@/ui/components/toast/Toast';

interface SuspensionPopupProps {
  text: string;
  onConfirm: (text: string) => void;
  onClosed: () => void;
}

const wanted = '请输入中止说明';

function SuspensionPopup({ text: given, onConfirm, onClosed }: SuspensionPopupProps) {
  const { visible, end } = useShowing();
  const [text, setText] = useState(given);
  const close = () => end();
  const confirm = () => {
    if (text) end(() => onConfirm(text));
    else Toast({ type: 'text', message: wanted });
  };
  return (
    <Popup.PopupComponent
      visible={visible}
      position="bottom"
      round
      safeAreaInsetBottom
      onClosed={onClosed}
      {...dismissedBy(close)}
    >
      <Popup.Header
        leftExtra={<Text className="text-base font-medium">确认中止</Text>}
        className="border-b border-rule"
        onClose={close}
      />
      <View className="gap-4 p-4">
        <Textarea numberOfLines={3} placeholder={wanted} value={text} onChangeText={setText} />
        <SubmitButton title="确定" onPress={confirm} />
      </View>
      <Popup.KeyboardShim />
    </Popup.PopupComponent>
  );
}

/** Asks why a rectification no longer has to come back; answers nothing when the user turns away. */
export const showConfirmSuspensionPopup = (text = '') =>
  openOverlay<string | undefined>(portalLayer, {
    onDismiss: ({ resolve }) => resolve(undefined),
    draw: ({ resolve, remove }) => (
      <SuspensionPopup
        text={text}
        onConfirm={(confirmed) => {
          resolve(confirmed);
          remove();
        }}
        onClosed={remove}
      />
    ),
  });
