/*
 * Turns a confirm dialog into a call that can be awaited. `showModal` only prepares the pieces,
 * the result for a cancel and a function that draws the dialog, and hands them to
 * `openRootOverlay` together with the callbacks. Each way out of the dialog goes through the
 * `answer` that the overlay passes to `draw`. A cancel is an ordinary result with `cancel` set to
 * true, not a rejection.
 */
import type { Callbacks } from '@/ui/callbacks';
import { type ModalResult, openRootOverlay } from '../overlay/openRootOverlay';
import type { ShowOptions } from '../overlay/showOverlay';
import { Text } from '../text/Text';
import { type ModalButton, ModalView, type ModalViewProps } from './ModalView';

export { hideLoading, hideToast, showLoading, showToast } from '../toastOverlay/toastOverlay';

export interface ShowModalOptions
  extends Callbacks<ModalResult>,
    Pick<ShowOptions, 'outlivesScreen'>,
    Omit<ModalViewProps, 'visible' | 'buttons' | 'children' | 'onClose'> {
  /** One text, or one line an entry. */
  content?: string | string[];
  /**
   * Leaves out the button only; a tap beside the dialog still cancels it.
   */
  showCancel?: boolean;
  cancelText?: string;
  confirmText?: string;
}

/**
 * Runs while the dialog is being drawn, not when `showModal` is called, so a content of the wrong
 * kind rejects the promise instead of throwing at the caller. An empty list gives a dialog without
 * lines, an empty text one blank line.
 */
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
  outlivesScreen,
  ...view
}: ShowModalOptions = {}) {
  const canceled = { errMsg: 'showModal:cancel', confirm: false, cancel: true };
  const draw = (answer: (result?: ModalResult) => void) => {
    const confirm: ModalButton = {
      type: 'confirm',
      label: confirmText,
      onPress: () => answer({ errMsg: 'showModal:ok', confirm: true, cancel: false }),
    };
    // No argument means cancelled: `answer()` stands for the `canceled` result handed over below,
    // just as a tap on the mask does.
    const cancel: ModalButton = { type: 'cancel', label: cancelText, onPress: () => answer() };
    return (
      <ModalView
        visible
        title={title}
        onClose={() => answer()}
        buttons={showCancel ? [cancel, confirm] : [confirm]}
        {...view}
      >
        {lines(content).map((line, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change, and two may read the same.
          <Text key={position}>{line}</Text>
        ))}
      </ModalView>
    );
  };
  return openRootOverlay('showModal', { success, fail, complete }, canceled, draw, { outlivesScreen });
}
