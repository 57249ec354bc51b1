import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { useOwnStack } from '@/ui/hooks/useOwnStack';

interface PageHeaderProps {
  title?: string;
  /** Goes back one screen unless given. */
  onBackPress?: () => void;
  className?: string;
}

/** The header of a screen that hides the navigator's; `usePageHeaderHeight` keeps it clear of the status bar. */
export function PageHeader({ title, onBackPress, className }: PageHeaderProps) {
  const { leave } = useOwnStack();
  return (
    <View className={cn('h-11 justify-center bg-transparent px-4', className)}>
      <Text className="absolute inset-x-14 text-center text-base font-medium" numberOfLines={1}>
        {title}
      </Text>
      <Pressable
        role="button"
        aria-label="返回"
        hitSlop={10}
        className="self-start active:opacity-80"
        onPress={onBackPress ?? (() => leave())}
      >
        <Icon name="vorta-arrow-left" />
      </Pressable>
    </View>
  );
}
