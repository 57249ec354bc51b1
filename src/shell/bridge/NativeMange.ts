import { clearNulls } from '@/http/sound';
import { Commons, Header, Navigator } from './builtIn';
import {
  type BridgeModule,
  type BridgeNavigation,
  disposeResult,
  type PageHandle,
  type WebPage,
} from './types';

/** What changes a page or its screen alone acts on those that come with the call. */
type Operation = (params?: unknown, navigation?: BridgeNavigation, page?: WebPage) => unknown;

interface BridgeRequest {
  __KEY__?: string;
  callbackFnId?: string | number;
  module?: string;
  method?: string;
  params?: unknown;
}

const parse = (text: string): BridgeRequest | undefined => {
  try {
    const message = clearNulls(JSON.parse(text));
    return message && typeof message === 'object' && !Array.isArray(message) ? message : undefined;
  } catch {
    return undefined;
  }
};

const operationOf = (module: BridgeModule, method: string | undefined): Operation | undefined => {
  if (!method || !module.offers.includes(method)) return undefined;
  const operation = (module as unknown as Record<string, unknown>)[method];
  return typeof operation === 'function' ? (operation as Operation).bind(module) : undefined;
};

const post = (page: PageHandle | undefined, record: object) =>
  page?.current?.postMessage(JSON.stringify(record));

/** Finds the module and the operation that a page calls, and sends the page its result. */
export class NativeMange {
  private readonly modules = new Map<string, BridgeModule>();
  private page?: PageHandle;
  private navigation?: BridgeNavigation;

  handleWebviewMessage(text: string, page: PageHandle, navigation: BridgeNavigation) {
    this.page = page;
    this.navigation = navigation;
    const message = parse(text);
    if (message?.__KEY__ !== 'REQUEST') return;
    this.serve(message, page).catch((error) => console.log('error :>> ', error));
  }

  /** Adds a module; the first of a name stays. */
  register(module: BridgeModule) {
    if (!module) throw new Error('注册的模块不能为空');
    if (!this.modules.has(module.name)) this.modules.set(module.name, module);
  }

  getModule(name: string) {
    return this.modules.get(name);
  }

  postMessage(record: object) {
    post(this.page, record);
  }

  private async serve({ callbackFnId, module: name, method, params }: BridgeRequest, page: PageHandle) {
    this.registerBuiltIn();
    if (!name) throw new Error('模块名称不能为空');
    // The page that asked hears the answer, also when another one has spoken since.
    const answer = (result: unknown) => post(page, { __KEY__: 'RESPONSE', callbackFnId, result });
    const module = this.getModule(name);
    if (!module) return answer(disposeResult(false, null, '模块不存在'));
    const operation = operationOf(module, method);
    if (!operation) return answer(disposeResult(false, null, '方法不存在'));
    // The user has left the page, which may have waited for an answer of its own.
    if (module.onScreen?.includes(method ?? '') && this.navigation?.isFocused?.() === false) {
      return answer(disposeResult(false, null, '页面已离开'));
    }
    answer(await operation(params, this.navigation, page.current ?? undefined));
  }

  /** The modules that act on a screen always act on the one whose page is being served. */
  private registerBuiltIn() {
    this.register(new Commons(this.modules));
    for (const Module of [Navigator, Header]) {
      const fresh = new Module(this.navigation);
      this.register(fresh);
      const known = this.getModule(fresh.name);
      if (known instanceof Module && this.navigation) known.bind(this.navigation);
    }
  }
}

const bridge = new NativeMange();

export const handleBridgeMessage = (text: string, page: PageHandle, navigation: BridgeNavigation) =>
  bridge.handleWebviewMessage(text, page, navigation);

export const registerModule = (module: BridgeModule) => bridge.register(module);
