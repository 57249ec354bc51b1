import { type ReactNode, useEffect, useState } from 'react';
import { Pressable, View } from 'react-native';
import checkCircle from '@/assets/images/check-circle.png';
import vortaCheckCircle from '@/assets/images/vorta-check-circle.png';
import { cn } from '@/ui/cn';
import { kitApp } from '@/ui/kitApp';
import { Icon } from '../icon/Icon';
import { Image } from '../image/Image';
import { Circular } from '../loading/Circular';
import { Spinner } from '../loading/Spinner';
import { useShowing } from '../overlay/showOverlay';
import { PopupComponent, type PopupComponentProps } from '../popup/PopupComponent';
import { Text } from '../text/Text';

export interface ToastHandle {
  close(): void;
  setMessage(message: string): void;
}

export interface ToastOptions
  extends Omit<PopupComponentProps, 'position' | 'visible' | 'children' | 'onPressOverlay' | 'duration'> {
  type?: 'text' | 'loading' | 'success' | 'fail' | 'warn' | 'icon';
  message?: string;
  /** Milliseconds until the toast closes by itself; 0 keeps it until `close`. */
  duration?: number;
  position?: 'top' | 'middle' | 'bottom';
  /** The screen under the toast takes no touches. */
  forbidPress?: boolean;
  /** A tap on the bubble closes the toast; the screen then stays pressable. */
  closeOnPress?: boolean;
  closeOnPressOverlay?: boolean;
  loadingType?: 'spinner' | 'circular';
  /** The picture of the type "icon". */
  icon?: ReactNode;
}

const pictures = {
  main: { success: checkCircle, fail: ['dqp-error', 'fill-white'], warn: ['dqp-warn', 'fill-white'] },
  vorta: {
    success: vortaCheckCircle,
    fail: ['vorta-error', 'fill-danger'],
    warn: ['vorta-warn', 'fill-warning'],
  },
} as const;

function Picture({ type, loadingType, icon }: Pick<ToastOptions, 'type' | 'loadingType' | 'icon'>) {
  const own = pictures[kitApp()];
  switch (type) {
    case 'loading':
      return loadingType === 'circular' ? (
        <Circular colorClassName="stroke-white" />
      ) : (
        <Spinner colorClassName="bg-white" />
      );
    case 'success':
      return <Image source={own.success} className="size-8" showLoading={false} />;
    case 'fail':
    case 'warn': {
      const [name, color] = own[type];
      return <Icon name={name} className={cn('size-8', color)} />;
    }
    default:
      return type === 'icon' ? icon : null;
  }
}

const places = { top: 'justify-start', middle: 'justify-center', bottom: 'justify-end' };

/** Options that hold a value for all that has a default. */
export type SettledOptions = ToastOptions & Required<Pick<ToastOptions, 'type' | 'duration' | 'position'>>;

interface ToastViewProps extends Omit<SettledOptions, 'duration'> {
  /** Told how to reach the toast while it is seen, and null when it is not any more. */
  onReady: (view: ToastHandle | null) => void;
  onClose: () => void;
}

/** The toast's bubble: opens once drawn, and tells `onClose` when it starts to close. */
export function ToastView({
  onReady,
  type,
  message: firstMessage,
  position,
  forbidPress,
  closeOnPress,
  closeOnPressOverlay,
  overlay,
  loadingType,
  icon,
  onClose,
  ...panel
}: ToastViewProps) {
  const { visible, end } = useShowing();
  const [message, setMessage] = useState(firstMessage);
  useEffect(() => {
    if (!visible) return;
    onReady({ close: end, setMessage });
    return () => onReady(null);
  }, [visible, end, onReady]);
  const close = () => end();
  const isGuarded = forbidPress && !closeOnPress;
  return (
    <PopupComponent
      {...panel}
      visible={visible}
      overlay={overlay}
      onPressOverlay={closeOnPressOverlay ? close : undefined}
      onClose={onClose}
    >
      <View
        // A phone leaves out a view that draws nothing, and the presses that this one holds back would go through.
        collapsable={false}
        className={cn('h-full w-full items-center py-[20vh]', places[position])}
        pointerEvents={isGuarded ? 'auto' : 'box-none'}
      >
        <Pressable
          role="alert"
          className={cn(
            'items-center justify-center gap-2 rounded-lg bg-black/80 px-4 py-3',
            type === 'text' ? 'max-w-[80%]' : 'min-h-[110px] w-32',
          )}
          onPress={closeOnPress ? close : undefined}
        >
          <Picture type={type} loadingType={loadingType} icon={icon} />
          {message ? <Text className="text-center text-sm leading-[22px] text-white">{message}</Text> : null}
        </Pressable>
      </View>
    </PopupComponent>
  );
}
