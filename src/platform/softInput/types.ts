export interface SoftInput {
  /** Keeps the focused field clear of the keyboard until the returned function is called. */
  avoid(): () => void;
}
