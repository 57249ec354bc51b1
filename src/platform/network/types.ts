export interface NetworkState {
  /** Null while the phone has not found out. */
  isConnected: boolean | null;
}

export interface Network {
  /** Tells the listener the state now and at every change; returns the end of the listening. */
  onChange(listener: (state: NetworkState) => void): () => void;
  /** False while the phone has not found out. */
  isOffline(): boolean;
}
