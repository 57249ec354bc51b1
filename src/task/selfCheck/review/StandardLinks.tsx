import { Pressable, View } from 'react-native';
import { showModal } from '@/ui/components/modal/showModal';
import { Text } from '@/ui/components/text/Text';
import type { ServiceId } from '../types';
import { useHandleCheckSop } from '../useHandleCheckSop';

const Link = ({ children, onPress }: { children: string; onPress: () => void }) => (
  <Pressable accessibilityRole="link" className="py-1 active:opacity-60" hitSlop={10} onPress={onPress}>
    <Text className="text-sm text-primary">{children}</Text>
  </Pressable>
);

const SopLink = ({ sopId }: { sopId: ServiceId }) => {
  const { handleQuerySopImage } = useHandleCheckSop();
  // The user has heard of a failure.
  return <Link onPress={() => handleQuerySopImage(sopId).catch(() => {})}>参考标准</Link>;
};

interface StandardLinksProps {
  sopId?: ServiceId | null;
  /** The text by which the item is scored. */
  scoring?: string | null;
  hasCancel: boolean;
}

/** Opens what a check item is measured by. */
export const StandardLinks = ({ sopId, scoring, hasCancel }: StandardLinksProps) => {
  if (!sopId && !scoring) return null;
  return (
    <View className="ml-auto flex-row gap-4">
      {sopId ? <SopLink sopId={sopId} /> : null}
      {scoring ? (
        <Link onPress={() => showModal({ title: '提示', content: scoring, showCancel: hasCancel })}>
          评分标准
        </Link>
      ) : null}
    </View>
  );
};
