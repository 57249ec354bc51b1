import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { usePersistFn } from '@/ui/hooks/usePersistFn';

interface ReasonOwner {
  send: (text: string) => unknown;
  close: () => void;
}

const delay = 150;

/** The text of a reason sheet, sent once for each opening. */
export function useReason({ send, close }: ReasonOwner) {
  const [text, setText] = useState('');
  const isSent = useRef(false);
  const closeNow = usePersistFn(close);

  const confirm = () => {
    if (isSent.current) return;
    if (!text.trim()) {
      showToast({ title: '请填写理由', icon: 'none' });
      return;
    }
    isSent.current = true;
    Keyboard.dismiss();
    // The owner tells the user of a failure.
    Promise.resolve(send(text)).catch(() => {});
    setTimeout(() => {
      closeNow();
      // Whatever becomes of the request: the next opening may be about another task.
      setText('');
    }, delay);
  };
  /** Lets the sheet send again. */
  const startOpening = () => {
    isSent.current = false;
  };
  return { text, setText, confirm, startOpening };
}
