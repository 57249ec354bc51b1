import type { Permission as AndroidPermission } from 'react-native';
import type { IOSPermission } from 'react-native-permissions';

/** One permission under each system's own name; a system that is left out needs none. */
export interface PermissionNames {
  android?: AndroidPermission;
  /** Offered in the same dialog; a user who refuses it alone has still said yes. */
  androidToo?: AndroidPermission;
  ios?: IOSPermission;
}

export interface Permissions {
  /** Asks the user where the phone still does; says whether the app may. */
  request(permission: PermissionNames): Promise<boolean>;
  /** Says whether an iPhone tells the app exactly where it is, without asking. */
  checkLocationAccuracy(): Promise<'full' | 'reduced'>;
  /** Says whether the app may show notifications, without asking. */
  checkNotifications(): Promise<boolean>;
}
