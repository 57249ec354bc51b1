import { decrypt } from '../crypt';
import { http } from '../http/HTTPClient';
import { loadSystemConfig } from '../loaders/queries';
import { faceApiPaths } from './faceApiPaths';
import type { BridgeModule, BridgeNavigation } from './types';

/** The gate before a shop visit: through the face check where it is on, else straight to the visit's screen. */
export class FaceModule implements BridgeModule {
  readonly name = 'face-module';
  readonly offers = ['checkConfig', 'navigateTo'];
  readonly onScreen = ['navigateTo'];
  #navigation?: BridgeNavigation;
  #lastPress = 0;

  initNavigation(navigation: BridgeNavigation) {
    this.#navigation = navigation;
  }

  /** Checks are on when the brand, the system configuration and the shop all say so. */
  async checkConfig({ shopId }: { shopId: string }) {
    const isBrandOn = await http.get<boolean>(faceApiPaths.faceBodyIsEnable);
    const config = await loadSystemConfig();
    const value = config?.find(({ key }) => key === 'FACE_BODY_CHECK_IN')?.value;
    const reply = await http.post<boolean>(faceApiPaths.shopIsEnableFace, { shopId }, { rawRes: true });
    return { enable: !!isBrandOn && Number(value) === 1 && !!reply.data.data };
  }

  async navigateTo({ param }: { param?: string; native?: boolean } = {}) {
    const navigation = this.#navigation;
    const press = ++this.#lastPress;
    try {
      if (!navigation) throw new Error('navigation 未初始化');
      if (!param) throw new Error('params 是必传参数');
      const { shopId, path } = decrypt<{ shopId: string; path: string }>(param);
      const { enable } = await this.checkConfig({ shopId });
      // Who has gone elsewhere during a slow answer no longer wants the visit, nor who has pressed for another one.
      if (press !== this.#lastPress || navigation.isFocused?.() === false) return;
      if (enable) navigation.navigate('Face', { param, path });
      else navigation.navigate(path, param as unknown as object);
    } catch (error) {
      console.log('error :>> ', error);
    }
  }
}
