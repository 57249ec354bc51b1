/*
 * Supplies the styled pieces of an alert dialog: a shade that is drawn only while open, and the
 * card with its texts and two footer buttons. The parts share no state or context, so opening and
 * closing stay with whoever passes `open` and the press handlers. Callers' classes are merged
 * after the defaults.
 */
import type { Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { cn } from '@/ui/cn';
import { ButtonBody, type ButtonBodyProps } from '../button/ButtonBody';
import { useOverlayBack } from '../overlay/useOverlayBack';
import { Text, type TextProps } from '../text/Text';

interface PartProps extends ViewProps {
  ref?: Ref<View>;
}

/** Covers the screen behind the card while it is open, and takes the touches beside it and the back button. */
export function AlertDialogRoot({ open = false, className, ...props }: PartProps & { open?: boolean }) {
  // Hooks must run in the same order on each render, so this stays above the early return and is
  // told by `open` whether it applies. The handler closes nothing.
  useOverlayBack(open, () => true);
  // Closed means unmounted: state held inside the card is lost, and the fade plays anew at each
  // opening.
  if (!open) return null;
  return (
    <Animated.View entering={FadeIn.duration(150)} className="absolute inset-0 bg-black/50">
      <View className={cn('flex-1 items-center justify-center', className)} {...props} />
    </Animated.View>
  );
}

/**
 * `overflow-hidden` keeps children, such as the square-cornered footer buttons, within the card's
 * rounded corners.
 */
export function AlertDialogContent({ className, ...props }: PartProps) {
  return (
    <View
      role="alertdialog"
      accessibilityViewIsModal
      className={cn('w-4/5 overflow-hidden rounded-xl bg-white', className)}
      {...props}
    />
  );
}

export function AlertDialogHeader({ className, ...props }: PartProps) {
  return <View className={cn('px-5 pt-5', className)} {...props} />;
}

export function AlertDialogTitle({ className, ...props }: TextProps) {
  return <Text role="heading" className={cn('text-center font-semibold', className)} {...props} />;
}

export function AlertDialogDescription({ className, ...props }: TextProps) {
  return <Text className={cn('text-center text-lg text-black/60', className)} {...props} />;
}

export function AlertDialogFooter({ className, ...props }: PartProps) {
  return <View className={cn('flex-row border-t border-border', className)} {...props} />;
}

/**
 * `flex-1` gives two buttons equal widths and lets a lone one take the rest of the row.
 */
const footerButton = 'h-[47px] flex-1 items-center justify-center active:opacity-80';

export function AlertDialogCancel({ className, ...props }: ButtonBodyProps) {
  return (
    <ButtonBody
      className={cn(footerButton, className)}
      labelClassName={() => 'text-[15px] font-normal text-black/85'}
      {...props}
    />
  );
}

export function AlertDialogAction({ className, ...props }: ButtonBodyProps) {
  return (
    <ButtonBody
      className={cn(footerButton, className)}
      labelClassName={() => 'text-[15px] font-medium text-primary'}
      {...props}
    />
  );
}
