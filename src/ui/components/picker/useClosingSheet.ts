import { useState } from 'react';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { callInterceptor, type Interceptor } from '@/ui/kitUtils';
import { useShowing } from '../overlay/showOverlay';
import { settleWheels } from '../pickerView/Wheel';
import { dismissedBy } from '../popup/dismissedBy';

/** What a choosing sheet tells the call that opened it. */
export interface Answering<Action extends string, Held extends unknown[]> {
  /** Told of a close that goes ahead, after the callback of its action. */
  onAnswer?: (action: Action, ...held: Held) => void;
}

interface ClosingSheet<Action extends string, Held extends unknown[]> extends Answering<Action, Held> {
  /** The choice at the moment of the question. */
  read: () => Held;
  /** May refuse the close, at once or later. */
  beforeClose?: Interceptor<[Action, ...Held]>;
  /** The callback of each action, for every close that is allowed; the first one is the answer. */
  handlers: Record<Action, ((...held: Held) => void) | undefined>;
}

/**
 * A sheet that slides in once mounted and asks before each close; `loading` is on while it waits for the answer.
 * `popup` is for the popup that holds it: what dismisses that closes the sheet by the action "overlay".
 */
export function useClosingSheet<Action extends string, Held extends unknown[]>(
  sheet: ClosingSheet<Action | 'overlay', Held>,
) {
  const { visible, end, isOver } = useShowing();
  const [loading, setLoading] = useState(false);
  const close = usePersistFn((action: Action | 'overlay') => {
    if (isOver()) return;
    settleWheels();
    setLoading(true);
    callInterceptor(sheet.beforeClose, {
      args: [action, ...sheet.read()],
      done: () => {
        setLoading(false);
        end();
        const held = sheet.read();
        try {
          sheet.handlers[action]?.(...held);
        } finally {
          sheet.onAnswer?.(action, ...held);
        }
      },
      canceled: () => setLoading(false),
    });
  });
  return { popup: { visible, ...dismissedBy(() => close('overlay')) }, loading, close };
}
