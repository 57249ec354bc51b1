import { isUndefined, omitBy } from 'es-toolkit';
import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { showOverlay } from '../overlay/showOverlay';
import { portalLayer } from '../portal/portalLayer';
import { type SettledOptions, type ToastHandle, type ToastOptions, ToastView } from './ToastView';

export type { ToastHandle, ToastOptions } from './ToastView';

type ToastType = NonNullable<ToastOptions['type']>;

const builtIn: SettledOptions = {
  type: 'text',
  duration: 2000,
  message: '',
  position: 'middle',
  forbidPress: false,
  closeOnPressOverlay: false,
  overlay: false,
  loadingType: 'spinner',
};

let defaults = { ...builtIn };
let typeDefaults: Partial<Record<ToastType, ToastOptions>> = {};

/** What is given as undefined leaves a default as it is. */
const valuesOf = (options: ToastOptions = {}): ToastOptions => omitBy(options, isUndefined);

/** Shows a toast in an entry of its own; several may stand at once. */
function Instance(argument: string | ToastOptions): ToastHandle {
  const given = typeof argument === 'string' ? { message: argument } : argument;
  const type = given.type ?? defaults.type;
  const { onClose, duration, ...options } = {
    ...defaults,
    ...valuesOf(typeDefaults[type]),
    ...valuesOf(given),
  };

  let timer: ReturnType<typeof setTimeout> | undefined;
  let view: ToastHandle | null = null;
  let message = options.message;
  // Work that ends at once closes its toast before it is seen.
  const close = () => (view ? view.close() : remove());
  const remove = showOverlay(
    portalLayer,
    <ToastView
      {...options}
      onReady={(drawn) => {
        view = drawn;
        // Drawn anew over another screen or sheet, it still closes at its time.
        if (drawn && duration !== 0) timer ??= setTimeout(close, duration);
        if (drawn && message !== options.message) drawn.setMessage(message ?? '');
      }}
      onClose={() => remove()}
    />,
    // What was to be read at the end of a login can be; who waits for its work waits no more.
    {
      onRemoved: () => {
        clearTimeout(timer);
        onClose?.();
      },
      outlivesLogin: type !== 'loading',
    },
  );
  return {
    close,
    setMessage: (next) => {
      message = next;
      view?.setMessage(next);
    },
  };
}

const ofType =
  (type: ToastType) =>
  (argument: string | ToastOptions = {}) =>
    Instance({ type, ...(typeof argument === 'object' ? valuesOf(argument) : { message: argument }) });

/** Sets the defaults of one type, or merges a record into the defaults of all. */
function setDefaultOptions(type: ToastType, options: ToastOptions): void;
function setDefaultOptions(options: ToastOptions): void;
function setDefaultOptions(first: ToastType | ToastOptions, options?: ToastOptions) {
  if (typeof first === 'string') typeDefaults = { ...typeDefaults, [first]: options };
  else defaults = { ...defaults, ...valuesOf(first) };
}

/** Forgets the defaults set for one type, or all that were ever set. */
function resetDefaultOptions(type?: ToastType) {
  if (type) {
    typeDefaults = { ...typeDefaults, [type]: undefined };
  } else {
    defaults = { ...builtIn };
    typeDefaults = {};
  }
}

export const Toast = attachPropertiesToComponent(Instance, {
  loading: ofType('loading'),
  success: ofType('success'),
  fail: ofType('fail'),
  warn: ofType('warn'),
  setDefaultOptions,
  resetDefaultOptions,
});
