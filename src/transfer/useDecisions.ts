import { delay } from 'es-toolkit';
import { useState } from 'react';
import { stepError } from '@/http/stepError';
import { AlertDialog } from '@/ui/components/alertDialog/AlertDialog';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';

/** Asks whether the user means it. */
export const isMeant = async (description: string) =>
  (await AlertDialog.Dialog({ title: '提示', description })) === 'confirm';

interface Outcome {
  /** Told to the user, who gets a moment to read it. */
  done: string;
  /** Begins the error of a failure, whose cause the user has been told. */
  failed: string;
}

export const carryOut = async (request: () => Promise<unknown>, { done, failed }: Outcome) => {
  try {
    await request();
  } catch (error) {
    throw stepError(failed, error);
  }
  showToast({ title: done, icon: 'none', duration: 2000 });
  await delay(200);
};

/** One action at a time, also when a sheet asks for it: the sheet keeps what was typed when the action fails. */
export function useActions() {
  const { isBusy, run } = useRunOnce();
  const runFromSheet = (action: () => Promise<unknown>) =>
    new Promise<void>((resolve, reject) => {
      run(async () => {
        const running = action();
        running.then(() => resolve(), reject);
        await running;
      });
    });
  return { isBusy, run, runFromSheet };
}

interface RecordQuery {
  dataUpdatedAt: number;
  refetch: () => Promise<unknown>;
}

/** Decisions on the record that a screen shows: after one there is none until the record has been read again. */
export function useDecisions({ dataUpdatedAt, refetch }: RecordQuery) {
  const actions = useActions();
  const [decidedAt, setDecidedAt] = useState(0);
  const send = async (request: () => Promise<unknown>, outcome: Outcome) => {
    await carryOut(request, outcome);
    setDecidedAt(Date.now());
    await refetch();
  };
  return { ...actions, send, isOutdated: dataUpdatedAt < decidedAt };
}
