import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { host as network } from '../network/index.web';
import type { WebViewProps } from './types';

/** The browser's own record of a frame's history; only pages of the app's server show theirs. */
interface PageHistory extends EventTarget {
  canGoBack: boolean;
  back(): void;
}

const historyOf = (frame: HTMLIFrameElement | null) => {
  try {
    return (frame?.contentWindow as { navigation?: PageHistory } | null | undefined)?.navigation;
  } catch {
    return undefined;
  }
};

/** Whether a page was not loaded, or would not have been by a phone without a network. */
const isLost = (frame: HTMLIFrameElement) =>
  !network.isConnected() || (new URL(frame.src).origin === location.origin && frame.contentDocument === null);

/** Plays the phone's web view with a frame. A browser sends the request headers of its own only. */
export function WebView({
  ref,
  url,
  origins,
  onMessage,
  onCanGoBack,
  renderLoading,
  renderError,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [state, setState] = useState<'loading' | 'shown' | 'lost'>('loading');

  useImperativeHandle(
    ref,
    () => ({
      postMessage: (text) => {
        for (const origin of origins) frame.current?.contentWindow?.postMessage(text, origin);
      },
      goBack: () => {
        const history = historyOf(frame.current);
        if (history?.canGoBack) history.back();
      },
      reload: () => frame.current?.contentWindow?.location.reload(),
    }),
    [origins],
  );

  useEffect(() => {
    const receive = (event: MessageEvent) => {
      if (event.source !== frame.current?.contentWindow || !origins.includes(event.origin)) return;
      if (typeof event.data === 'string') onMessage(event.data);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [onMessage, origins]);

  const load = () => {
    if (!frame.current) return;
    setState(isLost(frame.current) ? 'lost' : 'shown');
    const history = historyOf(frame.current);
    const tell = () => onCanGoBack(history?.canGoBack ?? false);
    history?.addEventListener('currententrychange', tell);
    tell();
  };

  return (
    <View className="flex-1">
      <iframe
        ref={frame}
        title="web-view"
        src={url}
        onLoad={load}
        style={{ flex: 1, border: 0, width: '100%', height: '100%' }}
      />
      {state !== 'shown' && (
        <View className="absolute inset-0 bg-white">
          {state === 'loading' ? renderLoading() : renderError('net::ERR_FAILED')}
        </View>
      )}
    </View>
  );
}
