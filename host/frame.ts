import './frame.css';
import { element } from '@/platform/element';
import { phone } from '@/platform/phone';
import { accounts } from './accounts';
import { panel } from './panel';
import { onSurroundings } from './surroundings';

/** From less than a small phone to a large one, in pixels; in a still lower window all of it shrinks. */
const heights = { least: 560, most: 844 };

/** Shows the phone in a wide window: the sample users on its left, what may happen to it on its right. */
export function frame() {
  const screen = element('iframe', { src: location.href, title: 'phone', allow: 'camera; microphone' });
  const status = element('output', { textContent: '网络已断开' });
  onSurroundings(({ isConnected }) => {
    status.style.visibility = isConnected ? 'hidden' : 'visible';
  });
  const body = element('div', { className: 'phone-body' });
  body.append(status, screen);
  if (phone.os === 'android') {
    const back = () => screen.contentWindow?.phone?.back();
    body.append(element('button', { textContent: '◁ 返回', onclick: back }));
  }
  document.body.className = 'phone-page';
  document.body.append(accounts(), body, panel());
  Object.defineProperty(window, 'phone', { get: () => screen.contentWindow?.phone });

  const around = body.offsetHeight - screen.offsetHeight + 16;
  const fillWindow = () => {
    const room = window.innerHeight - around;
    screen.style.setProperty('--length', `${Math.min(heights.most, Math.max(heights.least, room))}px`);
    body.style.zoom = String(Math.min(1, window.innerHeight / (heights.least + around)));
  };
  fillWindow();
  window.addEventListener('resize', fillWindow);
}
