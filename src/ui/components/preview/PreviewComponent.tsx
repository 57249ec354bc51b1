import type { ReactNode } from 'react';
import { Pressable, StatusBar, View } from 'react-native';
import { useInsets } from '@/ui/hooks/useInsets';
import { AppIcon } from '../appIcon/AppIcon';
import { useOverlayBack } from '../overlay/useOverlayBack';
import { Text } from '../text/Text';

/** What a preview keeps free at the top; iOS does not tell the height of its status bar. */
export const topInset = () => StatusBar.currentHeight || 135;

export interface PreviewComponentProps {
  /** The viewer. */
  children?: ReactNode;
  onClose?: () => void;
  /** Called by "删除". */
  onRemove?: () => void;
  showRemove?: boolean;
}

/** The dark full-screen frame of the previews. Its own controls are the only way out. */
export function PreviewComponent({ children, onClose, onRemove, showRemove }: PreviewComponentProps) {
  const { bottom } = useInsets();
  useOverlayBack(true, () => true);
  return (
    <View className="flex-1 bg-black/65" style={{ paddingTop: topInset(), paddingBottom: bottom }}>
      <Pressable
        role="button"
        aria-label="关闭"
        className="size-12 items-center justify-center active:opacity-60"
        onPress={onClose}
      >
        <AppIcon name="close-solid" className="size-6 fill-white" />
      </Pressable>
      <View className="flex-1">
        {children}
        {showRemove && (
          <View className="absolute inset-x-0 bottom-7 items-center" pointerEvents="box-none">
            <Pressable
              role="button"
              className="w-32 items-center rounded-full border border-white py-2 active:opacity-60"
              onPress={onRemove}
            >
              <Text className="font-semibold text-white">删除</Text>
            </Pressable>
          </View>
        )}
      </View>
    </View>
  );
}
