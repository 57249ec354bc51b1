import { timeText } from '@/task/clock';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { Card } from './Card';
import { type AnnouncementRecord, useNoticeListPagination, useUpdateUnreadMsgCount } from './messageApi';
import { NoticeList } from './NoticeList';
import { useOpenNotice } from './useOpenNotice';

const renderCard = ({ startTime, read, title }: AnnouncementRecord) => (
  <Card
    className="h-32"
    titleBottomLine
    title={<Text className="text-sm text-body">{timeText(startTime, 'YYYY年MM月DD日 HH:mm:ss')}</Text>}
    extra={<Text className="text-sm text-placeholder">{read ? '已读' : '未读'}</Text>}
  >
    <Text numberOfLines={2} className="text-lg font-bold">
      {title}
    </Text>
  </Card>
);

/** The announcements alone, for users without the newer message centre. */
export function OldNoticeScreen() {
  const notices = useNoticeListPagination();
  const { refetch } = notices;
  const { updatedMsgCount } = useUpdateUnreadMsgCount();
  const open = useOpenNotice(() => {
    refetch();
    setTimeout(updatedMsgCount, 300);
  });
  const pull = async () => {
    const { isError, error } = await refetch();
    showToast(isError ? { title: error.message, icon: 'error' } : { title: '刷新成功' });
  };
  return (
    <NoticeList
      query={notices}
      renderCard={renderCard}
      onPress={open}
      empty={<Text className="text-center text-sm text-hint">暂无内容...</Text>}
      onPull={pull}
    />
  );
}
