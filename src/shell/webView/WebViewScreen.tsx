// biome-ignore lint/style/noRestrictedImports: all parameters go to the page.
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import type { RootParams } from '../routes/params';
import { pageAddress } from './pageAddress';
import { WebView } from './WebView';

/** The route "WebView": a companion page by its hash path, or any page by its address. */
export function WebViewScreen() {
  const { params } = useRoute<RouteProp<RootParams, 'WebView'>>();
  const url = useMemo(() => pageAddress(params), [params]);
  return <WebView url={url} />;
}
