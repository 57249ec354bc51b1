import { element } from '@/platform/element';

const notifications = {
  打开任务页: { appJump: 'app', url: 'Task' },
  切换到店长再打开任务页: { roleType: '2', appJump: 'app', url: 'Task' },
  打开网页: { appJump: 'h5', url: '/' },
  打开报修单: { appJump: 'vorta', url: 'work-order-detail?id=1' },
};

const link = 'qv-didozivur://webview?url=/&mobile=13800010001';

const button = (text: string, onclick: () => void) =>
  element('button', { textContent: text, onclick: () => onclick() });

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
    extras.value = JSON.stringify(Object.values(notifications)[examples.selectedIndex], null, 1);
  };
  examples.onchange = show;
  show();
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
  const address = element('input', { value: link, spellcheck: false, title: '链接' });
  return section(
    '链接',
    address,
    button('打开链接', () => window.phone?.openLink(address.value)),
    button('由链接启动', () => window.phone?.start({ link: address.value })),
  );
};

/** Buttons for what may happen to the phone from outside. */
export function panel() {
  const whole = element('aside', { className: 'phone-panel' });
  whole.append(
    notificationSection(),
    linkSection(),
    section(
      '手机',
      button('断开网络', () => window.phone?.setConnected(false)),
      button('恢复网络', () => window.phone?.setConnected(true)),
      button('切到后台', () => window.phone?.setAppState('background')),
      button('回到前台', () => window.phone?.setAppState('active')),
    ),
    section(
      '报修应用',
      button('返回任务页', () => window.phone?.start({ fromPath: 'Task' })),
      button('登录失效', () => window.phone?.start({ fromPath: 'tokenInvalid' })),
    ),
    element('a', { href: '/dev', target: 'dev', textContent: '账号和验证码' }),
  );
  return whole;
}
