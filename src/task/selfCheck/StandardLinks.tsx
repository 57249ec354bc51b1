import { noop } from 'es-toolkit';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { showModal } from '@/ui/components/modal/showModal';
import { Text } from '@/ui/components/text/Text';
import type { ServiceId } from './types';
import { useHandleCheckSop } from './useHandleCheckSop';

const Link = ({ children, onPress }: { children: string; onPress: () => void }) => (
  <Pressable
    accessibilityRole="link"
    className="min-h-8 justify-center active:opacity-60"
    hitSlop={6}
    onPress={onPress}
  >
    <Text className="text-sm text-primary">{children}</Text>
  </Pressable>
);

interface StandardLinksProps {
  sopId?: ServiceId | null;
  /** The text by which the item is scored. */
  scoring?: string | null;
  /** Whether the dialog with that text has a second button. */
  hasCancel?: boolean;
  className?: string;
}

/** Opens what a check item is measured by. */
export const StandardLinks = ({ sopId, scoring, hasCancel = false, className }: StandardLinksProps) => {
  const { handleQuerySopImage } = useHandleCheckSop();
  if (!sopId && !scoring) return null;
  return (
    <View className={cn('flex-row flex-wrap gap-x-4', className)}>
      {sopId ? (
        // The user has heard of a failure.
        <Link onPress={() => handleQuerySopImage(sopId).catch(noop)}>参考标准</Link>
      ) : null}
      {scoring ? (
        <Link onPress={() => showModal({ title: '提示', content: scoring, showCancel: hasCancel })}>
          评分标准
        </Link>
      ) : null}
    </View>
  );
};
