export interface SoftInput {
  /** Keeps the focused field clear of the keyboard, by `offset` more, until the returned function is called. */
  avoid(offset?: number): () => void;
}
