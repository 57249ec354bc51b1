import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { useRepairNavigation } from '../navigation/useRepairNavigation';
import { useOrderStatus } from './orderApi';
import { type OrderAction, orderStep } from './orderSteps';
import { Status } from './orderVocabulary';
import type { ShopOrder } from './types';

interface OrderActionButtonProps {
  text: string;
  variant?: 'ghost' | 'primary';
  onPress: () => void;
}

export const OrderActionButton = ({ text, variant = 'ghost', onPress }: OrderActionButtonProps) => (
  <Pressable
    role="button"
    hitSlop={{ top: 6, bottom: 6 }}
    className={cn(
      'min-h-8 min-w-20 items-center justify-center rounded-3xl px-4 active:opacity-80',
      variant === 'primary' ? 'bg-primary' : 'border-[0.5px] border-border',
    )}
    onPress={onPress}
  >
    <Text className={cn('text-sm', variant === 'primary' ? 'text-white' : 'text-caption')}>{text}</Text>
  </Pressable>
);

interface OrderStatusCardProps {
  order: Partial<ShopOrder>;
  onShowSteps: () => void;
  onCloseOrder: () => void;
  onReviewOrder: () => void;
}

/** How an order stands, and what the shop can do next. */
export function OrderStatusCard({ order, onShowSteps, onCloseOrder, onReviewOrder }: OrderStatusCardProps) {
  const navigation = useRepairNavigation();
  const { data: names } = useOrderStatus();
  const { id = '', status, shopName, shopContact = '', shopContactMobile = '', shopAddress } = order;
  const { text, actions } = orderStep(order);
  const isClosed = status === Status.CLOSED;
  const openReceipt = () => navigation.navigate('acceptance', { id });
  const buttons: Record<OrderAction, OrderActionButtonProps> = {
    cancel: { text: '取消服务', onPress: onCloseOrder },
    receipt: { text: '查看回执', onPress: openReceipt },
    accept: { text: '去验收', variant: 'primary', onPress: openReceipt },
    review: { text: '评价', variant: 'primary', onPress: onReviewOrder },
  };
  return (
    <View className="gap-3 rounded-lg bg-white p-4">
      <View className="flex-row items-center justify-between">
        <Text className="text-lg font-medium">{names?.find(({ code }) => code === status)?.desc}</Text>
        <Pressable
          role="button"
          hitSlop={10}
          className="flex-row items-center active:opacity-80"
          onPress={onShowSteps}
        >
          <Text className="text-sm text-primary">查看进度</Text>
          <Icon name="vorta-chevron-right" className="fill-primary" />
        </Pressable>
      </View>
      {!!text && (
        <Text className="text-sm text-caption" numberOfLines={2}>
          {text}
        </Text>
      )}
      <View className={cn('gap-1 rounded-lg p-3', isClosed ? 'bg-chalk' : 'bg-primary/10')}>
        <View className="flex-row items-center gap-1">
          <Icon name="vorta-address" className={isClosed ? 'fill-muted-foreground' : 'fill-primary'} />
          <Text className={cn('flex-1 font-medium', isClosed ? 'text-muted-foreground' : 'text-primary')}>
            {shopName}
          </Text>
        </View>
        <Text className="text-sm">{`${shopContact} ${shopContactMobile}`}</Text>
        <Text className="text-sm text-muted-foreground">{shopAddress}</Text>
      </View>
      {status === Status.PENDING_ACCEPTANCE && (
        <View className="flex-row items-center gap-1">
          <Icon name="vorta-info-circle" className="fill-orange" />
          <Text className="flex-1 text-xs text-orange">若验收存在问题，请联系工程师返修或让平台介入处理</Text>
        </View>
      )}
      {actions.length > 0 && (
        <View className="flex-row justify-end gap-2">
          {actions.map((action) => (
            <OrderActionButton key={action} {...buttons[action]} />
          ))}
        </View>
      )}
    </View>
  );
}
