import { isEqual } from 'es-toolkit';
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Sidebar } from '@/ui/components/sidebar/Sidebar';
import { Text } from '@/ui/components/text/Text';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import type { ServiceId } from '../types';

interface RailWorksheet {
  id: ServiceId;
  name?: string;
  /** Colours the dot before its name. */
  dot?: string;
  /** Stands above its name. */
  mark?: ReactNode;
  /** It keeps its place, but is neither named nor to be chosen. */
  isBlank?: boolean;
}

interface WorksheetRailProps {
  worksheets: RailWorksheet[];
  activeId?: ServiceId;
  /** What is kept free under the last one. */
  spaceBelow: number;
  nameClassName?: string;
  activeNameClassName?: string;
  onSelect: (id: ServiceId) => void;
}

/** An answer changes the worksheets, but seldom what is shown of them. */
const Rail = memo(function Rail({
  worksheets,
  activeId,
  spaceBelow,
  nameClassName,
  activeNameClassName,
  onSelect,
}: WorksheetRailProps) {
  return (
    <Sidebar
      options={worksheets.map((worksheet) => ({
        value: worksheet.id,
        disabled: worksheet.isBlank,
        worksheet,
      }))}
      activeValue={activeId}
      onChange={onSelect}
      showIndicator={false}
      className="w-full bg-muted"
      itemClassName="bg-muted"
      activeItemClassName="bg-white"
      spaceBelow={spaceBelow}
      renderItem={({ worksheet: { name, dot, mark, isBlank } }, isActive) =>
        !isBlank && (
          // On a narrow phone a name needs the room.
          <View className="-mx-1 gap-1">
            {mark}
            <View className="flex-row items-center gap-1.5">
              {dot && <View className={cn('size-1.5 rounded-full', dot)} />}
              <Text
                className={cn(
                  'flex-1 text-sm leading-5 text-slate',
                  nameClassName,
                  isActive && 'font-medium text-foreground',
                  isActive && activeNameClassName,
                )}
              >
                {name}
              </Text>
            </View>
          </View>
        )
      }
    />
  );
}, isEqual);

/** The worksheets of a task, to turn to one of them. */
export const WorksheetRail = ({ onSelect, ...props }: WorksheetRailProps) => (
  <Rail {...props} onSelect={usePersistFn(onSelect)} />
);
