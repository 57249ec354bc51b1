import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { WebView as PlatformWebView } from 'react-native-webview';
import { originOf } from '../links/originOf';
import { phone } from '../phone';
import type { WebViewProps } from './types';

const isTelephone = (address: string) => /^tel:\d+$/i.test(address);

/**
 * Hands a text to the page where the phone's own call would. The page checks itself, as the user may have followed a
 * link to another site since.
 */
const delivery = (text: string, origins: readonly string[]) => {
  const target = phone.os === 'android' ? 'document' : 'window';
  const event = `new MessageEvent('message', { data: ${JSON.stringify(text)} })`;
  return `if (${JSON.stringify(origins)}.includes(location.origin)) ${target}.dispatchEvent(${event}); true;`;
};

/**
 * Has the page ask for a link by a message. The phone tells which page sends a message, but not which one follows a
 * link.
 */
const question = (address: string) =>
  `window.ReactNativeWebView.postMessage(${JSON.stringify(address)}); true;`;

/** Shows a page with the app's cookies and without any cache. */
export function WebView({
  ref,
  url,
  headers,
  origins,
  onMessage,
  onCanGoBack,
  ownScheme,
  onLink,
  renderLoading,
  renderError,
}: WebViewProps) {
  const view = useRef<PlatformWebView>(null);
  useImperativeHandle(
    ref,
    () => ({
      postMessage: (text) => view.current?.injectJavaScript(delivery(text, origins)),
      goBack: () => view.current?.goBack(),
      reload: () => view.current?.reload(),
    }),
    [origins],
  );

  const isAndroid = phone.os === 'android';
  const isOwn = (address: string) => address.startsWith(ownScheme);
  const leave = (address: string) => {
    if (isOwn(address)) view.current?.injectJavaScript(question(address));
    else onLink(address);
  };
  return (
    <PlatformWebView
      ref={view}
      source={{ uri: url, headers }}
      sharedCookiesEnabled
      cacheEnabled={false}
      cacheMode="LOAD_NO_CACHE"
      javaScriptEnabled
      domStorageEnabled
      contentMode="mobile"
      mixedContentMode="compatibility"
      androidLayerType="hardware"
      webviewDebuggingEnabled={false}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      allowsBackForwardNavigationGestures
      // The phone opens all others without a question.
      originWhitelist={['https://*', 'http://*', `${ownScheme}*`, ...(isAndroid ? ['tel:*'] : [])]}
      onShouldStartLoadWithRequest={({ url: address, isTopFrame }) => {
        if (!isOwn(address) && !(isAndroid && isTelephone(address))) return true;
        // The page would ask for what a frame of another site follows. Android takes every frame for the page itself.
        if (isOwn(address) && !isTopFrame) return false;
        leave(address);
        return false;
      }}
      // A link to a new window passes that by on Android.
      onOpenWindow={isAndroid ? ({ nativeEvent }) => leave(nativeEvent.targetUrl) : undefined}
      onMessage={({ nativeEvent: { url: sender, data } }) => {
        if (!origins.includes(originOf(sender) ?? '')) return;
        if (isOwn(data)) onLink(data);
        else onMessage(data);
      }}
      onNavigationStateChange={({ canGoBack }) => onCanGoBack(canGoBack)}
      startInLoadingState
      renderLoading={() => <View className="absolute inset-0 bg-white">{renderLoading()}</View>}
      renderError={(_domain, _code, description) => (
        <View className="absolute inset-0 bg-white">{renderError(description)}</View>
      )}
    />
  );
}
