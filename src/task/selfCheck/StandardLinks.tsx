/*
 * Offers up to two links for a check item: one looks up its reference standard by `sopId`, the
 * other shows the scoring text in a dialog. The lookup goes through `useRunOnce`, whose `isBusy`
 * blocks that link alone; the scoring text is already at hand and needs no waiting.
 */
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Circular } from '@/ui/components/loading/Circular';
import { showModal } from '@/ui/components/modal/showModal';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '../useRunOnce';
import type { ServiceId } from './types';
import { useHandleCheckSop } from './useHandleCheckSop';

interface LinkProps {
  children: string;
  /**
   * Disables the link and puts a spinner before its text.
   */
  isBusy?: boolean;
  onPress: () => void;
}

const Link = ({ children, isBusy, onPress }: LinkProps) => (
  <Pressable
    accessibilityRole="link"
    disabled={isBusy}
    className="min-h-8 flex-row items-center gap-1 active:opacity-60"
    hitSlop={6}
    onPress={onPress}
  >
    {isBusy && <Circular size={12} />}
    <Text className="text-sm text-primary">{children}</Text>
  </Pressable>
);

interface StandardLinksProps {
  /**
   * An empty or zero id counts as none, just like null.
   */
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
  const { isBusy, run } = useRunOnce();
  // Avoids an empty row that would still take up `className` spacing. It has to stay below the
  // hooks, which must run in each render.
  if (!sopId && !scoring) return null;
  return (
    <View className={cn('flex-row flex-wrap gap-x-4', className)}>
      {sopId ? (
        <Link isBusy={isBusy} onPress={() => run(() => handleQuerySopImage(sopId))}>
          参考标准
        </Link>
      ) : null}
      {scoring ? (
        <Link onPress={() => showModal({ title: '提示', content: scoring, showCancel: hasCancel })}>
          评分标准
        </Link>
      ) : null}
    </View>
  );
};
