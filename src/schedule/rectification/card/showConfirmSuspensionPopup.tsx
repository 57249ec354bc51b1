import { useState } from 'react';
import { View } from 'react-native';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { openOverlay } from '@/ui/components/overlay/openOverlay';
import { useShowing } from '@/ui/components/overlay/showOverlay';
import { BottomPopupComponent } from '@/ui/components/popup/BottomPopup';
import { portalLayer } from '@/ui/components/portal/portalLayer';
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
  const confirm = () => {
    if (text) end(() => onConfirm(text));
    else Toast({ type: 'text', message: wanted });
  };
  return (
    <BottomPopupComponent title="确认中止" visible={visible} onClose={() => end()} onClosed={onClosed}>
      <View className="gap-4 p-4">
        <Textarea numberOfLines={3} placeholder={wanted} value={text} onChangeText={setText} />
        <SubmitButton title="确定" onPress={confirm} />
      </View>
    </BottomPopupComponent>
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
