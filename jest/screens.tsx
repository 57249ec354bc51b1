/*
 * Renders chosen screens for a test inside the providers, a real native stack and the portal host.
 * The stack starts from the given routes instead of navigating there.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { ApiProvider } from '@/shell/ApiProvider';
import type { RootParams } from '@/shell/routes/params';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { Portal } from '@/ui/components/portal/Portal';

/**
 * Only names the app's routes know are allowed; a string is drawn as plain text in place of the
 * screen.
 */
type Screens = Partial<Record<keyof RootParams, ComponentType | string>>;

const Stack = createNativeStackNavigator();

/**
 * One ref for all tests of a file: it acts on the container that `openScreens` rendered, so it is
 * of use only after that call.
 */
export const navigation = createNavigationContainerRef<RootParams>();

/** Shows screens as the app does, the last of `routes` on top. A text stands in for a screen. */
export const openScreens = (screens: Screens, routes: { name: keyof RootParams; params?: object }[]) =>
  render(
    <OverlayHost>
      <ApiProvider>
        <NavigationContainer ref={navigation} initialState={{ routes }}>
          <Stack.Navigator>
            {Object.entries(screens).map(([name, Shown]) => (
              <Stack.Screen key={name} name={name}>
                {() => (typeof Shown === 'string' ? <Text>{Shown}</Text> : <Shown />)}
              </Stack.Screen>
            ))}
          </Stack.Navigator>
          <Portal.Host />
        </NavigationContainer>
      </ApiProvider>
    </OverlayHost>,
  );
