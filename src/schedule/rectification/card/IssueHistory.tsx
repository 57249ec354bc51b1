import { View } from 'react-native';
import { FoldedList } from '@/components/FoldedList';
import { timeText } from '@/task/clock';
import type { RectificationListItem, RectificationProcessRecord } from '@/task/issues/rectification';
import { StepNote } from '@/task/issues/StepNote';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { issueActionCN } from '../issueTables';

const Avatar = ({ name }: { name?: string }) => (
  <View className="size-7">
    <View className="size-7 items-center justify-center rounded-full bg-primary">
      <Text className="text-xs text-white">{[...(name ?? '')][0]}</Text>
    </View>
    <View className="absolute -bottom-0.5 -right-0.5 rounded-full bg-white">
      <Icon name="complete" className="size-3 fill-success" />
    </View>
  </View>
);

interface EntryProps {
  entry: RectificationProcessRecord;
  /** Who the issue is copied to, where the entry tells of it. */
  copiedTo?: readonly string[];
}

function Entry({ entry, copiedTo }: EntryProps) {
  const { operatorName, operateAction, createTime, remark, imageResources } = entry;
  return (
    <View className="flex-row gap-2">
      <Avatar name={operatorName} />
      <View className="min-h-7 flex-1 justify-center gap-1">
        <View className="flex-row justify-between gap-2">
          <Text className="flex-1 text-sm">
            {`${operatorName ?? ''} ${issueActionCN[operateAction ?? ''] ?? ''}`}
          </Text>
          <Text className="text-xs leading-5 text-hint">{timeText(createTime, 'MM-DD HH:mm') || '-'}</Text>
        </View>
        {copiedTo && <Text className="text-xs text-hint">抄送人：{copiedTo.join('，')}</Text>}
        <StepNote text={remark} files={imageResources} />
      </View>
    </View>
  );
}

/** What has happened to an issue: at first how it began, the rest at a press. */
export const IssueHistory = ({ issue }: { issue: RectificationListItem }) => (
  <View className="gap-3">
    <FoldedList folded={1} label="展开全部">
      {(issue.process ?? []).map((entry, position) => (
        <Entry
          // biome-ignore lint/suspicious/noArrayIndexKey: a step is known by its place.
          key={position}
          entry={entry}
          copiedTo={position === 0 ? (issue.copyRecipientNames ?? []) : undefined}
        />
      ))}
    </FoldedList>
  </View>
);
