import { useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { WebView as PlatformWebView } from 'react-native-webview';
import { phone } from '../phone';
import type { WebViewProps } from './types';

const isTelephone = (address: string) => /^tel:\d+$/i.test(address);

/** Shows a page with the app's cookies and without any cache. */
export function WebView({
  ref,
  url,
  headers,
  onMessage,
  onCanGoBack,
  onTelephone,
  renderLoading,
  renderError,
}: WebViewProps) {
  const view = useRef<PlatformWebView>(null);
  useImperativeHandle(
    ref,
    () => ({
      postMessage: (text) => view.current?.postMessage(text),
      goBack: () => view.current?.goBack(),
      reload: () => view.current?.reload(),
    }),
    [],
  );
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
      originWhitelist={phone.os === 'android' ? ['tel:*', 'https://*', 'http://*'] : undefined}
      onShouldStartLoadWithRequest={(request) => {
        if (phone.os !== 'android' || !isTelephone(request.url)) return true;
        onTelephone(request.url);
        return false;
      }}
      onMessage={(event) => onMessage(event.nativeEvent.data)}
      onNavigationStateChange={({ canGoBack }) => onCanGoBack(canGoBack)}
      startInLoadingState
      renderLoading={() => <View className="absolute inset-0 bg-white">{renderLoading()}</View>}
      renderError={(_domain, _code, description) => (
        <View className="absolute inset-0 bg-white">{renderError(description)}</View>
      )}
    />
  );
}
