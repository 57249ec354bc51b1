import { View } from 'react-native';
import { phone } from '@/platform/phone';
import { settings } from '@/platform/settings';
import { useInsets } from '@/ui/hooks/useInsets';
import { Text } from '../text/Text';
import { showInSlot } from './slot';

interface PermissionToastOptions {
  title: string;
  describe: string;
  /** Milliseconds; 0 or less keeps the card until something replaces it. */
  duration?: number;
}

const PermissionCard = ({ title, describe }: PermissionToastOptions) => (
  <View
    className="w-[85%] gap-1 self-center rounded-xl bg-white px-4 py-3"
    style={{ marginTop: useInsets().top + 12, boxShadow: '0 4px 16px rgba(0, 0, 0, 0.16)' }}
  >
    <Text className="text-left text-lg font-semibold">{`${settings.APP_NAME}${title}`}</Text>
    <Text className="text-sm text-black/60">{`${settings.APP_NAME}${describe}`}</Text>
  </View>
);

/**
 * Says on Android why the app is about to ask for a permission, above the system's own question. That question comes
 * also when the card cannot be shown.
 */
export const showPermissionToast = ({ title, describe, duration = 1500 }: PermissionToastOptions) => {
  if (phone.os !== 'android') return;
  try {
    showInSlot(<PermissionCard title={title} describe={describe} />, 'permission', duration);
  } catch (error) {
    console.log('权限说明未能显示', error);
  }
};
