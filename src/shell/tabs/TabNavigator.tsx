/*
 * Builds the bottom tabs for the current role. `tabsOf` gives their order, looks and owner, and
 * each tab gets its component through a loader. The owner serves as navigation key, so a change of
 * role discards the state of the tabs except Profile. Listeners on all tabs pass presses to
 * `forgetPress` and bring old data up to date when a tab gains focus.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { Image } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { settings } from '@/platform/settings';
import { forgetPress } from '@/ui/components/overlay/PressShield';
import { useRoleKinds } from '../roles/permissionHooks';
import type { TabParams } from '../routes/params';
import { useShellScreens } from '../routes/shellScreens';
import { useCookies } from '../webView/useCookies';
import { CollegeScreen } from './CollegeScreen';
import { HomeScreen, TaskScreen } from './roleTabs';
import { tabsOf } from './tabLooks';
import { useFreshTabs } from './useFreshTabs';

const Tab = createBottomTabNavigator<TabParams>();

/**
 * Profile is missing because its loader comes from the shell screens, which a hook supplies. The
 * loaders return components defined at module level, so drawing the navigator again does not mount
 * the screens anew.
 */
const loaders = {
  Home: () => HomeScreen,
  Task: () => TaskScreen,
  Collage: () => CollegeScreen,
};

/** The logged-in app's four tabs, as the user's current role has them. */
export function TabNavigator() {
  const freshen = useFreshTabs();
  useCookies(settings.APP_WEBVIEW_URL);
  const { order, owner, looks, tint } = tabsOf(useRoleKinds());
  const { ProfileScreen } = useShellScreens();
  // The inset is added to the bar's own height of 54: with an inset of 34 the bar is 88 high.
  const { bottom } = useSafeAreaInsets();
  return (
    <Tab.Navigator
      screenListeners={{ tabPress: forgetPress, focus: freshen }}
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: tint,
        tabBarInactiveTintColor: '#58595B',
        tabBarLabelStyle: { fontSize: 10, lineHeight: 14, fontWeight: '500' },
        tabBarStyle: { height: 54 + bottom },
        tabBarLabelPosition: 'below-icon',
      }}
    >
      {order.map((name) => (
        <Tab.Screen
          key={name}
          name={name}
          // What was open in the tabs of another role goes with them; the user may have changed the role in this one.
          navigationKey={name === 'Profile' ? undefined : owner}
          getComponent={name === 'Profile' ? ProfileScreen : loaders[name]}
          options={{
            tabBarLabel: looks[name].label,
            // The two states are separate pictures, and the tint colour is not used here; it
            // colours the label only.
            tabBarIcon: ({ focused }) => (
              <Image
                source={focused ? looks[name].chosen : looks[name].picture}
                style={{ width: 24, height: 24 }}
              />
            ),
          }}
        />
      ))}
    </Tab.Navigator>
  );
}
