import { AlertDialog, type AlertDialogOptions } from '@/ui/components/alertDialog/AlertDialog';

import { Toast } from '@/ui/components/toast/Toast';

interface DialogOptions extends AlertDialogOptions {
  onConfirm?: () => void;
  onCancel?: () => void;
}

/** Asks for a decision and acts on the answer. */
export const showDialog = async ({ onConfirm, onCancel, ...options }: DialogOptions) => {
  const answer = await AlertDialog.Dialog(options);
  if (answer === 'confirm') onConfirm?.();
  else onCancel?.();
};

/** The record lacks what its service needs. */
export const showErrorParams = () => Toast({ type: 'fail', message: '数据异常，请联系运营人员' });
