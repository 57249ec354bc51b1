import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { Popup } from '@/ui/components/modalPopup/Popup';
import { Text } from '@/ui/components/text/Text';
import { useInsets } from '@/ui/hooks/useInsets';

interface ModalProps {
  open: boolean;
  title: string;
  onCanceled: () => void;
  onCompleted?: () => void;
  /** True leaves out the text "取消"; its place still cancels. */
  showCancel?: boolean;
  children: ReactNode;
}

/** A choice at the lower edge of the screen. Its owner closes it. */
export function Modal({ open, title, onCanceled, onCompleted, showCancel = false, children }: ModalProps) {
  const { bottom } = useInsets();
  return (
    <Popup show={open} onClose={onCanceled} className="justify-end">
      <View className="rounded-t-2xl bg-white" style={{ paddingBottom: bottom }}>
        <View className="h-14 flex-row items-center">
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="取消"
            className="h-full w-20 justify-center px-4 active:opacity-60"
            onPress={onCanceled}
          >
            {!showCancel && <Text className="text-caption">取消</Text>}
          </Pressable>
          <Text className="flex-1 text-center font-medium text-foreground">{title}</Text>
          <Pressable
            accessibilityRole="button"
            className="h-full w-20 items-end justify-center px-4 active:opacity-60"
            disabled={!onCompleted}
            onPress={onCompleted}
          >
            {onCompleted && <Text className="text-primary">确认</Text>}
          </Pressable>
        </View>
        {children}
      </View>
    </Popup>
  );
}
