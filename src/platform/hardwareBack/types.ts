export interface HardwareBack {
  /**
   * Adds a handler for the phone's back button and returns its removal. The newest is asked first; one that
   * returns true has taken the press.
   */
  add(handler: () => boolean): () => void;
}
