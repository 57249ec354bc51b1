import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import { ScrollView } from 'react-native';
import { BottomPopup } from '@/ui/components/popup/BottomPopup';

interface StudyPopupHandle {
  readonly visible: boolean;
  /** Opens the popup, with a value for its owner. */
  onOpen: (value?: string) => void;
  onClose: () => void;
}

interface StudyPopupProps {
  ref?: Ref<StudyPopupHandle>;
  title?: string;
  visible: boolean;
  children?: ReactNode;
  onVisibleChange: (visible: boolean) => void;
  onInitValueChange?: (value: string) => void;
}

/** A titled list at the foot of the screen; its owner holds whether it shows. */
export function StudyPopup({
  ref,
  title = '',
  visible,
  children,
  onVisibleChange,
  onInitValueChange,
}: StudyPopupProps) {
  useImperativeHandle(ref, () => ({
    visible,
    onOpen: (value) => {
      if (value) onInitValueChange?.(value);
      onVisibleChange(true);
    },
    onClose: () => onVisibleChange(false),
  }));
  return (
    <BottomPopup visible={visible} title={title} onClose={() => onVisibleChange(false)}>
      {children && (
        <ScrollView className="max-h-[300px] min-h-[100px]" contentContainerClassName="px-4 pb-4">
          {children}
        </ScrollView>
      )}
    </BottomPopup>
  );
}
