import { errorText } from '@/ui/errorText';
import { soundOptions } from './soundOptions';
import { traversalRoutes } from './traversalRoutes';
import { type BridgeModule, type BridgeNavigation, disposeResult } from './types';

const version = '1.0.14';

/** Answers with what the action gives; an error of the navigation library is an answer too. */
const act = <Data>(action: () => Data) => {
  try {
    return disposeResult(true, action());
  } catch (error) {
    return disposeResult(false, null, errorText(error));
  }
};

/** Tells pages what the bridge offers. */
export class Commons implements BridgeModule {
  readonly name = 'commons';
  readonly _methods = ['canIUse', 'version'];
  readonly offers = [...this._methods, 'ready', 'getMethods'];

  constructor(private readonly modules: ReadonlyMap<string, BridgeModule>) {}

  canIUse({ module, method }: { module: string; method: string }) {
    const asked = this.modules.get(module);
    if (!asked) return disposeResult(false, null, '模块不存在');
    if (!asked._methods) return disposeResult(false, null, `${module} 没有声明方法`);
    return asked._methods.includes(method)
      ? disposeResult(true, 'ok')
      : disposeResult(false, null, '方法不存在');
  }

  version() {
    return disposeResult(true, version);
  }

  ready() {
    return disposeResult(true);
  }

  getMethods() {
    return this._methods;
  }
}

/** A module that acts on the screen whose page is being served. */
abstract class ScreenModule {
  protected navigation: BridgeNavigation;

  constructor(navigation: BridgeNavigation | undefined) {
    if (!navigation) throw new Error('navigation is required');
    this.navigation = navigation;
  }

  /** Turns to the screen of the next request. */
  bind(navigation: BridgeNavigation) {
    this.navigation = navigation;
  }

  protected setHeader(options: { headerShown: boolean; title?: string }) {
    this.navigation.setOptions?.(soundOptions(options));
  }
}

interface Target {
  pathname: string;
  title?: string;
  message?: unknown;
}

/** Moves between the app's routes. */
export class Navigator extends ScreenModule implements BridgeModule {
  readonly name = 'navigator';
  readonly _methods = ['goBack', 'push', 'redirect', 'getAllowRoutes', 'canIGoto'];
  readonly offers = [...this._methods, 'getMethods'];
  readonly onScreen = ['goBack', 'push', 'redirect'];

  /** The routes around the navigator that holds the screen; none for a screen of the outermost one. */
  private routes() {
    return traversalRoutes(this.navigation.getParent?.()?.getState());
  }

  goBack() {
    return act(() => this.navigation.goBack());
  }

  push({ pathname, title, message }: Target) {
    return act(() => {
      this.navigation.navigate(pathname, { message });
      if (title) this.setHeader({ headerShown: true, title });
    });
  }

  redirect({ pathname, title, message }: Target) {
    const isAllowed = this.routes().some(({ routePath, level }) => routePath === pathname && level !== 3);
    if (!isAllowed) return disposeResult(false, null, `${pathname} 路径不允许重定向`);
    return act(() => {
      this.navigation.reset({ index: 0, routes: [{ name: pathname, params: message as object }] });
      if (title) this.setHeader({ headerShown: true, title });
    });
  }

  getAllowRoutes() {
    return act(() => this.routes().map(({ routePath }) => routePath));
  }

  canIGoto({ routePath }: { routePath: string }) {
    return this.routes().some((route) => route.routePath === routePath)
      ? disposeResult(true, true)
      : disposeResult(false, null, `${routePath} 路由不存在`);
  }

  getMethods() {
    return this._methods;
  }
}

/** Changes the header above the page. Without a title it would show the name of the route. */
export class Header extends ScreenModule implements BridgeModule {
  readonly name = 'header';
  readonly _methods = ['setNavbar', 'hiddenNavbar', 'showNavbar'];
  readonly offers = [...this._methods, 'getMethods'];

  setNavbar({ headerShown = true, title = '' }: { headerShown?: boolean; title?: string } = {}) {
    return act(() => this.setHeader({ headerShown, title }));
  }

  hiddenNavbar() {
    return act(() => this.setHeader({ headerShown: false }));
  }

  showNavbar({ title = '' }: { title?: string } = {}) {
    return act(() => this.setHeader({ headerShown: true, title }));
  }

  getMethods() {
    return this._methods;
  }
}
