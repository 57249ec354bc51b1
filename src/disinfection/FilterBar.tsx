/*
 * Building blocks for the row of filters above a disinfection list: a bar that lays out its
 * children and chips for days, shop and task type. The chips hold no choice themselves: they show
 * what they are given and report changes through callbacks. `FilterChip` is the common base of the
 * others.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import type { ShopInfoItem } from '@/shell/stores/types';
import type { ShopSelectionTarget } from '@/task/shopStores/shopSelectionTarget';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { TypeSelected, type TypeSelectedProps } from '@/ui/components/typeSelected/TypeSelected';
import type { DisinfectionType } from './disinfectionEnums';
import { taskTypeList } from './disinfectionFilterOptions';

/**
 * The chips share the row by flex weight: a name has 1, a span of days 1.45 and the filter button
 * 0.8. With one of each, the days get 1.45 of 3.25, about 45%. With `isEven` each asks for 1.
 */
interface Width {
  /** Makes it as wide as a chip with a name. */
  isEven?: boolean;
}

/**
 * Without `onOpenPanel` the bar ends after its children, with no filter button.
 */
interface FilterBarProps extends Width {
  children: ReactNode;
  /** Opens further filters. */
  onOpenPanel?: () => void;
}

/** The chips that narrow a list of disinfections, side by side. */
export const FilterBar = ({ children, onOpenPanel, isEven }: FilterBarProps) => (
  <View className="flex-row items-center gap-1 bg-white px-2 py-2">
    {children}
    {onOpenPanel && (
      <Pressable
        role="button"
        className={cn(
          'min-h-10 flex-[0.8] flex-row items-center justify-center gap-1 px-0.5 active:opacity-60',
          isEven && 'flex-1',
        )}
        onPress={onOpenPanel}
      >
        <Text className="text-xs">筛选</Text>
        <Icon name="search-solid" className="size-3.5" />
      </Pressable>
    )}
  </View>
);

/**
 * The two class names are taken out before the rest is spread, so a caller's classes join the
 * defaults and don't replace them.
 */
export const FilterChip = ({ className, textClassName, ...props }: TypeSelectedProps) => (
  <TypeSelected
    className={cn('flex-1 justify-center px-0.5', className)}
    textClassName={cn('text-xs', textClassName)}
    {...props}
  />
);

/** Shows a span of days, which needs more room than a name. */
export const DaysChip = ({ isEven, ...props }: Width & Pick<TypeSelectedProps, 'title' | 'onPress'>) => (
  <FilterChip
    className={cn(!isEven && 'flex-[1.45]')}
    textClassName={cn(isEven && 'text-[11px] leading-4')}
    {...props}
  />
);

interface ShopChipProps {
  /** Whose shop the picker sets. */
  target: ShopSelectionTarget;
  /**
   * Null and undefined both mean all shops, and the chip then can't be cleared.
   */
  shop?: ShopInfoItem | null;
  onClear: () => void;
}

/**
 * Pressing only opens the picker and tells it the target; nothing is returned here. The chosen
 * shop shows once the owner passes it in as `shop`.
 */
export function ShopChip({ target, shop, onClear }: ShopChipProps) {
  const navigation = useNavigation();
  return (
    <FilterChip
      title={shop?.shopName || '全部门店'}
      isClear={!!shop}
      onPress={() => navigation.navigate('ShopSelection', { notEditOverallType: target })}
      onClear={onClear}
    />
  );
}

interface TypeChipProps {
  /**
   * Undefined stands for all types.
   */
  type?: DisinfectionType;
  onChange: (type?: DisinfectionType) => void;
}

/**
 * The menu's 'ALL' entry is turned into undefined, just as clearing is, so the owner never
 * receives 'ALL'. Other values are cast unchecked, so `taskTypeList` may hold nothing but 'ALL'
 * and valid types.
 */
export const TypeChip = ({ type, onChange }: TypeChipProps) => (
  <FilterChip
    title="任务类型"
    menuItems={taskTypeList}
    initValue="ALL"
    isClear={!!type}
    onChange={(value) => onChange(value === 'ALL' ? undefined : (value as DisinfectionType))}
    onClear={() => onChange(undefined)}
  />
);
