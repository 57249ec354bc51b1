export interface Position {
  latitude: number;
  longitude: number;
}

export interface Location {
  /** Starts the map vendor's location service with the key of this app. */
  start(key: string): Promise<void>;
  current(): Promise<Position>;
}
