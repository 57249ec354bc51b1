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
  /** How the links of the app itself begin. Only pages of the `origins` may follow them. */
  ownScheme: string;
  /** The page leads to a phone call, another app or, by a link of the app itself, to one of its screens. */
  onLink: (address: string) => void;
  renderLoading: () => ReactNode;
  renderError: (description: string) => ReactNode;
}
