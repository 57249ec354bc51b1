import { AlertDialog } from '@/ui/components/alertDialog/AlertDialog';

/** Says why no repair can be asked for. */
export const tellRefused = (description?: string) => {
  AlertDialog.Dialog({ title: '提示', description, showCancel: false, confirmBtnTitle: '我知道了' }).catch(
    () => {},
  );
};
