import type { Callbacks } from '@/ui/callbacks';
import { type ModalResult, openRootOverlay } from '../overlay/openRootOverlay';
import { Text } from '../text/Text';
import { type ModalButton, ModalView, type ModalViewProps } from './ModalView';

export { hideLoading, hideToast, showLoading, showToast } from '../toastOverlay/toastOverlay';

export interface ShowModalOptions
  extends Callbacks<ModalResult>,
    Omit<ModalViewProps, 'visible' | 'buttons' | 'children' | 'onClose'> {
  /** One text, or one line an entry. */
  content?: string | string[];
  showCancel?: boolean;
  cancelText?: string;
  confirmText?: string;
}

const confirmed: ModalResult = { errMsg: 'showModal:ok', confirm: true, cancel: false };
const canceled: ModalResult = { errMsg: 'showModal:cancel', confirm: false, cancel: true };

const lines = (content: string | string[]) => {
  if (typeof content === 'string') return [content];
  if (Array.isArray(content)) return content;
  throw new Error('content must be a text or a list of texts');
};

/** Asks the user to confirm; a tap beside the dialog answers like its cancel button. */
export function showModal({
  title = '',
  content = '',
  showCancel = true,
  cancelText = '取消',
  confirmText = '确定',
  success,
  fail,
  complete,
  ...view
}: ShowModalOptions = {}) {
  return openRootOverlay<ModalResult>('showModal', { success, fail, complete }, (answer) => {
    const confirm: ModalButton = {
      type: 'confirm',
      label: confirmText,
      onPress: () => answer({ ...confirmed }),
    };
    const cancel: ModalButton = { type: 'cancel', label: cancelText, onPress: () => answer({ ...canceled }) };
    return (
      <ModalView
        visible
        title={title}
        onClose={() => answer({ ...canceled })}
        buttons={showCancel ? [cancel, confirm] : [confirm]}
        {...view}
      >
        {lines(content).map((line, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change, and two may read the same.
          <Text key={position}>{line}</Text>
        ))}
      </ModalView>
    );
  });
}
