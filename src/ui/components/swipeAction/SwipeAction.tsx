/*
 * Wraps content in a swipeable row with a button on either side, and tells the provider around it
 * when it is about to open, so that the row opened before can be closed. A press on a button runs
 * the caller's action and then closes the row. Outside a provider the context's default does
 * nothing, so rows there open independently of each other.
 */
import { type ReactNode, useContext, useMemo, useRef } from 'react';
import { TouchableOpacity, View } from 'react-native';
import ReanimatedSwipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { SwipeActionContext, type SwipeRow } from './SwipeActionProvider';

export interface SwipeActionProps {
  children?: ReactNode;
  leftAction?: ReactNode;
  /** A bin unless given. */
  rightAction?: ReactNode;
  onLeftAction?: () => void;
  /**
   * May be left out: the button is still drawn, and a press on it just closes the row.
   */
  onRightAction?: () => void;
  /** The left button is uncovered by dragging the row to the right. */
  enableLeftSwipe?: boolean;
  enableRightSwipe?: boolean;
  /** Of the right button, red without it. */
  rightActionClassName?: string;
}

const ActionButton = ({
  label,
  className,
  onPress,
  children,
}: {
  /** For screen readers, where the content has no words. */
  label?: string;
  className: string;
  onPress: () => void;
  children: ReactNode;
}) => (
  <TouchableOpacity
    accessibilityRole="button"
    aria-label={label}
    className={cn('w-20 items-center justify-center', className)}
    onPress={onPress}
  >
    {children}
  </TouchableOpacity>
);

/** A list row that slides aside and uncovers a button. */
export function SwipeAction({
  children,
  leftAction,
  rightAction,
  onLeftAction,
  onRightAction,
  enableLeftSwipe = true,
  enableRightSwipe = true,
  rightActionClassName,
}: SwipeActionProps) {
  const { setCurrentOpenSwipeable } = useContext(SwipeActionContext);
  const swipeable = useRef<SwipeableMethods>(null);
  // The provider compares rows by identity, so this object has to stay the same across renders; a
  // fresh one would make a row that reports twice close itself. `close` reads the ref when it is
  // called, so once the row is unmounted it finds null and does nothing.
  const row = useMemo<SwipeRow>(() => ({ close: () => swipeable.current?.close() }), []);

  // Builds the press handler for one side. The action comes first and its result is not awaited,
  // so the row begins to close while asynchronous work may still be going on.
  const act = (action?: () => void) => () => {
    action?.();
    row.close();
  };

  return (
    <View className="overflow-hidden rounded-lg">
      <ReanimatedSwipeable
        ref={swipeable}
        overshootLeft={false}
        overshootRight={false}
        onSwipeableWillOpen={() => setCurrentOpenSwipeable(row)}
        renderLeftActions={
          enableLeftSwipe
            ? () => (
                <ActionButton className="bg-success" onPress={act(onLeftAction)}>
                  {leftAction}
                </ActionButton>
              )
            : undefined
        }
        renderRightActions={
          enableRightSwipe
            ? () => (
                <ActionButton
                  label={rightAction ? undefined : '删除'}
                  className={cn('bg-danger', rightActionClassName)}
                  onPress={act(onRightAction)}
                >
                  {rightAction || <Icon name="vorta-delete" className="size-5 fill-white" />}
                </ActionButton>
              )
            : undefined
        }
      >
        <View className="bg-white p-3">{children}</View>
      </ReanimatedSwipeable>
    </View>
  );
}
SwipeAction.displayName = 'SwipeAction';
