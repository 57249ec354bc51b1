import type { Position } from '@/platform/location/types';
import { findPosition } from '../location/findPosition';
import { resetLogin } from '../resetLogin';
import { soundOptions } from './soundOptions';
import { type BridgeModule, type BridgeNavigation, disposeResult } from './types';

/** Gives pages the phone's place, the screen's title and the way out of the login. */
export class UtilModule implements BridgeModule {
  readonly name = 'util-module';
  readonly offers = ['getCurrentLocation', 'setTopTitle', 'handleLogout'];
  #navigation?: BridgeNavigation;
  #position?: Position;

  initNavigation(navigation: BridgeNavigation) {
    this.#navigation = navigation;
  }

  /** Answers at once with the place that an earlier call found, while it looks for the present one. */
  getCurrentLocation() {
    findPosition().then(
      (position) => {
        this.#position = position;
      },
      (error) => console.log('获取定位失败', error),
    );
    return this.#position && disposeResult(true, this.#position);
  }

  setTopTitle(params?: { title?: string; hideShow?: boolean }, navigation = this.#navigation) {
    if (!navigation) throw new Error('navigation 未初始化');
    if (!params) throw new Error('msg 是必传参数');
    const { title } = soundOptions(params);
    if (title) navigation.setOptions?.({ title, headerShown: !params.hideShow });
  }

  handleLogout() {
    resetLogin();
  }
}
