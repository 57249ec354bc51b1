import type { ReactNode, Ref } from 'react';

/** What the app does to a page that a web view shows. */
export interface WebViewHandle {
  /** Reaches the page only while it is one of the `origins`. */
  postMessage(text: string): void;
  goBack(): void;
  reload(): void;
}

export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  url: string;
  headers: Record<string, string>;
  /** The sites whose pages may talk with the app; any other only shows. */
  origins: readonly string[];
  onMessage: (text: string) => void;
  /** Told after every move inside the page. */
  onCanGoBack: (canGoBack: boolean) => void;
  /** The page asks for a phone call. */
  onTelephone: (address: string) => void;
  renderLoading: () => ReactNode;
  renderError: (description: string) => ReactNode;
}
