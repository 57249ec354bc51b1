import './frame.css';
import { phone } from '@/platform/phone';
import { panel } from './panel';

/** Shows the phone, 390 × 844, in a wide window, with an Android phone's back button below and what may happen to it beside. */
export function frame() {
  const screen = document.createElement('iframe');
  screen.src = location.href;
  screen.title = 'phone';
  screen.allow = 'camera; microphone; geolocation';
  const body = document.createElement('div');
  body.className = 'phone-body';
  body.append(screen);
  if (phone.os === 'android') {
    const back = document.createElement('button');
    back.textContent = '◁ 返回';
    back.onclick = () => screen.contentWindow?.phone?.back();
    body.append(back);
  }
  document.body.className = 'phone-page';
  document.body.append(body, panel());
  Object.defineProperty(window, 'phone', { get: () => screen.contentWindow?.phone });
}
