import { View } from 'react-native';
import {
  type TaskTag,
  taskTagBackgroundMap,
  taskTagColorMap,
  taskTagNameMap,
} from '@/task/vocabulary/taskCenterEnums';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';

interface KindTagProps {
  kind?: string;
  /** For a kind that has no name. */
  name: string;
  className?: string;
}

export const isTag = (kind?: string): kind is TaskTag => !!kind && kind in taskTagNameMap;

/** The kind of a task in the corner of its card. */
export const KindTag = ({ kind, name, className }: KindTagProps) => {
  const tag = isTag(kind) ? kind : undefined;
  return (
    <View
      className={cn('rounded-br-lg rounded-tl-lg px-2 py-0.5', className)}
      style={{ backgroundColor: taskTagBackgroundMap[tag ?? 'DAY'] }}
    >
      <Text className="text-xs leading-5" style={{ color: taskTagColorMap[tag ?? 'DAY'] }}>
        {tag ? taskTagNameMap[tag] : name}
      </Text>
    </View>
  );
};
