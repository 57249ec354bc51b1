export interface Position {
  latitude: number;
  longitude: number;
}

/** The map vendor's service. */
export interface Location {
  /** Starts it with the key of this app, before anything asks for a place; a second start does no harm. */
  start(key: string): Promise<void>;
  /** Asks where the phone is. */
  current(): Promise<Position>;
}
