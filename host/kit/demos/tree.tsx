/*
 * Fills a searchable multi-select tree with 30 regions of 100 shops and shows how many are chosen.
 * Shops draw their label through a component that records a performance mark, so the number of
 * marks tells how often labels were rendered.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { Tree } from '@/ui/components/tree/Tree';
import type { TreeLabelState, TreeOption, TreeSelection } from '@/ui/components/tree/treeOption';
import type { Demo } from '..';
import { shopLabel } from '../shopLabel';

/**
 * Shop 103 is disabled. It sits in the region expanded at the start, right after the two
 * preselected shops, so the three states can be seen together.
 */
const shop = (id: number): TreeOption => ({
  label: shopLabel(id),
  value: id,
  disabled: id === 103,
  render: (state) => <ShopLabel {...state} />,
});

/** Leaves a mark for the benchmark each time that it is drawn. */
function ShopLabel({ label, disabled }: TreeLabelState) {
  performance.mark('shop drawn');
  return (
    <Text numberOfLines={1} className={disabled ? 'text-[15px] text-faint' : 'text-[15px]'}>
      {label}
    </Text>
  );
}

/**
 * Region 1 and number 3 give id 103. Ids stay unique as long as a region has at most 100 shops.
 * Labels count from one, so region-1 reads 第2大区.
 */
const regions: TreeOption[] = Array.from({ length: 30 }, (_, region) => ({
  label: `第${region + 1}大区`,
  value: `region-${region}`,
  bold: true,
  children: Array.from({ length: 100 }, (_, number) => shop(region * 100 + number)),
}));

function Shops() {
  // A selection need not be an array, so the count above the tree falls back to 0 for other
  // shapes.
  const [chosen, setChosen] = useState<TreeSelection>([101, 102]);
  return (
    <View className="flex-1">
      <Text className="px-4 pt-3">已选 {Array.isArray(chosen) ? chosen.length : 0} 家</Text>
      <Tree
        multiple
        search
        options={regions}
        value={chosen}
        defaultExpandedValues={['region-1']}
        onChange={setChosen}
      />
    </View>
  );
}

export const demo: Demo = { title: '三千家门店的树 Tree', draw: () => <Shops /> };
