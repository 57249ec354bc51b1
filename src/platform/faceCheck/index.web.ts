import { element } from '../element';
import { openPhoneScreen } from '../phoneScreen';
import { type FaceCheck, turnedAway } from './types';
import './faceCheck.css';

/** Tells the service how the check went, as the phone's part of it would. */
const tellOutcome = (certifyId: string, passed: 'T' | 'F') =>
  fetch(`/face-check/${encodeURIComponent(certifyId)}?passed=${passed}`, { method: 'POST' });

/** Lets whoever plays with the page say whose face the phone sees. */
export const faceCheck: FaceCheck = {
  getMetaInfos: async () => JSON.stringify({ deviceType: 'h5', appName: 'phone' }),
  verifyWith: async (certifyId) => {
    const passed = await openPhoneScreen<'T' | 'F'>('face-check', (screen, close) => {
      const face = element('div', { className: 'face' });
      const same = element('button', { textContent: '本人', onclick: () => close('T') });
      const other = element('button', { textContent: '不是本人', onclick: () => close('F') });
      const cancel = element('button', { textContent: '取消', onclick: () => close() });
      const footer = element('footer');
      footer.append(cancel, other, same);
      screen.append(element('h1', { textContent: '请正对屏幕' }), face, footer);
      return undefined;
    });
    if (!passed) throw Object.assign(new Error('用户已取消'), { code: turnedAway });
    await tellOutcome(certifyId, passed);
  },
};
