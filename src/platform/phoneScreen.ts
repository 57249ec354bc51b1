import { element } from './element';
import { hardwareBack } from './hardwareBack/index.web';
import './phoneScreen.css';

/**
 * Opens a screen of the phone itself, above the app, in the page that plays the phone. `fill` gives it its content
 * and may return what ends that. Resolves with nothing when the user turns away.
 */
export const openPhoneScreen = <Answer>(
  className: string,
  fill: (screen: HTMLElement, close: (answer?: Answer) => void) => (() => void) | undefined,
) =>
  new Promise<Answer | undefined>((resolve) => {
    const screen = element('dialog', { className: `phone-screen ${className}` });
    const close = (answer?: Answer) => {
      forgetBack();
      end?.();
      screen.remove();
      resolve(answer);
    };
    const forgetBack = hardwareBack.add(() => {
      close();
      return true;
    });
    screen.oncancel = () => close();
    document.body.append(screen);
    screen.showModal();
    const end = fill(screen, close);
  });
