import { element } from '@/platform/element';

/** A layer over the whole screen of the phone. */
export const layer = <Name extends keyof HTMLElementTagNameMap>(name: Name) => {
  const screen = element(name);
  screen.style.cssText =
    'position:fixed;inset:0;width:100%;height:100%;border:0;display:flex;background:#fff';
  document.body.append(screen);
  return screen;
};
