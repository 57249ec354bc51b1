import type { ReactNode } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { cn } from '@/ui/cn';
import { useInsets } from '@/ui/hooks/useInsets';
import { AppIcon } from '../appIcon/AppIcon';
import { PopupLayer } from '../modalPopup/Popup';
import { Text } from '../text/Text';

interface ActionSheetViewProps {
  title?: string | null;
  /** The close icon stands in the title's row, and so needs a title. */
  showRightIcon?: boolean;
  onCancel?: () => void;
  children?: ReactNode;
}

/** The panel of a bottom menu; its children are the rows. */
export function ActionSheetView({ title, showRightIcon, onCancel, children }: ActionSheetViewProps) {
  const { bottom } = useInsets();
  return (
    <PopupLayer show closeOnBack onClose={onCancel} className="justify-end">
      <View className="rounded-t-2xl bg-white" style={{ paddingBottom: bottom + 12 }}>
        {title ? (
          <View className="flex-row items-center justify-between gap-4 border-b border-track px-4">
            <Text className="shrink py-4 text-lg font-medium text-black">{title}</Text>
            {showRightIcon && (
              <Pressable
                accessibilityRole="button"
                accessibilityLabel="关闭"
                hitSlop={12}
                className="active:opacity-60"
                onPress={() => onCancel?.()}
              >
                <AppIcon name="close-solid" className="size-5" />
              </Pressable>
            )}
          </View>
        ) : null}
        <ScrollView
          className={cn('max-h-[400px] grow-0', !title && 'mt-3')}
          showsVerticalScrollIndicator={false}
        >
          {children}
        </ScrollView>
      </View>
    </PopupLayer>
  );
}
