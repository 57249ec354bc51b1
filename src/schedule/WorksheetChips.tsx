import { Pressable, View } from 'react-native';
import type { ServiceId } from '@/task/types';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';

interface WorksheetChipsProps {
  worksheets: { id: ServiceId; name?: string; open: () => void }[];
  /** The time of their task is over. */
  isLate: boolean;
}

/** The worksheets on the card of a task, each a way into it. */
export const WorksheetChips = ({ worksheets, isLate }: WorksheetChipsProps) =>
  worksheets.length > 0 && (
    <View className="flex-row flex-wrap justify-between gap-y-2">
      {worksheets.map(({ id, name, open }) => (
        <Pressable
          key={id}
          role="button"
          className={cn(
            'h-11 w-[49%] justify-center rounded-lg px-3 active:opacity-60',
            isLate ? 'bg-required/10' : 'bg-haze',
          )}
          onPress={open}
        >
          <Text numberOfLines={1} className={cn('text-sm', isLate ? 'text-brick' : 'text-caption')}>
            {name}
          </Text>
        </Pressable>
      ))}
    </View>
  );
