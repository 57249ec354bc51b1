import { useNavigation } from '@react-navigation/native';
import { useCallback, useMemo } from 'react';
import { Pressable, View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { timeText } from '@/task/clock';
import { Text } from '@/ui/components/text/Text';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import {
  type AnnouncementRecord,
  useNoticeListPagination,
  useUpdateUnreadMsgCount,
  useUploadReadRecord,
} from './messageApi';

const keyOf = ({ id }: AnnouncementRecord) => id;

/** Announcements in the order that the brand gives them. */
export function Notice() {
  const navigation = useNavigation();
  const notices = useNoticeListPagination();
  const { mutateAsync: markRead } = useUploadReadRecord();
  const { updatedMsgCount } = useUpdateUnreadMsgCount();
  const { run } = useRunOnce();
  const { data, refetch } = notices;
  const sorted = useMemo(
    () => data && { pages: [data.pages.flat().sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0))] },
    [data],
  );

  const press = usePersistFn(({ id }: AnnouncementRecord) =>
    run(async () => {
      await markRead({ announcementId: id });
      updatedMsgCount();
      if (navigation.isFocused()) navigation.navigate('NoticeDetail', { id });
      refetch();
    }),
  );
  const renderNotice = useCallback(
    (notice: AnnouncementRecord) => (
      <Pressable
        accessibilityRole="button"
        className="mx-3 mb-3 gap-2 rounded-xl bg-white p-3 active:opacity-60"
        onPress={() => press(notice)}
      >
        <View className="flex-row justify-between">
          <Text className="text-xs text-hint">{timeText(notice.startTime, 'YYYY-MM-DD HH:mm')}</Text>
          {!notice.read && <Text className="text-xs font-bold text-urgent">未读</Text>}
        </View>
        <Text className="font-medium">{notice.title}</Text>
      </Pressable>
    ),
    [press],
  );
  return (
    <View className="flex-1 bg-page">
      <PagedList
        query={{ ...notices, data: sorted }}
        keyOf={keyOf}
        renderRow={renderNotice}
        failure="公告加载失败"
        loadingText="加载中..."
        endText="没有更多数据了"
      />
    </View>
  );
}
