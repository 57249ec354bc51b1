/*
 * Shows a titled explanation in a popup from the bottom. The content lies inside one Pressable
 * with the same onClose that the popup gets through dismissedBy, so a press on the text closes it
 * too.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { dismissedBy } from '@/ui/components/popup/dismissedBy';
import { Popup } from '@/ui/components/popup/Popup';
import { Text } from '@/ui/components/text/Text';

interface ExplanationSheetProps {
  /**
   * The caller owns this state: the sheet does not hide itself, so onClose has to set it to false.
   */
  visible: boolean;
  title?: string;
  onClose: () => void;
  children: ReactNode;
}

/** Explains something until the next press, wherever it lands. */
export const ExplanationSheet = ({ visible, title = '说明', onClose, children }: ExplanationSheetProps) => (
  <Popup
    visible={visible}
    position="bottom"
    round
    safeAreaInsetBottom
    overlayClassName="bg-black/50"
    {...dismissedBy(onClose)}
  >
    <Pressable onPress={onClose}>
      <View className="border-b border-rule px-3 py-4">
        <Text className="text-center text-lg font-semibold">{title}</Text>
      </View>
      <View className="gap-2 p-3">{children}</View>
    </Pressable>
  </Popup>
);
