/*
 * Styled building blocks for a sheet at the bottom of the screen: a popup that the caller opens
 * and closes, and the header, scrolling body, rows and footer to nest in it. The parts hold no
 * state, so a press on a row closes nothing by itself; the caller changes `open` in its own
 * handler.
 */
import { Pressable, type PressableProps, ScrollView, View, type ViewProps } from 'react-native';
import { cn } from '@/ui/cn';
import { PopupComponent, type PopupComponentProps } from '../popup/PopupComponent';
import { Text, type TextProps } from '../text/Text';

export interface ActionSheetRootProps extends Omit<PopupComponentProps, 'visible' | 'position'> {
  open?: boolean;
}

/** Stands at the bottom of the screen while it is open. A tap beside it and the back button do nothing. */
export function ActionSheetRoot({ open, className, ...props }: ActionSheetRootProps) {
  // `visible`, `position` and the class follow the spread, so the caller's properties cannot
  // replace them. Those before the spread are defaults that a caller can override.
  return (
    <PopupComponent
      round
      safeAreaInsetBottom
      closeOnPressOverlay={false}
      onRequestClose={() => true}
      {...props}
      visible={open}
      position="bottom"
      className={cn('min-h-0', className)}
    />
  );
}

export function ActionSheetContainer(props: ViewProps) {
  return <View {...props} />;
}

export function ActionSheetHeader({ className, ...props }: ViewProps) {
  return <View className={cn('gap-1 border-b border-border px-4 py-3', className)} {...props} />;
}

export function ActionSheetTitle({ className, ...props }: TextProps) {
  return <Text className={cn('text-center font-medium', className)} {...props} />;
}

export function ActionSheetDescription({ className, ...props }: TextProps) {
  return <Text className={cn('text-center text-sm text-muted-foreground', className)} {...props} />;
}

export function ActionSheetContent({ className, ...props }: ViewProps) {
  // The height limit sits on the scroll view: a short list takes its own height and a long one
  // scrolls. `className` goes to the inner view and so cannot lift the limit.
  return (
    <ScrollView className="max-h-100 grow-0" bounces={false}>
      <View className={className} {...props} />
    </ScrollView>
  );
}

export function ActionSheetItem({ className, disabled, ...props }: PressableProps) {
  // `disabled` is taken out of the properties because it also picks the class: a disabled row is
  // dimmed and gives no feedback to a press.
  return (
    <Pressable
      role="button"
      disabled={disabled}
      className={cn(
        'min-h-14 items-center justify-center border-b border-muted px-4 py-3',
        disabled ? 'opacity-40' : 'active:bg-muted',
        className,
      )}
      {...props}
    />
  );
}

export function ActionSheetFooter({ className, ...props }: ViewProps) {
  return <View className={cn('border-t-8 border-muted', className)} {...props} />;
}

export function ActionSheetAction({ className, ...props }: PressableProps) {
  return (
    <Pressable
      role="button"
      className={cn('min-h-14 items-center justify-center px-4 py-3 active:bg-muted', className)}
      {...props}
    />
  );
}
