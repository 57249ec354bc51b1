import { View } from 'react-native';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { Message } from './Message';
import { Notice } from './Notice';
import { OldNoticeScreen } from './OldNoticeScreen';

/** What the brand and its services have to tell the user. */
export function NoticeScreen() {
  const { isGrayUser } = useScreenParams<'Notice'>();
  if (!isGrayUser) return <OldNoticeScreen />;
  return (
    <View className="flex-1 bg-page">
      <LibraryTabs indicatorWidth={80}>
        <LibraryTabs.TabPane key="message" tab="消息" lazyRender>
          <Message />
        </LibraryTabs.TabPane>
        <LibraryTabs.TabPane key="notice" tab="公告" lazyRender>
          <Notice />
        </LibraryTabs.TabPane>
      </LibraryTabs>
    </View>
  );
}
