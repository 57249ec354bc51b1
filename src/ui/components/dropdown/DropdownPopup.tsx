import type { ReactNode } from 'react';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { useInsets } from '@/ui/hooks/useInsets';
import { useWindowHeight } from '@/ui/hooks/useWindowHeight';
import { PopupComponent, type PopupComponentProps } from '../popup/PopupComponent';
import { type BarPlace, placeFrame } from './framePlace';

export interface DropdownPopupProps
  extends BarPlace,
    Pick<
      PopupComponentProps,
      'visible' | 'duration' | 'onPressOverlay' | 'onRequestClose' | 'onClose' | 'onClosed'
    > {
  zIndex?: number;
  /** Lets presses on the shade and on the strip beyond the content reach `onPressShade`. */
  closeOnPressOutside?: boolean;
  onPressShade?: () => void;
  /** The invisible layer over the bar and all on its far side. */
  showShade?: boolean;
  /** Keeps what the phone's own bar takes at the far edge as a strip of its own. */
  safeAreaInset?: boolean;
  contentClassName?: string;
  children?: ReactNode;
}

/** Places a panel against the bar, on the roomier side. Stands in the portal, whose layer covers the window. */
export function DropdownPopup({
  targetHeight,
  targetPageY,
  visible = false,
  zIndex,
  closeOnPressOutside = true,
  onPressShade,
  showShade = true,
  safeAreaInset = true,
  contentClassName,
  children,
  ...popup
}: DropdownPopupProps) {
  const { top, bottom } = useInsets();
  const windowHeight = useWindowHeight();
  // A keyboard may shorten the window: an open panel does not change sides for it.
  const [height, setHeight] = useState(windowHeight);
  if (!visible && height !== windowHeight) setHeight(windowHeight);
  const { opensUp, inset, region, shade } = placeFrame(
    { targetHeight, targetPageY },
    { height, top, bottom },
  );
  const [regionHeight, setRegionHeight] = useState(0);

  const pressOutside = () => closeOnPressOutside && onPressShade?.();
  const strip = safeAreaInset && (
    <Pressable testID="dropdown-strip" style={{ height: inset }} onPress={pressOutside} />
  );
  return (
    <>
      {visible && showShade && (
        <Pressable
          testID="dropdown-shade"
          className="absolute inset-x-0"
          style={{ ...shade, zIndex }}
          onPress={pressOutside}
        />
      )}
      <View
        className="absolute inset-x-0 overflow-hidden"
        style={{ ...region, zIndex }}
        pointerEvents="box-none"
        onLayout={({ nativeEvent }) => setRegionHeight(nativeEvent.layout.height)}
      >
        <PopupComponent
          {...popup}
          visible={visible}
          position={opensUp ? 'bottom' : 'top'}
          className="bg-transparent"
        >
          <View style={{ maxHeight: regionHeight }}>
            {opensUp && strip}
            <View
              className={cn('shrink bg-white', contentClassName)}
              style={{ maxHeight: Math.max(regionHeight - inset, 0) }}
            >
              {children}
            </View>
            {!opensUp && strip}
          </View>
        </PopupComponent>
      </View>
    </>
  );
}
