import type { PropsWithChildren } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { ScopedTheme } from 'uniwind';
import { phone } from '@/platform/phone';
import { settings } from '@/platform/settings';
import { useCheckCompanyMember } from '@/shell/roles/permissionHooks';
import { AppUpdate } from './account/updates/AppUpdate';
import { AppUpdateProvider } from './account/updates/AppUpdateProvider';

const client = new AppUpdate({
  appKey: phone.os === 'ios' ? settings.IOS_VERSION_ID : settings.ANDROID_VERSION_ID,
});

/** The ground of the whole app, in the colours of the role in use. */
export function RootView({ children }: PropsWithChildren) {
  const isBrandStaff = useCheckCompanyMember();
  return (
    <AppUpdateProvider client={client}>
      <ScopedTheme theme={isBrandStaff ? 'supervisor' : 'light'}>
        <GestureHandlerRootView style={{ flex: 1 }}>{children}</GestureHandlerRootView>
      </ScopedTheme>
    </AppUpdateProvider>
  );
}
