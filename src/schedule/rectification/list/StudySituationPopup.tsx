/*
 * Shows a shop's staff and their study states in a bottom popup, under a bar with the share that
 * is done. The bar is drawn only for a non-empty list, which also keeps the division from 0 / 0; 2
 * done of 3 gives 67%.
 */
import { ScrollView, View } from 'react-native';
import { BottomPopup } from '@/ui/components/popup/BottomPopup';
import { Progress } from '@/ui/components/progress/Progress';
import { Text } from '@/ui/components/text/Text';
import { StaffStudy, type StudySituationEntry } from '../StaffStudy';

interface StudySituationPopupProps {
  visible: boolean;
  data: readonly StudySituationEntry[];
  onClose: () => void;
}

/**
 * A study finished after its deadline counts as done too.
 */
const isDone = ({ status }: StudySituationEntry) => status === 'COMPLETED' || status === 'EXPIRED_COMPLETE';

/**
 * The knob is 4 units wide and shifted left by 2, so its centre marks the percentage. The side
 * margin of 2 leaves it room at 0% and 100%.
 */
const ProgressBar = ({ percent }: { percent: number }) => (
  <View className="gap-2">
    <View className="flex-row justify-between">
      <Text className="text-sm">学习进度</Text>
      <Text className="text-sm text-primary">{percent}%</Text>
    </View>
    <View className="mx-2 h-4 justify-center">
      <Progress className="h-1.5" value={percent} />
      <View
        className="absolute -ml-2 size-4 rounded-full border-2 border-white bg-primary"
        style={{ left: `${percent}%` }}
      />
    </View>
  </View>
);

/** Who of the shop's staff has learned what an issue asks for. */
export const StudySituationPopup = ({ visible, data, onClose }: StudySituationPopupProps) => (
  <BottomPopup visible={visible} title="门店员工学习情况" onClose={onClose}>
    {data.length > 0 && (
      <View className="gap-3 p-4">
        <ProgressBar percent={Math.round((data.filter(isDone).length / data.length) * 100)} />
        <ScrollView className="max-h-60">
          {data.map((entry, position) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes while it is shown.
            <StaffStudy key={position} {...entry} />
          ))}
        </ScrollView>
      </View>
    )}
  </BottomPopup>
);
