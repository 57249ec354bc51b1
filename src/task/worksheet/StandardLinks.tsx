import { View } from 'react-native';
import { showModal } from '@/ui/components/modal/showModal';
import { TextLink } from '@/ui/components/textLink/TextLink';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import type { ServiceId } from '../types';
import { useHandleCheckSop } from './useHandleCheckSop';

export interface StandardLinksProps {
  sopId?: ServiceId;
  /** The text by which the item is scored. */
  scoring?: string;
  /** Whether the dialog with that text has a second button. */
  hasCancel?: boolean;
}

/** Opens what a check item is measured by. */
export const StandardLinks = ({ sopId, scoring, hasCancel = false }: StandardLinksProps) => {
  const { handleQuerySopImage } = useHandleCheckSop();
  const { isBusy, run } = useRunOnce();
  if (!sopId && !scoring) return null;
  return (
    <View className="flex-row flex-wrap gap-x-3">
      {!!sopId && (
        <TextLink
          title="参考标准"
          textClassName="text-azure"
          isBusy={isBusy}
          onPress={() => run(() => handleQuerySopImage(sopId))}
        />
      )}
      {!!scoring && (
        <TextLink
          title="评分标准"
          textClassName="text-azure"
          onPress={() => showModal({ title: '提示', content: scoring, showCancel: hasCancel })}
        />
      )}
    </View>
  );
};
