import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import type { ReactElement } from 'react';
import { ReloadOffer } from '../components/ReloadOffer';
import type { RepairParams } from './params';
import { routes } from './routes';
import { useAliyunPush } from './useAliyunPush';

const Stack = createNativeStackNavigator<RepairParams>();

const screenOptions: NativeStackNavigationOptions = {
  gestureEnabled: false,
  animation: 'slide_from_right',
  headerTitleAlign: 'center',
  headerTitleStyle: { fontSize: 16, fontWeight: '500' },
  headerShadowVisible: false,
  headerStyle: { backgroundColor: '#F7F8FA' },
  headerTintColor: 'rgba(0, 0, 0, 0.85)',
  headerBackIcon: { type: 'image', source: require('@/assets/images/vorta-chevron-left.png') },
  headerBackTitle: '返回',
  headerBackButtonDisplayMode: 'minimal',
  headerBackButtonMenuEnabled: false,
};

/** What a screen shows: another order or bill opens above it, with all that the user has done there kept. */
const idOf = ({ params }: { params?: object }) => (params && 'id' in params ? String(params.id) : undefined);

const withReloadOffer = ({ children }: { children: ReactElement }) => (
  <>
    {children}
    <ReloadOffer />
  </>
);

interface RootNavigatorProps {
  initialRouteName?: string;
  /** Handed to every screen, beneath what it is opened with. */
  initialParams: object;
}

export function RootNavigator({ initialRouteName, initialParams }: RootNavigatorProps) {
  useAliyunPush();
  const first = routes.find(({ name }) => name === initialRouteName) ?? routes[0];
  return (
    <Stack.Navigator
      initialRouteName={first?.name}
      screenOptions={screenOptions}
      screenLayout={withReloadOffer}
    >
      {routes.map(({ name, getComponent, options }) => (
        <Stack.Screen
          key={name}
          name={name}
          getComponent={getComponent}
          options={options}
          getId={idOf}
          initialParams={initialParams}
        />
      ))}
    </Stack.Navigator>
  );
}
