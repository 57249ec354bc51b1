/** Plays the host application: starts the main app, and the repair app when asked, each in a run of its own. */
import '../src/register';
import { AppRegistry } from 'react-native';
import { host as appState } from '@/platform/appState/index.web';
import type { AppState } from '@/platform/appState/types';
import { host as cameras } from '@/platform/cameraSdk/index.web';
import { host as button } from '@/platform/hardwareBack/index.web';
import { host as bridge } from '@/platform/hostBridge/index.web';
import { storage } from '@/platform/keyValueStore/storage';
import { host as links } from '@/platform/links/index.web';
import { host as map } from '@/platform/mapView/index.web';
import { phone as kind } from '@/platform/phone/index.web';
import { host as push } from '@/platform/push/index.web';
import type { PushExtras } from '@/platform/push/types';
import { host as scanView } from '@/platform/scanner/index.web';
import type { ScannedProduct } from '@/platform/scanner/types';
import { places } from '../backend/samples/places';
import { fetchOutside } from './cutRequests';
import { dragToScroll } from './dragToScroll';
import { layer } from './layer';
import { changeSurroundings, feelSurroundings, type Whereabouts } from './surroundings';

declare global {
  interface Window {
    /** What a developer or a browser test does to the phone. */
    phone?: Phone;
  }
}

/** What makes the host start the main app. */
interface Start {
  /** The notification that the user has tapped. */
  notification?: PushExtras;
  link?: string;
  /** The host's property: a route to open, or "tokenInvalid". */
  fromPath?: string;
  /** The host's property: "success" once the repair app has run. */
  vorta_run_status?: string;
}

const startEntry = 'phone-start';

const opened = (extras: PushExtras) => ({ actionIdentifier: 'opened', extras });

export class Phone {
  /** The shops' cameras: `phone.cameras.delays.startPlay = 3000`. */
  readonly cameras = cameras;
  private repair?: HTMLIFrameElement;
  private runStatus?: string;

  /** Takes a message that one of the apps sends its host. */
  receive(target: string, method: string, payload: object) {
    const message = `${target} ${method}`;
    if (message === 'qv_didozivur route') this.openRepair(payload);
    if (message === 'template route') this.closeRepair();
    if (message === 'vorta vorta_run_status') this.noteRepairRuns();
    if (message === 'vorta tokenInvalid') this.start({ fromPath: 'tokenInvalid' });
    if (message === 'vorta navigation') {
      this.closeRepair();
      this.notify(payload);
    }
  }

  /** Ends the main app and starts it anew, as a tap on a notification, a link or the host itself does. */
  start(start: Start = {}) {
    sessionStorage.setItem(startEntry, JSON.stringify({ vorta_run_status: this.runStatus, ...start }));
    location.reload();
  }

  /** Hands the main app what this start brings; each start brings it once. */
  begin() {
    const start: Start = JSON.parse(sessionStorage.getItem(startEntry) ?? '{}');
    sessionStorage.removeItem(startEntry);
    this.runStatus = start.vorta_run_status;
    bridge.setProperty('fromPath', { fromPath: start.fromPath ?? '' });
    bridge.setProperty('vorta_run_status', this.runStatus);
    push.startWith(start.notification ? opened(start.notification) : null);
    links.startWith(start.link ?? null);
  }

  /** Starts the main app with a sample user logged in, without the way through the login screen. */
  async logIn(account: string) {
    const opened = await fetchOutside(`/dev/login/${account}`, { method: 'POST' });
    const { token } = await opened.json();
    const headers = { 'User-Token': token };
    const known = await fetchOutside('/zk-api/user/getUserInfo', { headers });
    const { result: user } = await known.json();
    // The order of the tabs, and with it the first one, goes by the role.
    const roles = await fetchOutside('/zk-api/user/app/info', { method: 'POST', headers });
    const { roleInfoList } = (await roles.json()).result;
    const rights = await fetchOutside('/zk-api/user/app/privilege', {
      method: 'POST',
      headers: { ...headers, 'Content-Type': 'application/json' },
      body: JSON.stringify({ clientType: 3, userId: user.shUserId }),
    });
    const { result: granted } = await rights.json();
    // A running app takes the news that a user has no rights at all for a fault of the service.
    const loginStatus = granted.length ? 'login' : 'noPrivilege';
    const state = { token, user, currentRole: roleInfoList[0], loginStatus };
    const login = JSON.stringify({ state, version: 0 });
    // At the last moment, or the app that still runs could write over it.
    window.addEventListener('pagehide', () => {
      storage.clearAll();
      storage.set('APP_USER', login);
    });
    this.start();
  }

  /** Taps a notification while the app runs. Only on iOS does the repair app hear of it itself. */
  notify(extras: PushExtras) {
    if (this.inRepair && kind.os === 'ios') {
      this.inRepair.notify(extras);
      return;
    }
    this.closeRepair();
    push.send(opened(extras));
  }

  /** Opens a link of the app while it runs. */
  openLink(url: string) {
    this.closeRepair();
    links.send(url);
  }

  sendHostEvent(name: string, payload?: unknown) {
    bridge.send(name, payload);
  }

  /** Hands the app products as if they had been scanned. */
  scan(...products: (ScannedProduct | string)[]) {
    scanView.send(products);
  }

  setConnected(isConnected: boolean) {
    changeSurroundings({ isConnected });
  }

  /** Takes the phone to a shop, or some metres off: `phone.setPlace({ shopId: '1002', metresOff: 2000 })`. */
  setPlace(place: Whereabouts) {
    changeSurroundings({ place });
  }

  setAppState(state: AppState) {
    appState.set(state);
    this.inRepair?.setAppState(state);
  }

  /** Presses the back button of the phone. */
  back(): boolean {
    if (!this.repair) return button.press();
    // A press that an app does not take ends it, which leads back to the app beneath.
    if (!this.inRepair?.back()) this.closeRepair();
    return true;
  }

  /** The phone as the repair app sees it, while that app is open. */
  private get inRepair() {
    return this.repair?.contentWindow?.phone;
  }

  private openRepair(payload: object) {
    this.closeRepair();
    const query = new URLSearchParams(location.search);
    query.set('app', 'template');
    query.set('props', JSON.stringify(payload));
    this.repair = layer('iframe');
    this.repair.title = 'repair';
    this.repair.src = `?${query}`;
  }

  private closeRepair() {
    this.repair?.remove();
    this.repair = undefined;
  }

  private noteRepairRuns() {
    this.runStatus = 'success';
    bridge.setProperty('vorta_run_status', this.runStatus);
    if (kind.os === 'android') bridge.send('vorta_run_state', {});
  }
}

/** Plays the phone around the app in this document. */
export function playPhone() {
  const phone = new Phone();
  window.phone = phone;
  feelSurroundings();
  dragToScroll();
  map.places = places.map(({ id, name, ...position }) => ({ id, name, position }));
  return phone;
}

export async function startPhone(query: URLSearchParams) {
  const phone = playPhone();
  const isRepair = query.get('app') === 'template';
  if (isRepair) await import('../vorta');
  const owner = isRepair ? window.parent.phone : phone;
  if (!isRepair) phone.begin();
  bridge.onMessage((target, method, payload) => owner?.receive(target, method, payload));
  AppRegistry.runApplication(isRepair ? 'template' : 'qv_didozivur', {
    rootTag: layer('div'),
    initialProps: JSON.parse(query.get('props') ?? '{}'),
  });
}
