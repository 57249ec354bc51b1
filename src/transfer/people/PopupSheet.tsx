import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { dismissedBy } from '@/ui/components/popup/dismissedBy';
import { Popup } from '@/ui/components/popup/Popup';
import type { PopupPosition } from '@/ui/components/popup/placement';
import { Separator } from '@/ui/components/separator/Separator';
import { Text } from '@/ui/components/text/Text';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useOpening } from '../useOpening';

export interface PopupSheetHandle {
  onOpen: () => void;
  onClose: () => void;
}

interface PopupSheetProps {
  popupSheetRef: Ref<PopupSheetHandle>;
  title?: string;
  position?: PopupPosition;
  childrenClassName?: string;
  onVisibleChange?: (visible: boolean) => void;
  children?: ReactNode;
}

/** A panel that its owner opens through the handle. Its content is built anew at each opening. */
export function PopupSheet({
  popupSheetRef,
  title,
  position = 'bottom',
  childrenClassName,
  onVisibleChange,
  children,
}: PopupSheetProps) {
  const [visible, setVisible] = useState(false);
  const opening = useOpening(visible);
  const show = usePersistFn((next: boolean) => {
    setVisible(next);
    onVisibleChange?.(next);
  });
  const close = usePersistFn(() => show(false));
  useImperativeHandle(popupSheetRef, () => ({ onOpen: () => show(true), onClose: close }), [show, close]);
  return (
    <Popup
      visible={visible}
      position={position}
      round
      destroyOnClosed
      safeAreaInsetBottom
      overlayClassName="bg-black/50"
      className="h-4/5"
      {...dismissedBy(close)}
    >
      <Pressable accessible={false} className="flex-1 cursor-auto" onPress={close}>
        {title ? (
          <>
            <Text className="p-4 text-center text-lg font-medium">{title}</Text>
            <Separator className="bg-rule" />
          </>
        ) : null}
        {children && (
          <View key={opening} className={cn('flex-1', childrenClassName)}>
            {children}
          </View>
        )}
      </Pressable>
      <Popup.KeyboardShim />
    </Popup>
  );
}
