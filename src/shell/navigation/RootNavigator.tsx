import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { useEffect, useMemo } from 'react';
import { crashReporting } from '@/platform/crashReporting';
import { orientation } from '@/platform/orientation';
import { Loading } from '@/ui/components/loading/Loading';
import { NotFoundScreen } from '../guard/NotFoundScreen';
import { startMap } from '../location/startMap';
import type { RootParams } from '../routes/params';
import { type ShellScreens, ShellScreensProvider } from '../routes/shellScreens';
import type { RouteConfig } from '../routes/types';
import { useAuth } from '../stores/useAuth';
import { TabNavigator } from '../tabs/TabNavigator';
import { useBackground } from './useBackground';

export const RootStack = createNativeStackNavigator<RootParams>();

const screenOptions: NativeStackNavigationOptions = {
  gestureEnabled: false,
  animation: 'slide_from_right',
  headerTitleAlign: 'center',
  headerTitleStyle: { fontSize: 16, fontWeight: '500' },
  headerShadowVisible: false,
  headerBackButtonDisplayMode: 'minimal',
  headerBackButtonMenuEnabled: false,
};

const hidden: NativeStackNavigationOptions = { headerShown: false };

orientation.lockPortrait().catch(() => {});

/** Shows the screens that exist for this user at this moment of the login. */
export function RootNavigator({ routes, screens }: { routes: RouteConfig[]; screens: ShellScreens }) {
  const user = useAuth((state) => state.user);
  const storedStatus = useAuth((state) => state.loginStatus);
  const codes = useAuth((state) => state.currentPrivilege);
  const permitted = useMemo(
    () => routes.filter(({ permission }) => !permission || permission.some((code) => codes.includes(code))),
    [routes, codes],
  );

  useBackground();

  useEffect(() => {
    if (!user) return;
    const { shUserId, nickName, mobile } = user;
    crashReporting.setUser({ id: shUserId?.toString(), username: nickName, mobile });
  }, [user]);

  useEffect(() => {
    startMap().catch(crashReporting.capture);
  }, []);

  const status = user ? storedStatus : 'logout';
  if (status === 'loading') {
    return <Loading className="flex-1 justify-center bg-white" />;
  }
  return (
    <ShellScreensProvider value={screens}>
      <RootStack.Navigator screenOptions={screenOptions}>
        {status === 'noPrivilege' && (
          <RootStack.Screen name="NoPrivilege" component={NotFoundScreen} options={hidden} />
        )}
        {status === 'login' && <RootStack.Screen name="Main" component={TabNavigator} options={hidden} />}
        {status === 'login' &&
          permitted.map(({ name, getComponent, options }) => (
            <RootStack.Screen key={name} name={name} getComponent={getComponent} options={options} />
          ))}
        {status === 'logout' && (
          <RootStack.Screen name="Auth" getComponent={screens.AuthNavigator} options={hidden} />
        )}
        {/* A page that was open must not outlive the login it was opened in. */}
        <RootStack.Screen name="WebView" getComponent={screens.WebViewScreen} navigationKey={status} />
      </RootStack.Navigator>
    </ShellScreensProvider>
  );
}
