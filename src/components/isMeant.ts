import { AlertDialog } from '@/ui/components/alertDialog/AlertDialog';

/** Asks whether the user means it. */
export const isMeant = async (description: string) =>
  (await AlertDialog.Dialog({ title: '提示', description })) === 'confirm';
