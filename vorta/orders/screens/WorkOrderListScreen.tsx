import { memo, useState } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { VortaImage } from '@/ui/components/image/Image';
import { SearchInput } from '@/ui/components/input/SearchInput';
import { Loading } from '@/ui/components/loading/Loading';
import { Separator } from '@/ui/components/separator/Separator';
import { Text } from '@/ui/components/text/Text';
import { RecordList } from '../../components/RecordList';
import { useAuth } from '../../login/useAuth';
import { useRepairNavigation } from '../../navigation/useRepairNavigation';
import { PriorityTag } from '../DetailTag';
import { useOrders } from '../orderApi';
import { OrderTypeEnum, Status } from '../orderVocabulary';
import type { ShopOrderRow } from '../types';

export const WorkOrderCard = memo(function WorkOrderCard({ item }: { item: ShopOrderRow }) {
  const navigation = useRepairNavigation();
  const { id, createTime = '', type, pic, title, priority, priorityName, status, statusName } = item;
  return (
    <Pressable
      role="button"
      className="gap-3 rounded-lg bg-white p-3 active:opacity-80"
      onPress={() => navigation.navigate('work-order-detail', { id: String(id) })}
    >
      <View className="flex-row items-center justify-between">
        <Text className="text-xs text-muted-foreground">{`发起时间：${createTime}`}</Text>
        <View className="rounded bg-muted px-1.5 py-0.5">
          <Text className="text-xs text-muted-foreground">{type && OrderTypeEnum[type]}</Text>
        </View>
      </View>
      <Separator />
      <View className="flex-row gap-3">
        <View pointerEvents="none">
          <VortaImage source={pic} showLoading={!!pic} radius="large" className="size-16" />
        </View>
        <View className="flex-1 justify-between gap-2">
          <Text className="font-medium" numberOfLines={2}>
            {title}
          </Text>
          <View className="flex-row items-center justify-between">
            <PriorityTag priority={priority} name={priorityName} />
            <Text
              className={cn('text-sm', status === Status.CLOSED ? 'text-muted-foreground' : 'text-primary')}
            >
              {statusName}
            </Text>
          </View>
        </View>
      </View>
    </Pressable>
  );
});

export function WorkOrderListScreen() {
  const [title, setTitle] = useState<string>();
  const shopId = useAuth((state) => state.shopId);
  const query = useOrders({ title, pageSize: 10, shopId });
  return (
    <View className="flex-1 bg-panel">
      <View className="px-4 py-3">
        <SearchInput placeholder="请输入标题" value={title} onChangeText={setTitle} />
      </View>
      <RecordList
        query={query}
        className="gap-3 px-4 pb-3"
        renderRecord={(order) => <WorkOrderCard item={order} />}
        threshold={0.3}
        emptyTitle="暂无工单"
        footer={
          query.hasNextPage && !query.isFetchingNextPage ? (
            <Loading size={16} textSize={12} className="justify-center py-3">
              正在加载
            </Loading>
          ) : null
        }
      />
    </View>
  );
}
