import { createStore } from 'zustand/vanilla';
import { Toast, type ToastHandle } from '@/ui/components/toast/Toast';

const last = createStore<{ handle?: ToastHandle }>()(() => ({}));

/** Takes away the last warning, as when its form is checked again. */
export const endWarning = () => last.getState().handle?.close();

/** Tells what a form lacks, in place of the warning before: they would lie on one another. */
export const warn = (message: string) => {
  endWarning();
  last.setState({ handle: Toast.warn(message) });
};
