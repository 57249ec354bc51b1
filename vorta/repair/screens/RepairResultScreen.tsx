import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import type { RepairParams } from '../../navigation/params';
import { useParams } from '../../navigation/useRepairNavigation';
import { OrderType, OrderTypeEnum } from '../../orders/orderVocabulary';
import { SubmitResult } from '../SubmitResult';

/** Tells that an order was made, and leads to it. */
export function RepairResultScreen() {
  const navigation = useNavigation();
  const { replace } = useOwnStack<RepairParams>();
  const { orderId, type = OrderType.Device } = useParams<'device-repair-result'>();
  useLayoutEffect(() => navigation.setOptions({ title: OrderTypeEnum[type] }), [navigation, type]);
  return (
    <View className="flex-1 gap-8 bg-white px-8 pt-20">
      <SubmitResult resultText="提交成功" message="服务工单提交成功，待工程师接单" />
      <Button className="h-12 rounded-full" onPress={() => replace('work-order-detail', { id: orderId })}>
        <Text>查看服务单</Text>
      </Button>
    </View>
  );
}
