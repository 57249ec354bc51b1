import { View } from 'react-native';
import { timeText } from '@/task/clock';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { MessageLevel, type MessageRecord } from './messageApi';

const badges: Partial<Record<string, { icon: string; ground: string }>> = {
  [MessageLevel.Important]: { icon: 'exigency', ground: 'bg-urgent' },
  [MessageLevel.Urgent]: { icon: 'signal', ground: 'bg-urgent' },
  [MessageLevel.Normal]: { icon: 'notification', ground: 'bg-primary' },
};

function LevelBadge({ level }: { level: string }) {
  const badge = badges[level];
  return (
    <View className={cn('size-9 items-center justify-center rounded-full', badge?.ground ?? 'bg-urgent')}>
      {badge && <Icon name={badge.icon} className="size-5 fill-white stroke-white" />}
    </View>
  );
}

export interface MessageItemProps
  extends Pick<MessageRecord, 'title' | 'createTime' | 'content' | 'level' | 'read' | 'url'> {
  className?: string;
}

export const MessageItem = ({
  title,
  createTime,
  content,
  level,
  read,
  url,
  className,
}: MessageItemProps) => (
  <View className={cn('flex-row gap-3 rounded-xl bg-white p-3', className)}>
    {!!level && <LevelBadge level={level} />}
    <View className="flex-1 gap-1">
      <View className="flex-row items-start gap-2">
        <Text className="flex-1 font-medium">{title}</Text>
        <Text className={cn('text-xs leading-6', read ? 'text-hint' : 'font-bold text-urgent')}>
          {timeText(createTime, 'YYYY-MM-DD HH:mm')}
        </Text>
      </View>
      <View className="flex-row items-end gap-2">
        <Text className="flex-1 text-sm text-body">{content}</Text>
        {!!url && (
          <View className="size-5 items-center justify-center rounded-full bg-accent">
            <Icon name="arrowRight" className="size-3 fill-hint" />
          </View>
        )}
      </View>
    </View>
  </View>
);
