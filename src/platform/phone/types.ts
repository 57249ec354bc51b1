export interface Phone {
  /** The system whose manners the app follows. */
  os: 'android' | 'ios';
}
