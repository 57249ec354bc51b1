export type AppState = 'active' | 'background' | 'inactive';

export interface AppStates {
  /** Hears of every change; returns the end of it. */
  onChange(listener: (state: AppState) => void): () => void;
}
