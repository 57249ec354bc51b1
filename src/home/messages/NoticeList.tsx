import { type ComponentProps, type ReactElement, useCallback } from 'react';
import { Pressable, View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import type { AnnouncementRecord } from './messageApi';

interface NoticeListProps
  extends Pick<
    ComponentProps<typeof PagedList<AnnouncementRecord>>,
    'query' | 'loadingText' | 'endText' | 'empty' | 'onPull'
  > {
  /** Keep the same function: another one draws every row anew. */
  renderCard: (notice: AnnouncementRecord) => ReactElement;
  onPress: (notice: AnnouncementRecord) => void;
}

export const keyOfNotice = ({ id }: AnnouncementRecord) => id;

/** The brand's announcements, each a card to be pressed. */
export function NoticeList({ renderCard, onPress, ...list }: NoticeListProps) {
  const press = usePersistFn(onPress);
  const renderRow = useCallback(
    (notice: AnnouncementRecord) => (
      <Pressable role="button" className="mx-3 mb-3 active:opacity-60" onPress={() => press(notice)}>
        {renderCard(notice)}
      </Pressable>
    ),
    [press, renderCard],
  );
  return (
    <View className="flex-1 bg-page">
      <PagedList {...list} keyOf={keyOfNotice} renderRow={renderRow} failure="公告加载失败" />
    </View>
  );
}
