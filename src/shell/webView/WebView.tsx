import {
  type NavigationProp,
  type ParamListBase,
  StackActions,
  useFocusEffect,
  useNavigation,
  // biome-ignore lint/style/noRestrictedImports: each answer of the map is sent once.
  useRoute,
} from '@react-navigation/native';
import {
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { Pressable, View } from 'react-native';
import { clearNulls } from '@/http/sound';
import { giveUp } from '@/http/stepError';
import { hardwareBack } from '@/platform/hardwareBack';
import { links } from '@/platform/links';
import { settings } from '@/platform/settings';
import { WebView as PlatformWebView } from '@/platform/webView';
import type { WebViewHandle } from '@/platform/webView/types';
import { Text } from '@/ui/components/text/Text';
import { LoadingView } from '@/ui/components/toastOverlay/LoadingView';
import { Back } from '@/ui/icons/icons';
import { handleBridgeMessage } from '../bridge/NativeMange';
import { soundOptions } from '../bridge/soundOptions';
import type { BridgeNavigation } from '../bridge/types';
import { WebViewPlugin, webviewRefPlugin } from '../bridge/WebViewPlugin';
import { usePositioning } from '../location/usePositioning';
import { ownScheme } from '../routes/links';
import { useAuth } from '../stores/useAuth';
import { bridgeOrigins } from './bridgeOrigins';
import { type OlderMessage, serveOlderMessage } from './olderMessages';

interface WebViewProps {
  ref?: Ref<{ goBack(): void; reload(): void }>;
  /** The whole address; nothing is loaded while it is empty. */
  url: string;
  /** Hears every message of the page that is a record. */
  onCallback?: (message: OlderMessage) => void;
  /** The title of the screen to which the page belongs, and whose header is the page's while it is shown. */
  screenTitle?: string;
  /** False while another part of the screen is in front. */
  isShown?: boolean;
}

/** How a header looks that no page has changed. */
const plainHeader = { gestureEnabled: undefined, headerBackVisible: undefined, headerLeft: undefined };

const plugin = new WebViewPlugin();
const page = webviewRefPlugin.getWebViewRef();

const Centered = ({ children }: { children: ReactNode }) => (
  <View className="flex-1 items-center justify-center gap-2 p-6">{children}</View>
);

/** Sends the page what the app learns while the page is shown. */
function usePageNews(requests: number, params: object | undefined) {
  const { location } = usePositioning();
  // Each request of the page is answered with the place known so far.
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new request sends again.
  useEffect(() => {
    if (location) page.current?.postMessage(JSON.stringify({ location }));
  }, [location, requests]);
  useEffect(() => {
    const { isSelectMapFinish, mapInfo } = { isSelectMapFinish: false, mapInfo: undefined, ...params };
    if (isSelectMapFinish && mapInfo) page.current?.postMessage(JSON.stringify(mapInfo));
  }, [params]);
}

/** Shows a page of the companion web app, which moves, titles and asks the app through its messages. */
export function WebView({ ref, url, onCallback, screenTitle, isShown = true }: WebViewProps) {
  const navigation: BridgeNavigation = useNavigation<NavigationProp<ParamListBase>>();
  const { params } = useRoute();
  const user = useAuth((state) => state.user);
  const { onAuthorizationPosition } = usePositioning();
  const [view, setView] = useState<WebViewHandle | null>(null);
  const canGoBack = useRef(false);
  const [locationRequests, setLocationRequests] = useState(0);
  usePageNews(locationRequests, params);

  useImperativeHandle(ref, () => ({
    goBack: () => page.current?.goBack(),
    reload: () => page.current?.reload(),
  }));

  // A page whose parameters change, as with the shop, keeps its place beneath others.
  const [path] = url.split('?');
  useEffect(() => (view ? webviewRefPlugin.attach(view, path) : undefined), [view, path]);

  // Whoever closes a screen above this one leaves the modules with a screen that is gone. The press of the back button
  // is for the screen that is seen.
  useFocusEffect(
    useCallback(() => {
      if (!view || !isShown) return;
      webviewRefPlugin.attach(view, path);
      plugin.init(navigation, view);
      return hardwareBack.add(() => {
        try {
          view.goBack();
          return canGoBack.current;
        } catch (error) {
          console.log('error :>> ', error);
          return false;
        }
      });
    }, [navigation, view, path, isShown]),
  );

  useLayoutEffect(() => {
    if (!isShown) return;
    const { title = 'Zumi运营通' } = soundOptions({ title: screenTitle, ...params });
    const goBack = () => {
      if (!user) {
        // An agreement lies above the login screen, which keeps what was typed there.
        if (navigation.getParent?.()) navigation.goBack();
        else navigation.dispatch(StackActions.replace('Auth'));
        return;
      }
      if (!canGoBack.current) navigation.goBack();
      page.current?.goBack();
    };
    navigation.setOptions?.({
      title,
      gestureEnabled: false,
      headerTitleAlign: 'center',
      headerShadowVisible: false,
      headerBackVisible: false,
      headerLeft: () => (
        <Pressable aria-label="返回" className="px-3 py-2" hitSlop={8} onPress={goBack}>
          <Back />
        </Pressable>
      ),
    });
    if (screenTitle) return () => navigation.setOptions?.({ ...plainHeader, title: screenTitle });
  }, [navigation, params, user, screenTitle, isShown]);

  const receive = (text: string) => {
    if (!text) return;
    handleBridgeMessage(text, { current: view }, navigation);
    try {
      const message = clearNulls(JSON.parse(text));
      if (!message) return;
      serveOlderMessage(message, {
        navigation,
        onCallback,
        askLocation: () => {
          onAuthorizationPosition();
          setLocationRequests((count) => count + 1);
        },
      });
    } catch (error) {
      console.log('error :>> ', error);
    }
  };

  const headers = useMemo(() => ({ tag: settings.APP_TAG_GRAY }), []);
  return (
    <View className="flex-1 bg-white">
      {url ? (
        <PlatformWebView
          ref={setView}
          url={url}
          headers={headers}
          origins={bridgeOrigins}
          onMessage={receive}
          onCanGoBack={(can) => {
            canGoBack.current = can;
          }}
          ownScheme={ownScheme}
          onLink={(address) => links.open(address).catch(giveUp)}
          renderLoading={() => (
            <Centered>
              <LoadingView />
            </Centered>
          )}
          renderError={(description) => (
            <Centered>
              <Text className="text-center text-sm text-muted-foreground">{description}</Text>
              <Text>加载失败~</Text>
            </Centered>
          )}
        />
      ) : null}
    </View>
  );
}
