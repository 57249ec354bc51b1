import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { type Priority, PriorityEnum } from './orderVocabulary';

type TagVariant = (typeof PriorityEnum)[keyof typeof PriorityEnum];

const looks: Record<TagVariant, [box: string, text: string]> = {
  error: ['border-danger bg-danger/5', 'text-danger'],
  warning: ['border-orange bg-orange/5', 'text-orange'],
  success: ['border-primary bg-primary/10', 'text-primary'],
  info: ['border-muted-foreground bg-muted-foreground/5', 'text-muted-foreground'],
};

export const DetailTag = ({ title, variant = 'error' }: { title?: string; variant?: TagVariant }) => {
  const [box, text] = looks[variant];
  return (
    <View className={cn('min-h-5 min-w-9 items-center justify-center rounded border px-1', box)}>
      <Text className={cn('text-xs', text)}>{title}</Text>
    </View>
  );
};

export const PriorityTag = ({ priority, name = '' }: { priority?: Priority; name?: string }) => (
  <DetailTag title={name} variant={priority ? PriorityEnum[priority] : undefined} />
);
