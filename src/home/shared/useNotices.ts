import { useNavigation } from '@react-navigation/native';
import { type HomeNotice, useUnReadNum } from '../api/announcements';
import { useMessageTotal, useUploadReadRecord } from '../messages/messageApi';
import { useRefetchOnFocus } from './useRefetchOnFocus';

/** How much the user has not read: announcements and, with the newer features, messages. */
export const useUnreadCount = (isGray: boolean) => {
  const announcements = useUnReadNum();
  const messages = useMessageTotal();
  useRefetchOnFocus(announcements);
  useRefetchOnFocus(messages);
  return (announcements.data?.unreadTotal ?? 0) + (isGray ? (messages.data ?? 0) : 0);
};

/** Opens an announcement and notes that the user has read it. */
export const useOpenNotice = (onRead: () => void) => {
  const navigation = useNavigation();
  const { mutate: uploadReadRecord } = useUploadReadRecord({ onSuccess: onRead });
  return ({ id, read }: HomeNotice) => {
    navigation.navigate('NoticeDetail', { id });
    if (read === false) uploadReadRecord({ announcementId: id });
  };
};
