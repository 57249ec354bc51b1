/** What the scanner reads off a product and its packaging. */
export interface ScannedProduct {
  boomName: string;
  /** When the product expires, in seconds since 1970; empty when that could not be read. */
  expirationTime?: string | number;
  /**
   * The path, without a scheme, of the picture that the scanner has saved. In a text it may only lie in the app's cache
   * or in its own folders on Android's external storage, and holds neither a comma nor a "%".
   */
  url?: string;
  success?: boolean | string;
}

export interface Scanner {
  /** Opens the phone's scan view, which stays open for several products. */
  start(): Promise<void>;
  /**
   * Hears of the products that are read; some phones send each as a text of "key:value" pairs. Returns the end of
   * the listening.
   */
  onProducts(listener: (products: (ScannedProduct | string)[]) => void): () => void;
}
