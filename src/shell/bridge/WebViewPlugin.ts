import { ImagePickerModule } from '../media/ImagePickerModule';
import { FaceModule } from './FaceModule';
import { registerModule } from './NativeMange';
import { NavigationModule } from './NavigationModule';
import type { BridgeNavigation, PageHandle, WebPage } from './types';
import { UtilModule } from './UtilModule';

interface OpenPage {
  page: WebPage;
  /** Its address without the parameters. */
  path?: string;
}

/** Holds the page that everything sent to "the page" reaches: that of the web view seen last. */
class WebViewRef {
  readonly #pages: OpenPage[] = [];
  readonly #handle: PageHandle;

  constructor() {
    const pages = this.#pages;
    this.#handle = {
      get current() {
        return pages.at(-1)?.page ?? null;
      },
    };
  }

  getWebViewRef() {
    return this.#handle;
  }

  /** Sends a text to the page, and to the same one where it is open a second time beneath. */
  tell(text: string) {
    const top = this.#pages.at(-1);
    for (const { page, path } of this.#pages) if (path === top?.path) page.postMessage(text);
  }

  /** Puts a web view's page on top and returns its removal. */
  attach(page: WebPage, path?: string) {
    const remove = () => {
      const at = this.#pages.findIndex((open) => open.page === page);
      if (at >= 0) this.#pages.splice(at, 1);
    };
    remove();
    this.#pages.push({ page, path });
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
