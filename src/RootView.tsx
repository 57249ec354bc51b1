import type { PropsWithChildren } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { ScopedTheme } from 'uniwind';
import { useCheckCompanyMember } from '@/shell/roles/permissionHooks';

/** The ground of the whole app, in the colours of the role in use. */
export function RootView({ children }: PropsWithChildren) {
  const isBrandStaff = useCheckCompanyMember();
  return (
    <ScopedTheme theme={isBrandStaff ? 'supervisor' : 'light'}>
      <GestureHandlerRootView style={{ flex: 1 }}>{children}</GestureHandlerRootView>
    </ScopedTheme>
  );
}
