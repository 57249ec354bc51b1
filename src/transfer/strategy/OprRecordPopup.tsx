/*
 * Shows the operations on an application as a timeline in a bottom popup, each with the
 * processor's nickname, the action in words and the time. The entries keep the order of the data,
 * as nothing is sorted here.
 */
import { ScrollView, View } from 'react-native';
import { timeText } from '@/task/clock';
import { BottomPopup } from '@/ui/components/popup/BottomPopup';
import { Text } from '@/ui/components/text/Text';
import { TimeLine } from '@/ui/components/timeLine/TimeLine';
import { TransferOperationActionCN, type TransferOperationRecord } from '../strategyTransferApi';

interface OprRecordPopupProps {
  visible: boolean;
  onClose: () => void;
  /**
   * Left out, it becomes an empty list and the timeline has no entries. The default covers
   * undefined alone, so null must not be passed.
   */
  data?: readonly TransferOperationRecord[];
}

/** All that was done to an application. */
export const OprRecordPopup = ({ visible, onClose, data = [] }: OprRecordPopupProps) => (
  <BottomPopup visible={visible} title="操作记录" className="h-3/5" onClose={onClose}>
    <ScrollView contentContainerClassName="p-4">
      <TimeLine
        items={data.map(({ processorInfo, operateAction, createTime }) => ({
          children: (
            <View className="flex-row justify-between gap-3">
              <Text className="flex-1 text-sm">
                {processorInfo?.nickname}
                {TransferOperationActionCN[operateAction]}
              </Text>
              <Text className="text-sm text-hint">{timeText(createTime, 'MM-DD HH:mm')}</Text>
            </View>
          ),
        }))}
      />
    </ScrollView>
  </BottomPopup>
);
