import { replaceScreen } from './replaceScreen';
import { soundOptions } from './soundOptions';
import type { BridgeModule, BridgeNavigation, WebPage } from './types';

interface Target {
  pathname: string;
  data?: object;
}

/** Moves between the app's screens and in the page's own history. */
export class NavigationModule implements BridgeModule {
  readonly name = 'navigation';
  readonly onScreen = ['redirectTo', 'navigateTo', 'navigateBack'];
  readonly offers = [...this.onScreen, 'webGoBack', 'setOptions'];
  #navigation?: BridgeNavigation;
  #page?: WebPage;

  init(navigation: BridgeNavigation, page: WebPage) {
    this.#navigation = navigation;
    this.#page = page;
  }

  #held() {
    if (!this.#navigation) throw new Error('navigation 未初始化');
    return this.#navigation;
  }

  redirectTo({ pathname, data }: Target) {
    replaceScreen(this.#held(), pathname, data);
  }

  /** Moves nothing but the page that asks, so it may do so beneath another screen, too. */
  webGoBack(_params?: unknown, _navigation?: BridgeNavigation, page = this.#page) {
    if (!page) throw new Error('webViewRef 未初始化');
    page.goBack();
  }

  navigateTo({ pathname, data }: Target) {
    this.#held().navigate(pathname, data);
  }

  setOptions(
    { hideHeader, ...options }: { hideHeader?: boolean; [option: string]: unknown },
    navigation = this.#held(),
  ) {
    navigation.setOptions?.({ headerShown: !hideHeader, ...soundOptions(options) });
  }

  navigateBack() {
    this.#held().goBack();
  }
}
