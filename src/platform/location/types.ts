export interface Position {
  latitude: number;
  longitude: number;
}

export interface Location {
  /** Asks the map vendor's service, which must have been started, where the phone is. */
  current(): Promise<Position>;
}
