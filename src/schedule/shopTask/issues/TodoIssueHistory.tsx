import { View } from 'react-native';
import { FoldedList } from '@/components/FoldedList';
import { timeText } from '@/task/clock';
import { StepNote } from '@/task/issues/StepNote';
import { Text } from '@/ui/components/text/Text';
import type { HistoryEntry } from './rectIssue';

const Entry = ({ entry, isFirst }: { entry: HistoryEntry; isFirst: boolean }) => (
  <View className="gap-1">
    <View className="flex-row justify-between gap-2">
      <Text className="flex-1 text-sm text-label">
        {[entry.actor, entry.action].filter(Boolean).join(' ')}
      </Text>
      <Text className="text-xs leading-5 text-hint">{timeText(entry.time, 'YYYY-MM-DD HH:mm') || '-'}</Text>
    </View>
    {/* How it began stands above. */}
    {!isFirst && <StepNote text={entry.text} files={entry.files} />}
  </View>
);

/** What has happened to an issue, the later steps at a press. */
export const TodoIssueHistory = ({ entries }: { entries: readonly HistoryEntry[] }) => (
  <View className="gap-2">
    <FoldedList>
      {entries.map((entry, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a step is known by its place.
        <Entry key={position} entry={entry} isFirst={position === 0} />
      ))}
    </FoldedList>
  </View>
);
