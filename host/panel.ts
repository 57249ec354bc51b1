/*
 * Builds the controls with which a developer acts on the played phone. Some call `window.phone`
 * directly, looked up at each press, so that a press does nothing while there is none. The others
 * change the stored surroundings and are redrawn by listening to them, so they also follow changes
 * made elsewhere.
 */
import { element } from '@/platform/element';
import { shopPlaces } from '../backend/samples/places';
import { shops } from '../backend/samples/shops';
import { users } from '../backend/samples/users';
import { onLogin } from './accounts';
import {
  changeSurroundings,
  onSurroundings,
  readSurroundings,
  type Surroundings,
  type Whereabouts,
} from './surroundings';

/**
 * The keys are the labels of the options, the values what gets sent.
 */
const notifications = {
  打开任务页: { appJump: 'app', url: 'Task' },
  切换到店长再打开任务页: { roleType: '2', appJump: 'app', url: 'Task' },
  打开网页: { appJump: 'h5', url: '/' },
  打开报修单: { appJump: 'vorta', url: 'work-order-detail?id=1' },
};

const button = (text: string, onclick: () => void) =>
  element('button', { textContent: text, onclick: () => onclick() });

/** A button that is pressed in while what it does to the phone holds. */
const state = (text: string, change: () => Partial<Surroundings>, holds: (now: Surroundings) => boolean) => {
  // `change` runs at the press, not when the button is made, so it sees the shop chosen by then
  // and the connection as it is.
  const whole = button(text, () => changeSurroundings(change()));
  onSurroundings((now) => {
    whole.ariaPressed = String(holds(now));
  });
  return whole;
};

const section = (title: string, ...parts: HTMLElement[]) => {
  const part = element('section');
  part.append(element('h2', { textContent: title }), ...parts);
  return part;
};

const notificationSection = () => {
  const examples = element('select', { title: '示例' });
  examples.append(...Object.keys(notifications).map((text) => element('option', { textContent: text })));
  const extras = element('textarea', { rows: 5, spellcheck: false, title: '推送内容' });
  const show = () => {
    // Keys and values of an object come in the same order, so the index of the option finds its
    // content. Choosing another example overwrites what was typed.
    extras.value = JSON.stringify(Object.values(notifications)[examples.selectedIndex], null, 1);
  };
  examples.onchange = show;
  // A select reports no change for the option it starts with, so the text is filled in here once.
  show();
  // Read at the press, so edits count. Text that is not JSON throws before the phone is told
  // anything.
  const read = () => JSON.parse(extras.value);
  return section(
    '推送',
    examples,
    extras,
    button('点开通知', () => window.phone?.notify(read())),
    button('由通知启动', () => window.phone?.start({ notification: read() })),
  );
};

const linkSection = () => {
  const address = element('input', { spellcheck: false, title: '链接' });
  // A link for somebody else ends the login.
  onLogin((current) => {
    // With nobody logged in, or an account not among the samples, the link ends in an empty
    // `mobile=`.
    const mobile = users.find(({ account }) => account === current)?.mobile ?? '';
    address.value = `qv-didozivur://webview?url=/&mobile=${mobile}`;
  });
  return section(
    '链接',
    address,
    button('打开链接', () => window.phone?.openLink(address.value)),
    button('由链接启动', () => window.phone?.start({ link: address.value })),
  );
};

const placeSection = () => {
  const choice = element('select', { title: '门店' });
  for (const { shopId, shopName } of shops) {
    // Shops without a position are left out, as the phone could not be placed there.
    if (shopPlaces.some((place) => place.shopId === shopId && place.latitude)) {
      choice.append(element('option', { value: shopId, textContent: shopName }));
    }
  }
  // Undefined for `rough` and `lost`, so neither distance button is pressed in then; a place
  // without `metresOff` counts as 0.
  const metresFrom = (place: Whereabouts) => (typeof place === 'string' ? undefined : (place.metresOff ?? 0));
  const at = (text: string, metresOff: number) =>
    state(
      text,
      () => ({ place: { shopId: choice.value, metresOff } }),
      ({ place }) => metresFrom(place) === metresOff,
    );
  // Another shop keeps the distance: 2000 metres off the old one becomes 2000 off the new. From
  // `rough` or `lost` it falls to 0, which ends that state.
  choice.onchange = () =>
    changeSurroundings({
      place: { shopId: choice.value, metresOff: metresFrom(readSurroundings().place) ?? 0 },
    });
  onSurroundings(({ place }) => {
    // Setting the value from code fires no change event, so this does not call `onchange` in a
    // circle.
    if (typeof place !== 'string') choice.value = place.shopId;
  });
  return section(
    '位置',
    choice,
    at('在店里', 0),
    at('离店 2 公里', 2000),
    state(
      '只有大概位置',
      () => ({ place: 'rough' }),
      ({ place }) => place === 'rough',
    ),
    state(
      '没有定位信号',
      () => ({ place: 'lost' }),
      ({ place }) => place === 'lost',
    ),
  );
};

/** Buttons for what may happen to the phone from outside. */
export function panel() {
  const whole = element('aside', { className: 'phone-panel' });
  whole.append(
    placeSection(),
    section(
      '手机',
      state(
        '断开网络',
        () => ({ isConnected: !readSurroundings().isConnected }),
        ({ isConnected }) => !isConnected,
      ),
      button('切到后台', () => window.phone?.setAppState('background')),
      button('回到前台', () => window.phone?.setAppState('active')),
    ),
    notificationSection(),
    linkSection(),
    section(
      '报修应用',
      button('返回任务页', () => window.phone?.start({ fromPath: 'Task' })),
      button('登录失效', () => window.phone?.start({ fromPath: 'tokenInvalid' })),
    ),
    element('a', { href: '/dev', target: 'dev', textContent: '验证码、故障和样例任务' }),
  );
  return whole;
}
