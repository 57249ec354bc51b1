import { type ReactNode, useMemo, useState } from 'react';
import { Animated, View } from 'react-native';
import { hasAnimationDriver } from '@/platform/animation';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { type OilCylinder, OilCylinderNameEnum, type OilDay, StatusEnum } from './oilRecordApi';

const cylinders = [
  { code: OilCylinderNameEnum.一号双缸左, title: '1号双缸（左）' },
  { code: OilCylinderNameEnum.一号双缸右, title: '1号双缸（右）' },
  { code: OilCylinderNameEnum.二号双缸左, title: '2号双缸（左）' },
  { code: OilCylinderNameEnum.二号双缸右, title: '2号双缸（右）' },
  { code: OilCylinderNameEnum.一号单缸大, title: '1号单缸（大）' },
  { code: OilCylinderNameEnum.二号单缸大, title: '2号单缸（大）' },
  { code: OilCylinderNameEnum.三号单缸大, title: '3号单缸（大）' },
];

const looks: Record<string, { text: string; color?: string } | undefined> = {
  [StatusEnum.换油]: { text: '换 ≥ 4', color: '#F4420A' },
  [StatusEnum.用户测试正常]: { text: '√ < 4', color: '#2DA55D' },
  [StatusEnum.不需要换油]: { text: '/' },
};

/** What a test of a cylinder came to. */
function TagView({ status }: Partial<OilCylinder>) {
  const look = status ? looks[status] : undefined;
  if (!look) return null;
  return (
    <View className="rounded px-2 py-0.5" style={{ backgroundColor: look.color }}>
      <Text className={cn('text-xs', look.color && 'text-white')}>{look.text}</Text>
    </View>
  );
}

const widths = { day: 56, cylinder: 96, manager: 96 };

interface CellProps {
  column: keyof typeof widths;
  isTitle?: boolean;
  children?: ReactNode;
}

/** A text, or what is drawn in its place. All cells of a row are as high as its highest. */
const Cell = ({ column, isTitle, children }: CellProps) => (
  <View
    className="min-h-10 grow items-center justify-center border-b border-r border-line px-1.5 py-2"
    style={{ width: widths[column] }}
  >
    {typeof children === 'string' ? (
      <Text className={cn('text-center text-xs', isTitle && 'font-semibold')}>{children}</Text>
    ) : (
      children
    )}
  </View>
);

interface OilRecordTableProps {
  dataSource: OilDay[];
  oilCylinderTypes: string[];
  /** How far the table is scrolled down. */
  offset: Animated.Value;
}

/** The tests of a month: a row for each day, a column for each cylinder. */
export function OilRecordTable({ dataSource, oilCylinderTypes, offset }: OilRecordTableProps) {
  const shown = useMemo(
    () => cylinders.filter(({ code }) => oilCylinderTypes.includes(code)),
    [oilCylinderTypes],
  );
  const [aside] = useState(() => new Animated.Value(0));
  /** Move along, so that every row tells its day and every column its cylinder however far the table is scrolled. */
  const stillDay = { transform: [{ translateX: aside }], zIndex: 1 };
  const stillTitles = {
    // A pull at the upper end takes them along.
    transform: [
      {
        translateY: offset.interpolate({ inputRange: [0, 1], outputRange: [0, 1], extrapolateLeft: 'clamp' }),
      },
    ],
    zIndex: 2,
  };
  const days = dataSource.flatMap(({ vestingDay, oilCylinders }) =>
    oilCylinders?.length ? { vestingDay, oilCylinders } : [],
  );
  return (
    <Animated.ScrollView
      horizontal
      alwaysBounceHorizontal={false}
      contentContainerClassName="min-w-full"
      scrollEventThrottle={16}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: aside } } }], {
        useNativeDriver: hasAnimationDriver,
      })}
    >
      <View className="grow bg-white">
        <Animated.View className="flex-row border-t border-line bg-panel" style={stillTitles}>
          <Animated.View className="bg-panel" style={stillDay}>
            <Cell column="day" isTitle>
              日期
            </Cell>
          </Animated.View>
          {shown.map(({ code, title }) => (
            <Cell key={code} column="cylinder" isTitle>
              {title}
            </Cell>
          ))}
          <Cell column="manager" isTitle>
            值班经理签字
          </Cell>
        </Animated.View>
        {days.map(({ vestingDay, oilCylinders }, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a day may be missing, and the rows never move.
          <View key={position} className="flex-row">
            <Animated.View className="bg-white" style={stillDay}>
              <Cell column="day">{vestingDay ? `${vestingDay}日` : ''}</Cell>
            </Animated.View>
            {shown.map(({ code }) => (
              <Cell key={code} column="cylinder">
                <TagView {...oilCylinders.find(({ oilCylinderName }) => oilCylinderName === code)} />
              </Cell>
            ))}
            <Cell column="manager">{oilCylinders[0]?.dutyManager ?? '-'}</Cell>
          </View>
        ))}
      </View>
    </Animated.ScrollView>
  );
}
