export interface Phone {
  /** The system whose manners the app follows. */
  os: 'android' | 'ios';
  /** The API level of an Android phone, such as 29 for Android 10. */
  apiLevel: number;
}
