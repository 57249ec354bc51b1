/*
 * Slides a drawer of filters in from the right and answers its caller after it has left.
 * `showFilerModal` splits its options: `success`, `fail` and `complete` go to the root overlay,
 * the rest to the drawer. Buttons, mask and back button all end in one `close`, which tells `onOk`
 * or `onReset` at once and gives the overlay its answer 500 ms later.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import type { Callbacks } from '@/ui/callbacks';
import { cn } from '@/ui/cn';
import { useInsets } from '@/ui/hooks/useInsets';
import { Button } from '../button/Button';
import { PopupLayer } from '../modalPopup/Popup';
import { type ModalResult, openRootOverlay } from '../overlay/openRootOverlay';
import { useShowing } from '../overlay/showOverlay';
import { Text } from '../text/Text';

interface DrawerProps {
  title?: string;
  children?: ReactNode;
  restText?: string;
  okText?: string;
  /** Stands in place of the two buttons; an empty value leaves the drawer without a footer. */
  customizeFooter?: ReactNode;
  /**
   * Called as the drawer starts to leave, so before `complete`.
   */
  onOk?: () => void;
  onReset?: () => void;
  className?: string;
}

export type ShowFilerModalOptions = DrawerProps & Callbacks<ModalResult>;

/** The time that the drawer has for leaving. */
const leaving = 500;

function FilterDrawer({
  title = '筛选',
  children,
  restText = '重置',
  okText = '确定',
  customizeFooter = 'default',
  onOk,
  onReset,
  className,
  onClosed,
}: DrawerProps & { onClosed: () => void }) {
  const { visible, end } = useShowing();
  // True only while the drawer rests open. The filters are mounted from the start but stay
  // transparent until then.
  const [isStill, setStill] = useState(false);
  const { width } = useWindowDimensions();
  const insets = useInsets();

  // Relies on `end` to let only the first closing through, so a second tap, or a tap on the other
  // button, tells nothing more. The timer is set before `tell` runs, so the overlay is still
  // answered if the caller's handler throws. Without `tell`, as from the mask, the drawer just
  // leaves.
  const close = (tell?: () => void) =>
    end(() => {
      setStill(false);
      setTimeout(onClosed, leaving);
      tell?.();
    });

  return (
    <PopupLayer
      show={visible}
      from="right"
      closeOnBack
      onOpened={() => setStill(true)}
      onClose={() => close()}
      className="flex-row justify-end"
    >
      <View
        className={cn('flex-1 justify-between bg-white py-4', className)}
        style={{ width: width * 0.8, paddingBottom: insets.bottom + 16 }}
      >
        <View className="shrink" style={{ paddingTop: insets.top }}>
          <Text className="pb-3 text-center text-lg">{title}</Text>
          {/* Heavy filters would hold up the movement on a slow phone. */}
          <ScrollView className={cn('shrink grow-0 px-3', !isStill && 'opacity-0')}>{children}</ScrollView>
        </View>
        {customizeFooter === 'default' ? (
          <View className="flex-row gap-4 px-3 pt-3">
            <Button variant="outline" className="flex-1" onPress={() => close(onReset)}>
              <Text>{restText}</Text>
            </Button>
            <Button className="flex-1" onPress={() => close(onOk)}>
              <Text>{okText}</Text>
            </Button>
          </View>
        ) : (
          customizeFooter || null
        )}
      </View>
    </PopupLayer>
  );
}

/** Opens a drawer of filters at the right. Which button closed it reaches the caller through `onOk` and `onReset`. */
export const showFilerModal = ({ success, fail, complete, ...drawer }: ShowFilerModalOptions = {}) =>
  openRootOverlay<ModalResult>(
    'showFilerModal',
    { success, fail, complete },
    { errMsg: 'showFilerModal:ok', confirm: false, cancel: true },
    (answer) => <FilterDrawer {...drawer} onClosed={() => answer()} />,
  );
