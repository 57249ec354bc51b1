import type { ReactNode } from 'react';
import { dismissedBy } from '@/ui/components/popup/dismissedBy';
import { Popup } from '@/ui/components/popup/Popup';
import { Text } from '@/ui/components/text/Text';

interface BottomPopupProps {
  visible: boolean;
  title: string;
  className?: string;
  onOpen?: () => void;
  onClose: () => void;
  children: ReactNode;
}

/** A titled sheet whose content goes with each closing. */
export const BottomPopup = ({ visible, title, className, onOpen, onClose, children }: BottomPopupProps) => (
  <Popup
    visible={visible}
    position="bottom"
    round
    destroyOnClosed
    safeAreaInsetBottom
    className={className}
    onOpen={onOpen}
    {...dismissedBy(onClose)}
  >
    <Popup.Header
      leftExtra={<Text className="text-base font-medium">{title}</Text>}
      className="border-b border-rule"
      onClose={onClose}
    />
    {children}
    <Popup.KeyboardShim />
  </Popup>
);
