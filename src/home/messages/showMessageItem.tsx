/*
 * Shows a message in a popup on the portal layer, for callers that render nothing themselves. Each
 * call of showMessageItem makes a small store with the message and an open flag; FlashedMessage
 * subscribes to it, which is how the returned `close` and `setMessage` reach a popup already on
 * screen. Closing goes in steps: the flag falls, an effect calls `end`, and the popup's `onClosed`
 * removes the overlay, which stops the timer and calls `onClose`.
 */
import { useEffect } from 'react';
import { Pressable } from 'react-native';
import { createStore, type StoreApi, useStore } from 'zustand';
import { showOverlay, useShowing } from '@/ui/components/overlay/showOverlay';
import { PopupComponent, type PopupComponentProps } from '@/ui/components/popup/PopupComponent';
import { portalLayer } from '@/ui/components/portal/portalLayer';
import { useInsets } from '@/ui/hooks/useInsets';
import { MessageItem, type MessageItemProps } from './MessageItem';
import { MessageLevel } from './messageApi';

interface FlashOptions extends Omit<PopupComponentProps, 'visible' | 'position' | 'children' | 'duration'> {
  data?: MessageItemProps;
  /** Milliseconds until it closes; 0 leaves it open. */
  duration?: number;
  /** Keeps the screen below from being used. */
  forbidPress?: boolean;
  closeOnPress?: boolean;
  onPress?: () => void;
}

interface Flash {
  message: MessageItemProps;
  isOpen: boolean;
}

interface FlashedMessageProps extends FlashOptions {
  flash: StoreApi<Flash>;
  remove: () => void;
}

function FlashedMessage({
  flash,
  remove,
  overlay = false,
  forbidPress = false,
  closeOnPress = false,
  closeOnPressOverlay = false,
  onPress,
  ...popup
}: FlashedMessageProps) {
  const { message, isOpen } = useStore(flash);
  const { visible, end } = useShowing();
  const { top } = useInsets();
  // `close` and the timer live outside React and can only change the store; this effect carries
  // their wish to the overlay.
  useEffect(() => {
    if (!isOpen) end();
  }, [isOpen, end]);
  const close = () => end();
  const press = () => {
    // Closing comes first, but `onPress` runs whether or not the popup closes.
    if (closeOnPress) close();
    onPress?.();
  };
  return (
    <>
      {forbidPress && !closeOnPress && <Pressable className="absolute inset-0" onPress={press} />}
      <PopupComponent
        className="inset-x-3 min-h-0 rounded-xl border border-border"
        style={{ top: top + 8 }}
        {...popup}
        visible={visible}
        position="top"
        overlay={overlay}
        closeOnPressOverlay={closeOnPressOverlay}
        onPressOverlay={close}
        onClosed={remove}
      >
        <Pressable onPress={press}>
          <MessageItem {...message} />
        </Pressable>
      </PopupComponent>
    </>
  );
}

/** Flashes a message at the top of the screen. */
export function showMessageItem({
  data = { title: '', createTime: '', content: '', level: MessageLevel.Normal },
  duration = 2000,
  onClose,
  ...options
}: FlashOptions = {}) {
  const flash = createStore<Flash>(() => ({ message: data, isOpen: true }));
  const close = () => flash.setState({ isOpen: false });
  // With 0 there is no timer, and clearTimeout accepts the undefined that is left.
  const timer = duration > 0 ? setTimeout(close, duration) : undefined;
  // `remove` is wrapped in a function because the element is built before showOverlay has returned
  // it.
  const remove = showOverlay(
    portalLayer,
    <FlashedMessage {...options} flash={flash} remove={() => remove()} />,
    {
      onRemoved: () => {
        clearTimeout(timer);
        onClose?.();
      },
    },
  );
  // A new message does not restart the timer: the time still runs from the first one.
  return { close, setMessage: (message: MessageItemProps) => flash.setState({ message }) };
}
