import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  Animated,
  Keyboard,
  Pressable,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { phone } from '@/platform/phone';
import { useKeyboardHeight } from '@/ui/hooks/useKeyboardHeight';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { KeyboardShim } from '../popup/KeyboardShim';
import { SheetTitle } from '../popup/SheetTitle';
import { usePanel } from '../popup/usePanel';

export interface PopupHandle {
  readonly visible: boolean;
  /** Opens the sheet and hands a value on to the form in it. */
  onOpen: (value?: unknown) => void;
  onClose: () => void;
}

export interface PopupProps {
  ref?: Ref<PopupHandle>;
  /** Without it there is no title bar, and no close icon. */
  title?: string;
  isShowClose?: boolean;
  children?: ReactNode;
  /** On: the body scrolls. */
  scrollView?: boolean;
  /** Stands under the body, usually the buttons. */
  extraBottom?: ReactNode;
  /** Keeps the buttons above the soft keyboard. */
  isSoftView?: boolean;
  onInitValueChange?(value: unknown): void;
  onVisibleChange?: (visible: boolean) => void;
  onCloseCallback?: () => void;
}

/** A bottom sheet for a short form; its screen opens it through the handle. What was typed outlives a closing. */
export function Popup({
  ref,
  title,
  isShowClose = true,
  children,
  scrollView = true,
  extraBottom,
  isSoftView = false,
  onInitValueChange,
  onVisibleChange,
  onCloseCallback,
}: PopupProps) {
  const { height } = useWindowDimensions();
  const [isOpen, setOpen] = useState(false);
  const isOpenNow = useRef(false);

  const show = (visible: boolean) => {
    isOpenNow.current = visible;
    setOpen(visible);
    onVisibleChange?.(visible);
  };
  const open = usePersistFn((value?: unknown) => {
    if (value) onInitValueChange?.(value);
    show(true);
  });
  const close = usePersistFn(() => {
    show(false);
    onCloseCallback?.();
  });
  useImperativeHandle(
    ref,
    () => ({
      get visible() {
        return isOpenNow.current;
      },
      onOpen: open,
      onClose: close,
    }),
    [open, close],
  );
  const { presence } = usePanel({
    visible: isOpen,
    lazyRender: false,
    onBack: () => {
      close();
      return true;
    },
  });

  const dismiss = () => {
    close();
    Keyboard.dismiss();
  };

  const distance = presence.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <Animated.View
      style={[styles.layer, { transform: [{ translateY: distance }] }]}
      aria-hidden={!isOpen}
      pointerEvents={isOpen ? 'auto' : 'none'}
    >
      <Pressable aria-label="mask" className="absolute inset-0 bg-black/35" onPress={dismiss} />
      <View className="rounded-t-2xl bg-white">
        {title ? <SheetTitle title={title} onClose={isShowClose ? close : undefined} /> : null}
        {children ? <Body scrolls={scrollView}>{children}</Body> : null}
        <View className="pb-5">{extraBottom}</View>
        <KeyboardRoom isSoftView={isSoftView} />
      </View>
    </Animated.View>
  );
}

/** A body that does not scroll is as high as its content: nothing of it could be reached beyond an end. */
const Body = ({ scrolls, children }: { scrolls: boolean; children: ReactNode }) =>
  scrolls ? (
    <ScrollView
      className="max-h-[300px] grow-0"
      contentContainerClassName="px-4"
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
    >
      {children}
    </ScrollView>
  ) : (
    <View className="px-4">{children}</View>
  );

/** Lifts the sheet for the soft keyboard: by all of it for buttons that must stay in sight. */
function KeyboardRoom({ isSoftView }: { isSoftView: boolean }) {
  const keyboard = useKeyboardHeight();
  if (isSoftView) return <KeyboardShim />;
  return phone.os === 'ios' ? <View style={{ height: keyboard / 2 }} /> : null;
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 20, justifyContent: 'flex-end' },
});
