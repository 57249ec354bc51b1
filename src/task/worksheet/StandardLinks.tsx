import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { showModal } from '@/ui/components/modal/showModal';
import { TextLink } from '@/ui/components/textLink/TextLink';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import type { ServiceId } from '../types';
import { useHandleCheckSop } from './useHandleCheckSop';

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
  const { isBusy, run } = useRunOnce();
  if (!sopId && !scoring) return null;
  return (
    <View className={cn('flex-row flex-wrap gap-x-4', className)}>
      {sopId ? (
        <TextLink title="参考标准" isBusy={isBusy} onPress={() => run(() => handleQuerySopImage(sopId))} />
      ) : null}
      {scoring ? (
        <TextLink
          title="评分标准"
          onPress={() => showModal({ title: '提示', content: scoring, showCancel: hasCancel })}
        />
      ) : null}
    </View>
  );
};
