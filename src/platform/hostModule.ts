import { NativeEventEmitter, type NativeModule } from 'react-native';
import { crashReporting } from './crashReporting';

/** Tells the host something. A host that cannot take it costs only what it would have done. */
export const tellHost = (tell: () => void) => {
  try {
    tell();
  } catch (error) {
    crashReporting.capture(error);
  }
};

/** Hears an event of one of the host's modules, if the host has it; returns the end of the listening. */
export const hearHost = <Event>(module: NativeModule, name: string, listener: (event: Event) => void) => {
  let stop = () => {};
  tellHost(() => {
    const subscription = new NativeEventEmitter(module).addListener(name, listener);
    stop = () => subscription.remove();
  });
  return stop;
};
