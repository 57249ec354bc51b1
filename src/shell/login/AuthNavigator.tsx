/*
 * Sets up the stack of login, password recovery and a web view, beginning at Login. Agreement and
 * LoginScreen navigate by these route names, which have to match AuthParams.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { WebViewScreen } from '../webView/WebViewScreen';
import { LoginScreen } from './LoginScreen';
import { ForgetPassword } from './recovery/ForgetPassword';
import type { AuthParams } from './routes';

const Stack = createNativeStackNavigator<AuthParams>();

/**
 * The empty title keeps the route name out of the header, and the transparent header lets the
 * screen's picture reach the top.
 */
const bare = { headerShown: true, headerTransparent: true, headerShadowVisible: false, title: '' } as const;

/** What the app shows while nobody is logged in. */
export const AuthNavigator = () => (
  <Stack.Navigator initialRouteName="Login">
    <Stack.Screen name="Login" component={LoginScreen} options={bare} />
    <Stack.Screen
      name="ForgetPassword"
      component={ForgetPassword}
      options={{ ...bare, headerBackButtonDisplayMode: 'minimal' }}
    />
    <Stack.Screen name="WebView" component={WebViewScreen} />
  </Stack.Navigator>
);
