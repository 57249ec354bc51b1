import { Portal } from '../portal/Portal';
import { Text } from '../text/Text';
import { dismissedBy } from './dismissedBy';
import { KeyboardShim } from './KeyboardShim';
import { PopupComponent, type PopupComponentProps } from './PopupComponent';
import { PopupHeader } from './PopupHeader';

interface BottomPopupProps
  extends Pick<PopupComponentProps, 'visible' | 'className' | 'onOpen' | 'onClosed' | 'children'> {
  title: string;
  /** The close button, the back button or a tap beside the sheet was pressed. */
  onClose: () => void;
}

/** A titled sheet whose content goes with each closing, drawn where it is declared. */
export const BottomPopupComponent = ({ title, onClose, children, ...props }: BottomPopupProps) => (
  <PopupComponent
    position="bottom"
    round
    destroyOnClosed
    safeAreaInsetBottom
    {...props}
    {...dismissedBy(onClose)}
  >
    <PopupHeader
      leftExtra={<Text className="text-base font-medium">{title}</Text>}
      className="border-b border-rule"
      onClose={onClose}
    />
    {children}
    <KeyboardShim />
  </PopupComponent>
);

/** The same sheet above the screen that declares it. */
export const BottomPopup = (props: BottomPopupProps) => (
  <Portal>
    <BottomPopupComponent {...props} />
  </Portal>
);
