/*
 * Draws each entry as its text with the attachments below, and leaves the folding of a long list
 * to `FoldedList`.
 */
import { View } from 'react-native';
import { FoldedList } from '@/components/FoldedList';
import { Text } from '@/ui/components/text/Text';
import { AttachmentDesc, type AttachmentDescProps } from './AttachmentDesc';

export interface OperationRecordEntry {
  /**
   * Serves as the React key, so it must be unique within one list.
   */
  id: string;
  content: string;
  /**
   * With neither text nor files in it, `AttachmentDesc` draws nothing.
   */
  attachmentDescProps: AttachmentDescProps;
}

/** What was done, one entry after the other; a longer list opens at a press. */
export const OperationRecord = ({ recordList = [] }: { recordList?: readonly OperationRecordEntry[] }) => (
  <View className="gap-2">
    <FoldedList>
      {recordList.map(({ id, content, attachmentDescProps }) => (
        <View key={id} className="gap-1">
          <Text className="text-sm">{content}</Text>
          <AttachmentDesc {...attachmentDescProps} />
        </View>
      ))}
    </FoldedList>
  </View>
);
