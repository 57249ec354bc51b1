import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { PopupLayer } from '@/ui/components/modalPopup/Popup';
import { Portal } from '@/ui/components/portal/Portal';
import { Text } from '@/ui/components/text/Text';
import { useInsets } from '@/ui/hooks/useInsets';

interface ModalHeaderProps {
  title: string;
  onCanceled: () => void;
  /** True leaves out the text "取消"; its place still cancels. */
  showCancel?: boolean;
  children: ReactNode;
}

/** The title of a sheet, with what leaves it on the left and `children` on the right. */
export const ModalHeader = ({ title, onCanceled, showCancel = false, children }: ModalHeaderProps) => (
  <View className="h-14 flex-row items-center">
    <Pressable
      role="button"
      aria-label="取消"
      className="h-full w-20 justify-center px-4 active:opacity-60"
      onPress={onCanceled}
    >
      {!showCancel && <Text className="text-caption">取消</Text>}
    </Pressable>
    <Text className="flex-1 text-center font-medium text-foreground">{title}</Text>
    {children}
  </View>
);

interface ModalProps extends ModalHeaderProps {
  open: boolean;
  onCompleted?: () => void;
}

/** A choice at the lower edge of the screen. Its owner closes it. */
export function Modal({ open, onCompleted, children, ...header }: ModalProps) {
  const { bottom } = useInsets();
  return (
    <Portal>
      <PopupLayer closeOnBack show={open} onClose={header.onCanceled} className="justify-end">
        <View className="rounded-t-2xl bg-white" style={{ paddingBottom: bottom }}>
          <ModalHeader {...header}>
            <Pressable
              role="button"
              className="h-full w-20 items-end justify-center px-4 active:opacity-60"
              disabled={!onCompleted}
              onPress={onCompleted}
            >
              {onCompleted && <Text className="text-primary">确认</Text>}
            </Pressable>
          </ModalHeader>
          {children}
        </View>
      </PopupLayer>
    </Portal>
  );
}
