import { replaceScreen } from './replaceScreen';
import type { BridgeModule, BridgeNavigation, WebPage } from './types';

interface Target {
  pathname: string;
  data?: object;
}

/** Moves between the app's screens and in the page's own history. */
export class NavigationModule implements BridgeModule {
  readonly name = 'navigation';
  readonly _onScreen = ['redirectTo', 'webGoBack', 'navigateTo', 'setOptions', 'navigateBack'];
  readonly _setUp = ['init'];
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

  webGoBack() {
    if (!this.#page) throw new Error('webViewRef 未初始化');
    this.#page.goBack();
  }

  navigateTo({ pathname, data }: Target) {
    this.#held().navigate(pathname, data);
  }

  setOptions(options: { hideHeader?: boolean; [option: string]: unknown }) {
    const navigation = this.#held();
    const { hideHeader, ...screenOptions } = options;
    navigation.setOptions?.({ headerShown: !hideHeader, ...screenOptions });
  }

  navigateBack() {
    this.#held().goBack();
  }
}
