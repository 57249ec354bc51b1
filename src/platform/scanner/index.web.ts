/*
 * Plays the scanner in a browser: `start` opens a form, each submission becomes one product, and
 * `host.send` passes it to the listeners that `onProducts` has added. The form stays open between
 * products, and `start` resolves once it is closed.
 */
import { element } from '../element';
import { chooseFiles } from '../files/chooseFiles';
import { openPhoneScreen } from '../phoneScreen';
import type { ScannedProduct, Scanner } from './types';
import './scanView.css';

type Listener = (products: (ScannedProduct | string)[]) => void;

const listeners = new Set<Listener>();

/** The scan view of the phone that the browser page plays. */
export const host = {
  /** Hands the app products as if they had been scanned. */
  send: (products: (ScannedProduct | string)[]) => {
    // Goes through a copy, so that a listener may add or remove listeners while it is called.
    for (const listener of [...listeners]) listener(products);
  },
};

/** Takes the product's facts as text where a phone reads them off the packaging. */
const openScanView = () =>
  openPhoneScreen('scan-view', (screen, close) => {
    const title = element('h1', { textContent: '扫描效期' });
    const name = element('input', { placeholder: '产品名称', required: true });
    const time = element('input', { type: 'datetime-local', title: '到期时间' });
    const picture = element('button', { type: 'button', textContent: '附上照片' });
    const scan = element('button', { textContent: '识别' });
    const done = element('button', { type: 'button', textContent: '完成', onclick: () => close() });
    const form = element('form');
    const status = element('p');
    let url: string | undefined;
    picture.onclick = async () => {
      const [file] = await chooseFiles({ accept: 'image/*', capture: true });
      // An empty choice also drops a picture that was attached before.
      url = file?.uri;
      picture.textContent = file?.name ?? '附上照片';
    };
    form.onsubmit = (event) => {
      event.preventDefault();
      // The field's local time goes from milliseconds to seconds: 1970-01-02 00:00 gives 86400
      // where the clock follows UTC. A blank field gives an empty text.
      const expirationTime = time.value ? new Date(time.value).getTime() / 1000 : '';
      host.send([{ boomName: name.value, expirationTime, url, success: true }]);
      // Has to come before `reset`, which empties the name.
      status.textContent = `已识别：${name.value}`;
      form.reset();
      // `reset` clears only the form's fields; without this the next product would carry the same
      // picture.
      url = undefined;
      picture.textContent = '附上照片';
    };
    form.append(name, time, picture, scan);
    screen.append(title, form, status, done);
    return undefined;
  });

export const scanner: Scanner = {
  start: async () => {
    await openScanView();
  },
  onProducts: (listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
