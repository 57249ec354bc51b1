/*
 * Offers a task's original period or a longer one and hands the answer to the caller as a boolean.
 * The popup keeps visibility and title to itself and passes the rest to TimeChoice, which holds
 * the choice. Confirming reports the answer first and closes a moment later; cancelling only
 * closes.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { BottomPopup } from '@/ui/components/popup/BottomPopup';
import { ReasonButtons } from '../reason/ReasonButtons';
import { AnswerRow } from './AnswerRow';
import { extensionText } from './durations';

interface TimeSelectFlagPopupProps {
  visible: boolean;
  onClose: () => void;
  /** Gets whether the period grows; nothing when the user has not chosen. */
  onConfirm: (isExtended?: boolean) => void;
  title?: string;
  /**
   * Hours, as a number or inside a text: "30H" is shown as 1天6小时.
   */
  auditAddExecuteDuration?: string | number;
  confirmText?: string;
}

/** Asks whether a task's period stays or grows. */
export const TimeSelectFlagPopup = ({
  visible,
  onClose,
  title = '备注',
  ...choice
}: TimeSelectFlagPopupProps) => (
  <BottomPopup visible={visible} title={title} onClose={onClose}>
    <TimeChoice onClose={onClose} {...choice} />
  </BottomPopup>
);

function TimeChoice({
  onClose,
  onConfirm,
  auditAddExecuteDuration,
  confirmText = '确认',
}: Omit<TimeSelectFlagPopupProps, 'visible' | 'title'>) {
  const [isExtended, setExtended] = useState<boolean>();
  // A ref changes at once, without waiting for a render, so a second press within the 150 ms
  // before closing is stopped. It is not reset, so one mounted TimeChoice confirms once.
  const isConfirmed = useRef(false);
  return (
    <View className="pb-4">
      <View className="px-4 pt-2">
        <AnswerRow
          text="按原时限到店完成任务"
          isChosen={isExtended === false}
          onPress={() => setExtended(false)}
        />
        <AnswerRow
          text={`按原时限+${extensionText(auditAddExecuteDuration)}到店完成任务`}
          isChosen={isExtended === true}
          onPress={() => setExtended(true)}
        />
      </View>
      <ReasonButtons
        confirmText={confirmText}
        onCancel={onClose}
        onConfirm={() => {
          if (isConfirmed.current) return;
          isConfirmed.current = true;
          onConfirm(isExtended);
          setTimeout(onClose, 150);
        }}
      />
    </View>
  );
}
