/*
 * Lays out a bottom popup with a header of cancel, title and confirm above whatever the caller
 * puts in it. Both ways out are only reported through callbacks: the layer is drawn with show
 * fixed on, so the sheet stays until its owner stops rendering it. It holds no selection itself,
 * so the caller must know what was picked when onConfirm fires.
 */
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { useInsets } from '@/ui/hooks/useInsets';
import { PopupLayer } from '../modalPopup/Popup';
import { Text } from '../text/Text';

interface ConfirmSheetProps {
  title?: string;
  /** Also told a tap beside the sheet and the back button. */
  onCancel: () => void;
  onConfirm: () => void;
  children: ReactNode;
}

interface HeaderButtonProps {
  label: string;
  className: string;
  onPress: () => void;
}

const HeaderButton = ({ label, className, onPress }: HeaderButtonProps) => (
  <Pressable role="button" hitSlop={12} className="active:opacity-60" onPress={onPress}>
    <Text className={cn('text-lg', className)}>{label}</Text>
  </Pressable>
);

/** A bottom sheet whose content is chosen from and then confirmed. */
export function ConfirmSheet({ title, onCancel, onConfirm, children }: ConfirmSheetProps) {
  // Padding inside the white card keeps the content above the bottom inset while the background
  // still reaches the edge.
  const { bottom } = useInsets();
  return (
    <PopupLayer show closeOnBack onClose={onCancel} className="justify-end">
      <View className="rounded-t-2xl bg-white" style={{ paddingBottom: bottom }}>
        <View className="flex-row items-center justify-between p-4">
          <HeaderButton label="取消" className="text-placeholder" onPress={onCancel} />
          <Text className="shrink text-center text-lg font-medium text-foreground">{title}</Text>
          <HeaderButton label="确认" className="font-medium text-primary" onPress={onConfirm} />
        </View>
        {children}
      </View>
    </PopupLayer>
  );
}
