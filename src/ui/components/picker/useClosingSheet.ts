import { useState } from 'react';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { callInterceptor, type Interceptor } from '@/ui/kitUtils';
import { settleWheels } from '../pickerView/Wheel';
import { useSingleShow } from '../popup/useSingleShow';

interface ClosingSheet<Action extends string, Held extends unknown[]> {
  /** The choice at the moment of the question. */
  read: () => Held;
  /** May refuse the close, at once or later. */
  beforeClose?: Interceptor<[Action, ...Held]>;
  /** Told of a close that goes ahead, before the sheet hides. */
  onClose: (action: Action, ...held: Held) => void;
}

/** A sheet that slides in once mounted and asks before each close; `loading` is on while it waits for the answer. */
export function useClosingSheet<Action extends string, Held extends unknown[]>(
  sheet: ClosingSheet<Action, Held>,
) {
  const { visible, hide } = useSingleShow();
  const [loading, setLoading] = useState(false);
  const close = usePersistFn((action: Action) => {
    settleWheels();
    setLoading(true);
    callInterceptor(sheet.beforeClose, {
      args: [action, ...sheet.read()],
      done: () => {
        try {
          sheet.onClose(action, ...sheet.read());
        } finally {
          setLoading(false);
          hide();
        }
      },
      canceled: () => setLoading(false),
    });
  });
  return { visible, loading, close };
}
