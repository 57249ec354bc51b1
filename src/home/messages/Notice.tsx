import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { View } from 'react-native';
import { rowsOf } from '@/components/rowsOf';
import { timeText } from '@/task/clock';
import { Text } from '@/ui/components/text/Text';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { useOwnScreen } from '@/ui/hooks/useOwnScreen';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { type AnnouncementRecord, useNoticeListPagination, useUpdateUnreadMsgCount } from './messageApi';
import { keyOfNotice, NoticeList } from './NoticeList';
import { useReadRecord } from './useOpenNotice';

const renderCard = ({ startTime, read, title }: AnnouncementRecord) => (
  <View className="gap-2 rounded-xl bg-white p-3">
    <View className="flex-row justify-between">
      <Text className="text-xs text-hint">{timeText(startTime, 'YYYY-MM-DD HH:mm')}</Text>
      {!read && <Text className="text-xs font-bold text-urgent">未读</Text>}
    </View>
    <Text className="font-medium">{title}</Text>
  </View>
);

/** Announcements in the order that the brand gives them. Each opens once it is noted as read. */
export function Notice() {
  const navigation = useNavigation();
  const notices = useNoticeListPagination();
  const { data, refetch } = notices;
  const sorted = useMemo(
    () => data && { pages: [rowsOf(data.pages, keyOfNotice).sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0))] },
    [data],
  );
  const { updatedMsgCount } = useUpdateUnreadMsgCount();
  const { mutateAsync: noteRead } = useReadRecord(() => {
    updatedMsgCount();
    refetch();
  });
  const ownScreen = useOwnScreen();
  const { run } = useRunOnce();
  const open = ({ id }: AnnouncementRecord) =>
    run(async () => {
      await withLoading('加载中', () => noteRead({ announcementId: id }), { screen: ownScreen() });
      if (navigation.isFocused()) navigation.navigate('NoticeDetail', { id });
    });
  return (
    <NoticeList
      query={{ ...notices, data: sorted }}
      renderCard={renderCard}
      onPress={open}
      loadingText="加载中..."
      endText="没有更多数据了"
    />
  );
}
