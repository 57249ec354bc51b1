/*
 * Lays placeholders over a cached picture while it loads and after it fails. `useReports` turns
 * the picture's events into two flags, and `useLayers` builds from these the box, its layers and a
 * larger copy. `Image` and `VortaImage` share all of that and differ in the press: one calls a
 * handler, the other opens the copy on a page of its own.
 */
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { kitApp } from '@/ui/kitApp';
import { Icon } from '../icon/Icon';
import { dismissedBy } from '../popup/dismissedBy';
import { Popup } from '../popup/Popup';
import { Text } from '../text/Text';
import { CachedImage, type CachedImageProps } from './CachedImage';

const corners = {
  base: 'rounded-none',
  small: 'rounded-sm',
  media: 'rounded-md',
  large: 'rounded-lg',
  full: 'rounded-full',
};

/**
 * `onLoad` and `onError` are declared anew below because they are called without an event here.
 */
interface CommonProps extends Omit<CachedImageProps, 'onLoad' | 'onError'> {
  radius?: keyof typeof corners;
  showLoading?: boolean;
  showError?: boolean;
  slotLoding?: ReactNode;
  slotError?: ReactNode;
  /** Shown while loading and after a failure where the slot of its own is absent. */
  children?: ReactNode;
  onLoad?: () => void;
  onError?: () => void;
}

export interface ImageProps extends CommonProps {
  onClick?: () => void;
}

export interface VortaImageProps extends CommonProps {
  /** A press opens the picture on a page of its own. */
  preview?: boolean;
}

/** What the picture has reported so far. A new source resets nothing: a loaded picture stays until the next. */
function useReports({ source, onLoad, onError, onLoadEnd }: CommonProps) {
  // Starts as loading, so the placeholder is there from the first drawing, before any event.
  const [isLoading, setLoading] = useState(true);
  const [isFailed, setFailed] = useState(false);
  const settle = (failed: boolean, tell?: () => void) => {
    // Without a source neither the flags nor the owner hear of a load or a failure; `onLoadEnd`
    // still ends the loading.
    if (!source) return;
    setLoading(false);
    // A later success clears an earlier failure, and the error placeholder goes with it.
    setFailed(failed);
    tell?.();
  };
  return {
    isLoading,
    isFailed,
    reports: {
      onLoad: () => settle(false, onLoad),
      onError: () => settle(true, onError),
      onLoadEnd: () => {
        setLoading(false);
        onLoadEnd?.();
      },
    },
  };
}

/**
 * Covers the picture instead of replacing it, so the picture stays mounted and can go on loading
 * underneath.
 */
const Placeholder = ({ children }: PropsWithChildren) => (
  <View className="absolute inset-0 items-center justify-center bg-muted">{children}</View>
);

function useLayers({
  radius = 'base',
  className,
  showLoading = true,
  showError = true,
  slotLoding,
  slotError,
  children,
  ...picture
}: CommonProps) {
  // `picture` still holds the owner's handlers. `reports` is spread after it wherever the picture
  // is drawn, so that they are called through `settle` and not directly.
  const { isLoading, isFailed, reports } = useReports(picture);
  const box = cn('overflow-hidden', corners[radius], className);
  const layers = (
    <>
      <CachedImage className="size-full" {...picture} {...reports} />
      {showLoading && isLoading && (
        <Placeholder>
          {slotLoding ?? children ?? <Text className="text-[10px] text-placeholder">加载中...</Text>}
        </Placeholder>
      )}
      {showError && isFailed && !isLoading && (
        <Placeholder>
          {slotError ?? children ?? (
            <Icon name={kitApp() === 'vorta' ? 'vorta-image-off' : 'image-off'} className="size-6" />
          )}
        </Placeholder>
      )}
    </>
  );
  // The copy reports to the same flags as the small picture, so a failure in the preview also
  // shows on the small one. Its class comes last and sets the size of the preview.
  return { box, layers, copy: <CachedImage {...picture} {...reports} className="h-96 w-full" /> };
}

/** A picture with placeholders while it loads and when it fails. */
export function Image({ onClick, ...props }: ImageProps) {
  const { box, layers } = useLayers(props);
  // Only a picture with a handler becomes a button; otherwise it is a plain view that takes no
  // press.
  return onClick ? (
    <Pressable role="button" aria-label={props['aria-label'] ?? '查看图片'} className={box} onPress={onClick}>
      {layers}
    </Pressable>
  ) : (
    <View className={box}>{layers}</View>
  );
}

/** The repair app's picture, which opens a preview instead of calling a handler. */
export function VortaImage({ preview = false, ...props }: VortaImageProps) {
  const { box, layers, copy } = useLayers(props);
  // Set to the value of `preview` on a press, so a picture without a preview stays closed.
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Pressable
        accessible={preview}
        role={preview ? 'button' : undefined}
        aria-label={preview ? (props['aria-label'] ?? '查看图片') : undefined}
        className={box}
        onPress={() => setOpen(preview)}
      >
        {layers}
      </Pressable>
      {preview && (
        <Popup.Page visible={isOpen} round destroyOnClosed {...dismissedBy(close)}>
          <Popup.Header onClose={close} />
          <View
            aria-label="关闭预览"
            className="flex-1 justify-center bg-black"
            onStartShouldSetResponder={() => {
              // Runs as the touch begins, not when the finger lifts. Returning true claims the
              // touch for this view.
              close();
              return true;
            }}
          >
            {copy}
          </View>
        </Popup.Page>
      )}
    </>
  );
}
