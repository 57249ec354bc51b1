/*
 * Compares two ways of shortening a text and two empty states, all from fixed values. The same
 * list of shops goes through each ellipsis, so differences come from the component and its props.
 */
import { ScrollView, View } from 'react-native';
import { Ellipsis } from '@/ui/components/ellipsis/Ellipsis';
import { VortaEllipsis } from '@/ui/components/ellipsis/VortaEllipsis';
import { Empty } from '@/ui/components/empty/Empty';
import { VortaEmpty } from '@/ui/components/empty/VortaEmpty';
import type { Demo } from '..';

/**
 * Names six shops, which the overflow text states as a number; change both together.
 */
const shops = '朝阳门店，东直门店，西单店，望京店，中关村店，五道口店';

export const demo: Demo = {
  title: '空状态与省略 Empty, Ellipsis',
  // The single name is the case that should fit, the list the one that should not. The narrow
  // column forces the cut for each direction, the empty string included.
  draw: () => (
    <ScrollView contentContainerClassName="gap-3 p-4">
      <View className="flex-row">
        <Ellipsis text="朝阳门店" overflowedText="等 6 家门店" />
      </View>
      <View className="flex-row">
        <Ellipsis text={shops} overflowedText="等 6 家门店" />
      </View>
      <View className="w-40 gap-2">
        {(['', 'start', 'middle', 'end'] as const).map((direction) => (
          <VortaEllipsis key={direction} content={shops} direction={direction} />
        ))}
        <VortaEllipsis content={shops} rows="2" direction="end" lineHeight={20} />
      </View>
      <Empty text="暂无门店" />
      <View className="h-60 flex-row">
        <VortaEmpty className="mt-4" size="sm" emptyTitle="暂无记录" />
        <VortaEmpty className="mt-4" size="base" />
        <VortaEmpty className="mt-4" imageClassName="size-4" />
      </View>
    </ScrollView>
  ),
};
