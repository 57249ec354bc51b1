import './frame.css';
import { element } from '@/platform/element';
import { phone } from '@/platform/phone';
import { panel } from './panel';

/** Shows the phone, 390 × 844, in a wide window, with an Android phone's back button below and what may happen to it beside. */
export function frame() {
  const screen = element('iframe', {
    src: location.href,
    title: 'phone',
    allow: 'camera; microphone',
  });
  const body = element('div', { className: 'phone-body' });
  body.append(screen);
  if (phone.os === 'android') {
    const back = () => screen.contentWindow?.phone?.back();
    body.append(element('button', { textContent: '◁ 返回', onclick: back }));
  }
  document.body.className = 'phone-page';
  document.body.append(body, panel());
  Object.defineProperty(window, 'phone', { get: () => screen.contentWindow?.phone });
}
