import { useNavigation } from '@react-navigation/native';
import { isInDoubt } from '@/http/errors';
import type { HomeNotice } from '../api/announcements';
import { useUploadReadRecord } from './messageApi';

/** Notes that the user reads an announcement. `onRead` also runs when only the service's reply was lost. */
export const useReadRecord = (onRead: () => void) =>
  useUploadReadRecord({
    onSettled: (_reply, error) => {
      if (!error || isInDoubt(error)) onRead();
    },
  });

/** Opens an announcement at once, and notes that the user reads it. */
export const useOpenNotice = (onRead: () => void) => {
  const navigation = useNavigation();
  const { mutate: noteRead } = useReadRecord(onRead);
  return ({ id, read }: HomeNotice) => {
    if (!navigation.isFocused()) return;
    navigation.navigate('NoticeDetail', { id });
    if (!read) noteRead({ announcementId: id });
  };
};
