import { memo, type ReactElement, type Ref } from 'react';
import { Image, Pressable, View } from 'react-native';
import positive from '@/assets/images/disinfection/positive.png';
import { cn } from '@/ui/cn';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { Text } from '@/ui/components/text/Text';
import { disinfectionStatusList, disinfectionTypeMap } from '../disinfectionDisplayTables';
import { formatTime } from '../processes';
import type { DisinfectionTask } from '../types';
import { CheckCounts } from './CheckCounts';
import { DisinfectionInfo } from './DisinfectionInfo';
import { ShopAddrAndPhone } from './ShopAddrAndPhone';
import { StatusButton } from './StatusButton';

interface DisinfectionCardProps {
  dataSource: DisinfectionTask;
  /** Makes the whole card a button. Keep the same function in a list: another one draws every card anew. */
  onPress?: (task: DisinfectionTask) => void;
  /** The creation time, with what the user can do next. */
  showExtraBottom?: boolean;
  /** Whether a new task may be refused or given to a company from here. */
  isShowAllotBtn?: boolean;
  /** The score of a completed task, and its counts. */
  isShowCheckScore?: boolean;
  isShowCheckItem?: boolean;
  /** Takes the place of the card's own facts. */
  renderDisinfectionInfo?: ReactElement;
  /** Something lies above the card's top right corner. */
  isCornerTaken?: boolean;
  className?: string;
  /** Not used: cards offer no suspension. */
  popupRef?: Ref<PopupHandle>;
}

/** A disinfection task: where, how far it has come, and what the user can do next. */
export const DisinfectionCard = memo(function DisinfectionCard({
  dataSource,
  onPress,
  showExtraBottom = true,
  isShowAllotBtn = true,
  isShowCheckScore = true,
  isShowCheckItem = true,
  renderDisinfectionInfo,
  isCornerTaken = false,
  className,
}: DisinfectionCardProps) {
  const { taskStatus, disinfectionType, shopId, shopName, createTime, reportScore, reportPositive } =
    dataSource;
  const status = disinfectionStatusList.find(({ value }) => value === taskStatus);
  const isCompleted = taskStatus === 'COMPLETE';
  const hasScore = isCompleted && isShowCheckScore;
  // The badge of a positive report lies there too; above a score it reaches no higher than the name.
  const room = reportPositive ? 'pr-16' : isCornerTaken && 'pr-12';
  const card = (
    <View className={cn('rounded-xl bg-white p-3', className)}>
      <View className={cn('flex-row items-center justify-between', !hasScore && room)}>
        <View className="rounded-sm bg-azure px-1.5 py-0.5">
          <Text className="text-xs text-white">
            {(disinfectionType && disinfectionTypeMap[disinfectionType]) ?? ''}
          </Text>
        </View>
        {status && (
          <Text className="text-sm" style={{ color: status.color }}>
            {status.label}
          </Text>
        )}
      </View>
      <Text className={cn('py-2 text-base font-bold text-foreground', room)}>
        {[shopId, shopName].filter(Boolean).join(' ')}
      </Text>
      {hasScore && (
        <View className={cn('flex-row items-center justify-between pb-2', room)}>
          <Text className="text-sm text-muted-foreground">检查得分</Text>
          <Text className="text-xl font-semibold text-foreground">{reportScore}</Text>
        </View>
      )}
      <View className="rounded-lg bg-page px-3 py-2">
        <ShopAddrAndPhone shopInfo={dataSource} />
        <DisinfectionInfo dataSource={dataSource} renderDisinfectionInfo={renderDisinfectionInfo} />
        {reportPositive && (
          <View className="absolute -top-[50px] right-0" pointerEvents="none">
            <Image source={positive} aria-label="阳性" className="size-16" resizeMode="contain" />
          </View>
        )}
      </View>
      {isCompleted && isShowCheckItem && <CheckCounts {...dataSource} />}
      {showExtraBottom && (
        <View className="flex-row flex-wrap items-center justify-between gap-2 pt-3">
          <Text className="text-xs text-muted-foreground">创建时间：{formatTime(createTime)}</Text>
          <StatusButton isShowAllotBtn={isShowAllotBtn} dataSource={dataSource} />
        </View>
      )}
    </View>
  );
  if (!onPress) return card;
  return (
    <Pressable
      // The buttons inside could not be reached by a screen reader.
      accessible={false}
      className="active:opacity-80"
      onPress={() => onPress(dataSource)}
    >
      {card}
    </Pressable>
  );
});
