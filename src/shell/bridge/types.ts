import type { NavigationAction } from '@react-navigation/native';

/** The result of every operation that a page calls, and of the picker's own. */
export interface BridgeResult<Data = unknown> {
  success: boolean;
  message?: string;
  /** 0 on success, 500 on failure. */
  errorCode: number;
  data?: Data | null;
}

export const disposeResult = <Data>(
  success: boolean,
  data?: Data | null,
  message?: string,
): BridgeResult<Data> => ({
  success,
  message: success ? 'ok' : message,
  errorCode: success ? 0 : 500,
  data,
});

/** The web view that shows a page. */
export interface WebPage {
  postMessage(text: string): void;
  goBack(): void;
  reload(): void;
}

export interface PageHandle {
  readonly current: WebPage | null;
}

/** A navigator's state, as far as the route walk reads it. */
export interface WalkedState {
  routeNames?: readonly string[];
  routes?: readonly { name: string; state?: WalkedState }[];
}

/** What the bridge does with the navigation of the screen that shows the page, or of the whole app. */
export interface BridgeNavigation {
  navigate(name: string, params?: object): void;
  goBack(): void;
  dispatch(action: NavigationAction): void;
  reset(state: { index: number; routes: { name: string; params?: object }[] }): void;
  /** Only a screen's own navigation has options, a navigator around it and a parent. */
  setOptions?(options: object): void;
  isFocused?(): boolean;
  getState?(): { type: string };
  getParent?(): { getState(): WalkedState } | undefined;
}

/** A named set of operations that pages call with one argument each. */
export interface BridgeModule {
  name: string;
  /** Its operations; pages reach nothing else of it. */
  offers: readonly string[];
  /** What "canIUse" knows of them. */
  _methods?: readonly string[];
  /** Operations that change the screen which the user sees: a page beneath another screen must not. */
  onScreen?: readonly string[];
}
