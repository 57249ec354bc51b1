import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { AttachmentDesc, type AttachmentDescProps } from './AttachmentDesc';

export interface OperationRecordEntry {
  id: string;
  content: string;
  attachmentDescProps: AttachmentDescProps;
}

const shownAtFirst = 2;

/** What was done, one entry after the other; a longer list opens at a press. */
export function OperationRecord({ recordList = [] }: { recordList?: readonly OperationRecordEntry[] }) {
  const [isExpanded, setExpanded] = useState(false);
  return (
    <View className="gap-2">
      {recordList
        .slice(0, isExpanded ? undefined : shownAtFirst)
        .map(({ id, content, attachmentDescProps }) => (
          <View key={id} className="gap-1">
            <Text className="text-sm">{content}</Text>
            <AttachmentDesc {...attachmentDescProps} />
          </View>
        ))}
      {recordList.length > shownAtFirst && (
        <Pressable
          accessibilityRole="button"
          className="min-h-11 flex-row items-center justify-center gap-1 active:opacity-60"
          onPress={() => setExpanded(!isExpanded)}
        >
          <Text className="text-sm text-hint">{isExpanded ? '收起' : '展开'}</Text>
          {!isExpanded && <Icon name="arrowDown" className="size-3.5 fill-placeholder" />}
        </Pressable>
      )}
    </View>
  );
}
