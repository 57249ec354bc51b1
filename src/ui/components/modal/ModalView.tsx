/*
 * Draws a dialog from its props alone and holds no state: the owner decides on `visible` and
 * reacts to `onClose` and to the buttons' own `onPress`. A tap on the mask calls `onClose`,
 * whereas the back button does so only with `isHighest`. Title and buttons keep their height while
 * the body between them shrinks and scrolls, within a box limited by `styles.box`.
 */
import { Children, cloneElement, isValidElement, type ReactElement, type ReactNode } from 'react';
import { Pressable, type PressableProps, ScrollView, StyleSheet, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Mask } from '../mask/Mask';
import { useOverlayBack } from '../overlay/useOverlayBack';
import { Text, type TextProps } from '../text/Text';

export interface ModalButton extends PressableProps {
  /**
   * Picks the entry in `looks` and also serves as the React key, so a dialog can hold at most one
   * button of each type.
   */
  type: 'cancel' | 'confirm';
  label: string;
}

export interface ModalViewProps {
  visible?: boolean;
  buttons?: ModalButton[];
  title?: string;
  className?: string;
  maskClassName?: string;
  headerClassName?: string;
  bodyClassName?: string;
  bodyTextClassName?: string;
  children?: ReactNode;
  onClose?: () => void;
  /** The back button closes the dialog; without it the press is only kept from the screen beneath. */
  isHighest?: boolean;
}

const looks = {
  cancel: { button: 'border border-border bg-white active:bg-muted', label: 'text-muted-foreground' },
  confirm: { button: 'bg-primary active:opacity-80', label: 'text-white' },
};

/**
 * Gives the dialog's text style to direct children that are the kit's `Text`, replacing their own
 * `className`; anything else passes through untouched. The centring is a default that gives way as
 * soon as `className` is set, even to an empty string.
 */
const restyle = (child: ReactNode, className?: string) =>
  isValidElement(child) && child.type === Text
    ? cloneElement(child as ReactElement<TextProps>, {
        className: cn('text-lg font-medium text-foreground', className ?? 'text-center'),
      })
    : child;

/** The confirm dialog's box over the dimmed screen. */
export function ModalView({
  visible = false,
  buttons = [],
  title,
  className,
  maskClassName,
  headerClassName,
  bodyClassName,
  bodyTextClassName,
  children,
  onClose,
  isHighest = false,
}: ModalViewProps) {
  // Registered whatever `visible` says. Returning true claims the press in both cases, so without
  // `isHighest` the dialog stays open and the screen beneath still does not react.
  useOverlayBack(true, () => {
    if (isHighest) onClose?.();
    return true;
  });
  return (
    <View style={[StyleSheet.absoluteFill, !visible && { display: 'none' }]}>
      <Mask
        className={cn('items-center justify-center', maskClassName)}
        onPress={onClose}
        contentStyle={styles.box}
      >
        <View className={cn('w-full shrink rounded-2xl bg-white px-5 pb-5 pt-6', className)}>
          <View className={headerClassName}>
            <Text className="text-center text-[17px] font-medium">{title}</Text>
          </View>
          {/* A long text scrolls, so that the buttons stay on the screen. */}
          <ScrollView className="mb-5 shrink grow-0">
            <View className={cn('gap-1 px-2 pb-1 pt-3', bodyClassName)}>
              {Children.map(children, (child) => restyle(child, bodyTextClassName))}
            </View>
          </ScrollView>
          <View className="flex-row gap-3">
            {buttons.map(({ type, label, ...button }) => (
              <Pressable
                key={type}
                role="button"
                className={cn('h-11 flex-1 items-center justify-center rounded-lg', looks[type].button)}
                {...button}
              >
                <Text className={cn('text-base', looks[type].label)}>{label}</Text>
              </Pressable>
            ))}
          </View>
        </View>
      </Mask>
    </View>
  );
}

/**
 * The height limit is what makes a long body scroll; without it the box would grow with its text
 * and push the buttons off the screen.
 */
const styles = StyleSheet.create({ box: { width: '80%', maxHeight: '80%' } });
