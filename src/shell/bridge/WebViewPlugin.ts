import { ImagePickerModule } from '../media/ImagePickerModule';
import { FaceModule } from './FaceModule';
import { registerModule } from './NativeMange';
import { NavigationModule } from './NavigationModule';
import type { BridgeNavigation, PageHandle, WebPage } from './types';
import { UtilModule } from './UtilModule';

/** Holds the page that everything sent to "the page" reaches: that of the web view seen last. */
class WebViewRef {
  readonly #pages: WebPage[] = [];
  readonly #handle: PageHandle;

  constructor() {
    const pages = this.#pages;
    this.#handle = {
      get current() {
        return pages.at(-1) ?? null;
      },
    };
  }

  getWebViewRef() {
    return this.#handle;
  }

  /** Puts a web view's page on top and returns its removal. */
  attach(page: WebPage) {
    const remove = () => {
      const at = this.#pages.indexOf(page);
      if (at >= 0) this.#pages.splice(at, 1);
    };
    remove();
    this.#pages.push(page);
    return remove;
  }
}

const imagePicker = new ImagePickerModule();
const navigationModule = new NavigationModule();
export const faceModule = new FaceModule();
export const webviewRefPlugin = new WebViewRef();
export const utilModule = new UtilModule();

/** Offers the app's modules to pages, and tells them which screen and page to act on. */
export class WebViewPlugin {
  constructor() {
    for (const module of [imagePicker, navigationModule, faceModule, utilModule]) registerModule(module);
  }

  init(navigation: BridgeNavigation, page?: WebPage | null) {
    if (page) navigationModule.init(navigation, page);
    faceModule.initNavigation(navigation);
    utilModule.initNavigation(navigation);
  }

  get getWebViewRef() {
    return webviewRefPlugin.getWebViewRef();
  }
}
