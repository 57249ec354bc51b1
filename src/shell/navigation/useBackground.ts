import { useGlobalPermission } from '../roles/useGlobalPermission';

/** What runs behind the screens for as long as the app does, in this order. */
export const useBackground = () => {
  useGlobalPermission();
};
