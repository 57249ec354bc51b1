/*
 * Draws one card of the appeals list: the facts of the case, its tags, the description with
 * attachments, the record of what was done, and the buttons below. The card has no sheet of its
 * own; its outlined button opens the one that the parent shares through `popupRef`.
 */
import { memo, type RefObject } from 'react';
import { View } from 'react-native';
import { taskTagList } from '@/task/vocabulary/selfCheckTables';
import { TagChips } from '@/task/worksheet/TagChips';
import { Button } from '@/ui/components/button/Button';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { Text } from '@/ui/components/text/Text';
import { AttachmentDesc } from './AttachmentDesc';
import { OperationRecord } from './OperationRecord';
import type { AppealSource } from './routes';
import { sampleAppeal } from './sampleAppeal';

interface WaitForDealProps {
  /**
   * `memo` compares this by identity, so the parent should pass the same object again while
   * nothing has changed.
   */
  dataSource: AppealSource;
  /** The sheet for a remark, shared by all cards. */
  popupRef: RefObject<PopupHandle | null>;
}

/**
 * Made once when the module loads, so all cards hand `TagChips` the same array.
 */
const codes = taskTagList.map(({ value }) => value);

/** An appeal that waits for a decision. */
export const WaitForDeal = memo(function WaitForDeal({ popupRef }: WaitForDealProps) {
  const { deadline, status, taskName, shop, worksheet, item, description, records } = sampleAppeal;
  // `popupRef.current` is read at the press and not while drawing, as the sheet may be mounted
  // after the card; until then a press does nothing.
  return (
    <View className="mx-3 mt-3 gap-2 rounded-xl bg-white p-3">
      <View className="flex-row justify-between">
        <Text className="text-sm text-caption">{deadline}</Text>
        <Text className="text-sm text-azure">{status}</Text>
      </View>
      <Text className="font-medium">{taskName}</Text>
      <Text className="text-sm text-caption">{shop}</Text>
      <Text className="text-sm text-caption">{worksheet}</Text>
      <View className="flex-row flex-wrap gap-1.5">
        <TagChips codes={codes} />
      </View>
      <Text className="text-sm">{item}</Text>
      <AttachmentDesc {...description} />
      <OperationRecord recordList={records} />
      <View className="flex-row gap-3">
        <Button variant="outline" className="flex-1" onPress={() => popupRef.current?.onOpen()}>
          <Text>维持原结果</Text>
        </Button>
        <Button className="flex-1">
          <Text>判定为合格</Text>
        </Button>
      </View>
    </View>
  );
});
