/*
 * Shows the steps of an issue in the order given, at first only the leading ones, with a button
 * that unfolds and folds the rest. `IssueHistory` holds the folding state and tells `Entry` which
 * step is the first, because that one is drawn without its details.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { MediaTiles } from '@/strategy/results/MediaTiles';
import { timeText } from '@/task/clock';
import { Text } from '@/ui/components/text/Text';
import type { HistoryEntry } from './rectIssue';

/**
 * The first step shows only who, what and when. Later steps add a panel, but only if they have
 * text or files, so no empty box appears. A time that formats to nothing becomes a dash.
 */
const Entry = ({ entry, isFirst }: { entry: HistoryEntry; isFirst: boolean }) => (
  <View className="gap-1">
    <View className="flex-row justify-between gap-2">
      <Text className="flex-1 text-sm text-label">
        {[entry.actor, entry.action].filter(Boolean).join(' ')}
      </Text>
      <Text className="text-xs leading-5 text-hint">{timeText(entry.time, 'YYYY-MM-DD HH:mm') || '-'}</Text>
    </View>
    {/* How it began stands above. */}
    {!isFirst && (!!entry.text || entry.files.length > 0) && (
      <View className="gap-2 rounded-md bg-panel p-2">
        {!!entry.text && <Text className="text-sm text-caption">{entry.text}</Text>}
        <MediaTiles files={entry.files} />
      </View>
    )}
  </View>
);

const alwaysShown = 2;

/** What has happened to an issue, the later steps at a press. */
export function IssueHistory({ entries }: { entries: readonly HistoryEntry[] }) {
  // Kept per mounted history, so unfolding one issue leaves the others folded.
  const [isExpanded, setExpanded] = useState(false);
  // An `undefined` end makes `slice` run to the last entry. With 5 entries, 2 are shown and the
  // button reveals all 5; with 2 or fewer there is no button.
  return (
    <View className="gap-2">
      {entries.slice(0, isExpanded ? undefined : alwaysShown).map((entry, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a step is known by its place.
        <Entry key={position} entry={entry} isFirst={position === 0} />
      ))}
      {entries.length > alwaysShown && (
        <Pressable
          accessibilityRole="button"
          className="min-h-9 items-center justify-center active:opacity-60"
          onPress={() => setExpanded(!isExpanded)}
        >
          <Text className="text-sm text-primary">{isExpanded ? '收起' : '展开'}</Text>
        </Pressable>
      )}
    </View>
  );
}
