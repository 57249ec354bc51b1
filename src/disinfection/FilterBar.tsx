import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import type { ShopSelectionTarget } from '@/home/shopPicker/shopSelectionTarget';
import type { ShopInfoItem } from '@/shell/stores/types';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { TypeSelected, type TypeSelectedProps } from '@/ui/components/typeSelected/TypeSelected';
import type { DisinfectionType } from './disinfectionEnums';
import { taskTypeList } from './disinfectionFilterOptions';

interface FilterBarProps {
  children: ReactNode;
  /** Opens further filters. */
  onOpenPanel?: () => void;
}

/** The chips that narrow a list of disinfections, side by side. */
export const FilterBar = ({ children, onOpenPanel }: FilterBarProps) => (
  <View className="flex-row items-center gap-1 bg-white px-2 py-2">
    {children}
    {onOpenPanel && (
      <Pressable
        accessibilityRole="button"
        className="min-h-10 flex-[0.8] flex-row items-center justify-center gap-1 active:opacity-60"
        onPress={onOpenPanel}
      >
        <Text className="text-xs">筛选</Text>
        <Icon name="search-solid" className="size-3.5" />
      </Pressable>
    )}
  </View>
);

export const FilterChip = ({ className, ...props }: Omit<TypeSelectedProps, 'textClassName'>) => (
  <TypeSelected className={cn('flex-1 justify-center px-1', className)} textClassName="text-xs" {...props} />
);

/** Shows a span of days, which needs more room than a name. */
export const DaysChip = (props: Pick<TypeSelectedProps, 'title' | 'onPress'>) => (
  <FilterChip className="flex-[1.45]" {...props} />
);

interface ShopChipProps {
  /** Whose shop the picker sets. */
  target: ShopSelectionTarget;
  shop?: ShopInfoItem | null;
  onClear: () => void;
}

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
  type?: DisinfectionType;
  onChange: (type?: DisinfectionType) => void;
}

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
