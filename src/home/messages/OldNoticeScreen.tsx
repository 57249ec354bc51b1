import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { Pressable, View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { timeText } from '@/task/clock';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { Card } from './Card';
import {
  type AnnouncementRecord,
  useNoticeListPagination,
  useUpdateUnreadMsgCount,
  useUploadReadRecord,
} from './messageApi';

const keyOf = ({ id }: AnnouncementRecord) => id;

/** The announcements alone, for users without the newer message centre. */
export function OldNoticeScreen() {
  const navigation = useNavigation();
  const notices = useNoticeListPagination();
  const { updatedMsgCount } = useUpdateUnreadMsgCount();
  const { refetch } = notices;
  const { mutate: markRead } = useUploadReadRecord({
    onSuccess: () => {
      refetch();
      setTimeout(updatedMsgCount, 300);
    },
  });

  const pull = async () => {
    const { isError, error } = await refetch();
    showToast(isError ? { title: error.message, icon: 'error' } : { title: '刷新成功' });
  };
  const press = usePersistFn(({ id, read }: AnnouncementRecord) => {
    if (!navigation.isFocused()) return;
    navigation.navigate('NoticeDetail', { id });
    if (!read) markRead({ announcementId: id });
  });
  const renderNotice = useCallback(
    (notice: AnnouncementRecord) => (
      <Pressable
        accessibilityRole="button"
        className="mx-3 h-[140px] active:opacity-60"
        onPress={() => press(notice)}
      >
        <Card
          className="h-32"
          titleBottomLine
          title={
            <Text className="text-sm text-body">{timeText(notice.startTime, 'YYYY年MM月DD日 HH:mm:ss')}</Text>
          }
          extra={<Text className="text-sm text-placeholder">{notice.read ? '已读' : '未读'}</Text>}
        >
          <Text numberOfLines={2} className="text-lg font-bold">
            {notice.title}
          </Text>
        </Card>
      </Pressable>
    ),
    [press],
  );
  return (
    <View className="flex-1 bg-page">
      <PagedList
        query={notices}
        keyOf={keyOf}
        renderRow={renderNotice}
        failure="公告加载失败"
        empty={<Text className="text-center text-sm text-hint">暂无内容...</Text>}
        onPull={pull}
      />
    </View>
  );
}
