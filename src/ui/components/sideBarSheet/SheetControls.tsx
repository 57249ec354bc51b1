import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { AppIcon } from '../appIcon/AppIcon';
import { Text } from '../text/Text';

export interface SheetControlsProps {
  title?: string;
  /** The header's controls are close icons, or the texts `cancelText` and `confirmText`. */
  buttonStyle?: 'icon' | 'text' | (string & {});
  cancelText?: string;
  confirmText?: string;
  /** The label of the foot's right button. */
  submitText?: string;
  showCancel?: boolean;
  showConfirm?: boolean;
}

interface HeaderControlProps {
  shown: boolean;
  isIcon: boolean;
  label: string;
  className: string;
  onPress: () => void;
}

/** Keeps its place while it is not shown, so that the title stays in the middle. */
const HeaderControl = ({ shown, isIcon, label, className, onPress }: HeaderControlProps) => (
  <View className={cn('min-w-10', className)}>
    {shown && (
      <Pressable
        role="button"
        aria-label={isIcon ? '关闭' : undefined}
        hitSlop={12}
        className="active:opacity-60"
        onPress={onPress}
      >
        {isIcon ? (
          <AppIcon name="close-solid" className="size-5 fill-black" />
        ) : (
          <Text className="text-base text-label">{label}</Text>
        )}
      </Pressable>
    )}
  </View>
);

/** The title between two controls. Both cancel, also the one that reads like a confirmation. */
export function SheetHeader({
  title,
  buttonStyle = 'icon',
  cancelText = '取消',
  confirmText = '确定',
  showCancel = true,
  showConfirm = false,
  onCancel,
}: SheetControlsProps & { onCancel: () => void }) {
  const control = { isIcon: buttonStyle === 'icon', onPress: onCancel };
  return (
    <View className="flex-row items-center justify-between gap-2 border-b border-track p-4">
      <HeaderControl {...control} shown={showCancel} label={cancelText} className="items-start" />
      <View className="shrink">
        {title ? <Text className="text-center text-lg font-medium text-black">{title}</Text> : null}
      </View>
      <HeaderControl {...control} shown={showConfirm} label={confirmText} className="items-end" />
    </View>
  );
}

interface FootButtonProps {
  width: '46%' | '100%';
  className: string;
  onPress: () => void;
  children: ReactNode;
}

const FootButton = ({ width, className, onPress, children }: FootButtonProps) => (
  <Pressable
    role="button"
    className={cn(
      'h-11 items-center justify-center rounded-full border border-azure active:opacity-80',
      className,
    )}
    style={{ width }}
    onPress={onPress}
  >
    {children}
  </Pressable>
);

/** The wide buttons at the end of a sheet: one over the whole width, or two. */
export function SheetFoot({
  cancelText = '取消',
  submitText = '提交',
  showCancel = true,
  showConfirm = false,
  onCancel,
  onConfirm,
}: SheetControlsProps & { onCancel: () => void; onConfirm: () => void }) {
  const width = showCancel && showConfirm ? '46%' : '100%';
  return (
    <View className="flex-row justify-between border-t border-page bg-white px-4 py-3">
      {showCancel && (
        <FootButton width={width} className="bg-white" onPress={onCancel}>
          <Text className="text-azure">{cancelText}</Text>
        </FootButton>
      )}
      {showConfirm && (
        <FootButton width={width} className="bg-azure" onPress={onConfirm}>
          <Text className="text-white">{submitText}</Text>
        </FootButton>
      )}
    </View>
  );
}
