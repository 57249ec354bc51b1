import { Pressable, View } from 'react-native';
import { AppIcon } from '../appIcon/AppIcon';
import { Text } from '../text/Text';

interface SheetTitleProps {
  title: string;
  /** Without it there is no close icon. */
  onClose?: () => void;
}

/** The head of a bottom sheet: its title at the left, the close icon at the right. */
export const SheetTitle = ({ title, onClose }: SheetTitleProps) => (
  <View className="flex-row items-center justify-between gap-4 border-b border-track p-4">
    <Text className="shrink text-lg font-medium text-black">{title}</Text>
    {onClose && (
      <Pressable
        role="button"
        aria-label="关闭"
        hitSlop={14}
        className="active:opacity-60"
        onPress={() => onClose()}
      >
        <AppIcon name="close-solid" className="size-5" />
      </Pressable>
    )}
  </View>
);
