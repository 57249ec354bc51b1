import { useScreenParams } from '@/shell/routes/useScreenParams';
import { pageAddress } from '@/shell/webView/pageAddress';
import { WebView } from '@/shell/webView/WebView';

/** One announcement, as the companion page shows it. */
export function NoticeDetailScreen() {
  const { id } = useScreenParams<'NoticeDetail'>();
  return <WebView url={pageAddress({ url: '/notice/detail', id })} screenTitle="通知详情" />;
}
