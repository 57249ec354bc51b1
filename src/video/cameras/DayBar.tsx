/*
 * Shows the day being played, with steps to the day before and after, and a storage switch beside
 * it. The day is read from the player's status and never changed here: the arrows and the date
 * only report to the parent, which has to update that status for the bar to follow. The switch
 * keeps its choice to itself.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { ChevronLeft } from '@/ui/icons/arrows';
import { Cloud, SD } from '@/ui/icons/player';
import { Control } from '../player/controls/Control';
import { _useVideoStatus as useVideoStatus } from '../player/useVideoStatus';

/**
 * `type` is both the React key and the value kept as the choice, so it must differ between
 * entries.
 */
const storages = [
  { label: '云存', type: 'cloud', Icon: Cloud },
  { label: 'SD', type: 'sd', Icon: SD },
];

/** Only shows the choice: what the camera itself has recorded is played either way. */
function StorageSwitch() {
  // Starts at 'sd', and goes back to it whenever the bar is mounted anew.
  const [storage, setStorage] = useState('sd');
  return (
    <View className="flex-row rounded-md bg-secondary p-0.5">
      {storages.map(({ label, type, Icon }) => {
        const isChosen = type === storage;
        return (
          <Pressable
            key={type}
            role="button"
            aria-selected={isChosen}
            className={cn(
              'h-7 flex-row items-center gap-1 rounded-md border px-2.5',
              isChosen ? 'border-[#5389FE] bg-white' : 'border-transparent',
            )}
            hitSlop={{ top: 8, bottom: 8 }}
            onPress={() => setStorage(type)}
          >
            <Icon color={isChosen ? '#5389FE' : '#000'} />
            <Text className="text-xs" style={{ color: isChosen ? '#5389FE' : '#86909C' }}>
              {label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

interface DayBarProps {
  /**
   * Carries only the direction; working out the new day is up to the parent.
   */
  onChangeDay: (direction: 'add' | 'subtract') => void;
  /** The day is to be chosen from the calendar. */
  onOpen: () => void;
}

/** The day whose recordings are played. */
export function DayBar({ onChangeDay, onOpen }: DayBarProps) {
  const time = useVideoStatus((status) => status.time);
  // Compares calendar days, not 24 hours: 23:59 yesterday is not today, even at 00:01. While it
  // holds, the step forward is disabled, so the arrows cannot lead into the future. It is worked
  // out on drawing, so midnight alone does not update it.
  const isToday = time.isSame(dayjs(), 'day');
  return (
    <View className="flex-row items-center justify-between px-3 pt-3">
      <View className="flex-row items-center">
        <Control label="前一天" className="p-2" callback={() => onChangeDay('subtract')}>
          <ChevronLeft width={16} height={16} color="#000" />
        </Control>
        <Pressable role="button" className="px-1 py-2 active:opacity-60" onPress={onOpen}>
          <Text className="text-sm">{time.format('YYYY-MM-DD')}</Text>
        </Pressable>
        <Control
          label="后一天"
          className="rotate-180 p-2"
          disabled={isToday}
          callback={() => onChangeDay('add')}
        >
          <ChevronLeft width={16} height={16} color={isToday ? '#C9CDD4' : '#000'} />
        </Control>
      </View>
      <StorageSwitch />
    </View>
  );
}
