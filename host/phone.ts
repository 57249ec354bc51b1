/** Plays the host application: starts the main app, and the repair app when asked, each in a run of its own. */
import '../src/register';
import '../vorta';
import { AppRegistry } from 'react-native';
import { host as button } from '@/platform/hardwareBack/index.web';
import { host as bridge } from '@/platform/hostBridge/index.web';
import { layer } from './layer';

declare global {
  interface Window {
    /** What a developer or a browser test does to the phone. */
    phone?: ReturnType<typeof createPhone>;
  }
}

const createPhone = () => {
  let repair: HTMLIFrameElement | undefined;

  const openRepair = (payload: object) => {
    repair?.remove();
    const query = new URLSearchParams(location.search);
    query.set('app', 'template');
    query.set('props', JSON.stringify(payload));
    repair = layer('iframe');
    repair.title = 'repair';
    repair.src = `?${query}`;
  };

  const closeRepair = () => {
    repair?.remove();
    repair = undefined;
  };

  return {
    /** Takes a message that one of the apps sends its host. */
    receive: (target: string, method: string, payload: object) => {
      if (target === 'qv_didozivur' && method === 'route') openRepair(payload);
      if (target === 'template' && method === 'route') closeRepair();
    },
    /** Presses the back button of the phone. */
    back: (): boolean => repair?.contentWindow?.phone?.back() ?? button.press(),
  };
};

export function startPhone(query: URLSearchParams) {
  const phone = createPhone();
  window.phone = phone;
  const isRepair = query.get('app') === 'template';
  const owner = isRepair ? window.parent.phone : phone;
  bridge.onMessage((target, method, payload) => owner?.receive(target, method, payload));
  AppRegistry.runApplication(isRepair ? 'template' : 'qv_didozivur', {
    rootTag: layer('div'),
    initialProps: JSON.parse(query.get('props') ?? '{}'),
  });
}
