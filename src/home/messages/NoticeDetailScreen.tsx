import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { pageAddress } from '@/shell/webView/pageAddress';
import { WebView } from '@/shell/webView/WebView';

/** One announcement, as the companion page shows it. */
export function NoticeDetailScreen() {
  const navigation = useNavigation();
  const { id } = useScreenParams<'NoticeDetail'>();
  // The web view has just given the screen the title of any page.
  useLayoutEffect(() => navigation.setOptions({ title: '通知详情' }), [navigation]);
  return <WebView url={pageAddress({ url: '/notice/detail', id })} />;
}
