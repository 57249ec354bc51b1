import dayjs from 'dayjs';
import { Text } from '@/ui/components/text/Text';
import { openHistory } from '../components/openHistory';
import type { OrderProgressItem } from './types';

const timeText = (time?: string) => (time ? dayjs(time).format('YYYY-MM-DD HH:mm:ss') : '');

export const showOrderProgress = ({ list }: { list: readonly OrderProgressItem[] }) =>
  openHistory({
    title: '服务单跟踪',
    share: 0.5,
    list,
    draw: ({ content, createTime }) => (
      <>
        <Text className="text-xs text-muted-foreground">{timeText(createTime)}</Text>
        <Text className="mt-1 text-sm">{content}</Text>
      </>
    ),
  });
