/*
 * Draws a bottom sheet with three choices and keeps no state. A press calls its callback and
 * nothing more, so the parent has to set visible to false after each of them.
 */
import { Pressable, View } from 'react-native';
import { Popup } from '@/ui/components/popup/Popup';
import { Text } from '@/ui/components/text/Text';

interface PatrolNotFilledPopupProps {
  visible: boolean;
  onQualified: () => void;
  onInappropriate: () => void;
  onClose: () => void;
}

/** Asks how a report counts what was not answered. Only its buttons close it. */
export const PatrolNotFilledPopup = (props: PatrolNotFilledPopupProps) => {
  // Listed in the order on screen. The thick top border of the last one sets going back apart from
  // the two ways of counting. Titles also serve as keys and must differ.
  const choices = [
    { title: '设为"合格"(得满分)', onPress: props.onQualified, line: 'border-t' },
    { title: '设为"不适用"(不计分)', onPress: props.onInappropriate, line: 'border-t' },
    { title: '返回继续填写', onPress: props.onClose, line: 'border-t-[10px]' },
  ];
  // onRequestClose only answers true and calls no callback, so onClose runs from the last button
  // alone.
  return (
    <Popup
      visible={props.visible}
      position="bottom"
      round
      safeAreaInsetBottom
      closeOnPressOverlay={false}
      onRequestClose={() => true}
    >
      <View className="items-center gap-1 py-4">
        <Text className="text-sm text-hint">预览报告失败</Text>
        <Text className="text-sm text-hint">有检查项未填写，请选择处理方案</Text>
      </View>
      {choices.map(({ title, onPress, line }) => (
        <Pressable
          key={title}
          role="button"
          className={`h-14 items-center justify-center border-accent bg-white active:opacity-60 ${line}`}
          onPress={onPress}
        >
          <Text className="text-base text-foreground">{title}</Text>
        </Pressable>
      ))}
    </Popup>
  );
};
