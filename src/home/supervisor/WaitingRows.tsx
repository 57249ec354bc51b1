/*
 * Renders a titled block of rows, each with a count that can be pressed. It keeps no state and
 * fetches nothing: callers supply counts and handlers.
 */
import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { BlockTitle } from '../shared/BlockTitle';
import { PendingCount } from '../shared/PendingCount';

interface WaitingRow {
  /**
   * Also serves as the React key and as the label of the count, so it must be unique within a
   * block.
   */
  title: string;
  /**
   * Shown even when it is 0; a caller that wants no such rows filters them out first.
   */
  count: number;
  onPress: () => void;
}

/** A block that lists what waits, each kind with the way to it. */
export const WaitingRows = ({ title, rows }: { title: string; rows: WaitingRow[] }) => (
  <View>
    <BlockTitle icon="weekly-report" title={title} />
    <View className="rounded-xl bg-white px-3">
      {rows.map((row, position) => (
        <View
          key={row.title}
          className={cn(
            'min-h-12 flex-row items-center justify-between',
            position > 0 && 'border-t border-rule',
          )}
        >
          <Text className="shrink text-sm">{row.title}</Text>
          <PendingCount label={row.title} count={row.count} onPress={row.onPress} />
        </View>
      ))}
    </View>
  </View>
);
