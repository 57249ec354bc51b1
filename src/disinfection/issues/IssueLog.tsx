import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { MediaTiles } from '@/strategy/results/MediaTiles';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { formatTime } from '../processes';
import { asFiles } from '../resourceFiles';
import type { DisinfectionIssue } from '../types';
import { type LogLine, logOf } from './issueLog';
import { operateActionEnum } from './issueTables';

/** So many lines show while the log is folded. */
const folded = 2;

const Line = ({ line }: { line: LogLine }) => {
  const { operatorName, operateAction, badge, createTime, remark } = line;
  const images = asFiles(line.issueImages);
  return (
    <View className="gap-1.5">
      <View className="flex-row flex-wrap items-center gap-x-2">
        <Text className="text-sm">{operatorName}</Text>
        <Text className="text-sm">{operateAction && operateActionEnum[operateAction]}</Text>
        {badge && <Text className="rounded-sm bg-danger px-1 text-xs leading-5 text-white">{badge}</Text>}
        <Text className="ml-auto text-xs text-hint">{formatTime(createTime, 'YYYY-MM-DD HH:mm', '-')}</Text>
      </View>
      {(!!remark || images.length > 0) && (
        <View className="gap-2 rounded-md bg-panel p-2">
          {!!remark && <Text className="text-sm text-caption">{remark}</Text>}
          <MediaTiles files={images} />
        </View>
      )}
    </View>
  );
};

/** What has happened to an issue; the later part at a press. */
export function IssueLog({ issue }: { issue: DisinfectionIssue }) {
  const [isOpen, setOpen] = useState(false);
  const lines = logOf(issue);
  return (
    <View className="gap-3">
      {lines.slice(0, isOpen ? undefined : folded).map((line, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a step is known by its place.
        <Line key={position} line={line} />
      ))}
      {lines.length > folded && (
        <Pressable
          accessibilityRole="button"
          className="min-h-10 flex-row items-center justify-center gap-1 active:opacity-60"
          onPress={() => setOpen(!isOpen)}
        >
          <Text className="text-sm text-hint">{isOpen ? '收起' : '展开'}</Text>
          <Icon name={isOpen ? 'arrowUp' : 'arrowDown'} className="size-3 fill-hint" />
        </Pressable>
      )}
    </View>
  );
}
