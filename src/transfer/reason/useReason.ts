import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { usePersistFn } from '@/ui/hooks/usePersistFn';

interface ReasonOwner {
  /** May give a promise: the text is kept for another try when that fails. */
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
    const answer = send(text);
    const isClosed = new Promise<void>((resolve) => {
      setTimeout(() => {
        closeNow();
        resolve();
      }, delay);
    });
    Promise.all([answer, isClosed]).then(
      // Another text may have been typed since.
      () => setText((latest) => (latest === text ? '' : latest)),
      () => {},
    );
  };
  /** Lets the sheet send again. */
  const startOpening = () => {
    isSent.current = false;
  };
  /** Forgets the text, unless it is on its way. */
  const discard = () => {
    if (!isSent.current) setText('');
  };
  return { text, setText, confirm, startOpening, discard };
}
