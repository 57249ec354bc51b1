import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { useUnReadNum } from '../api/announcements';
import { useMessageTotal } from '../messages/messageApi';

/** How much the user has not read: announcements and, with the newer features, messages. */
export const useUnreadCount = (isGrayUser: boolean) => {
  const announcements = useUnReadNum();
  const messages = useMessageTotal();
  useRefetchOnFocus(announcements);
  useRefetchOnFocus(messages);
  return (announcements.data?.unreadTotal ?? 0) + (isGrayUser ? (messages.data ?? 0) : 0);
};
