import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { stepError } from '@/http/stepError';
import { crashReporting } from '@/platform/crashReporting';
import { Cell } from '@/ui/components/cell/Cell';
import { Icon } from '@/ui/components/icon/Icon';
import { Loading } from '@/ui/components/loading/Loading';
import { Separator } from '@/ui/components/separator/Separator';
import { Text } from '@/ui/components/text/Text';
import { Toast } from '@/ui/components/toast/Toast';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { BarButton, ButtonBar } from '../../components/ButtonBar';
import { useChosen } from '../../components/useChosen';
import { whileBusy } from '../../components/whileBusy';
import { endWarning, warn } from '../../forms/warnings';
import type { Id } from '../../http/types';
import { useParams } from '../../navigation/useRepairNavigation';
import { useCloseOrder, useOrderReason } from '../orderApi';
import type { OrderReason } from '../types';

interface CloseReasonListProps {
  data: readonly OrderReason[];
  onChange: (ids: Id[]) => void;
}

/** Lets the user choose any number of reasons; they are handed on in the order in which they were chosen. */
export function CloseReasonList({ data, onChange }: CloseReasonListProps) {
  const { chosen, toggle } = useChosen(onChange);
  return (
    <Animated.View entering={FadeIn} exiting={FadeOut} className="rounded-lg bg-white">
      <Text className="px-4 py-3 font-medium text-black">选择原因</Text>
      <Separator />
      {data.map(({ id, reason }) => (
        <Cell
          key={id}
          title={reason}
          titleWrapperClassName="flex-1"
          titleClassName="text-caption"
          onClick={() => toggle(id)}
          linkSlot={
            <Icon
              name={chosen.includes(id) ? 'vorta-single_success' : 'vorta-single'}
              className="size-6 fill-white"
            />
          }
        />
      ))}
    </Animated.View>
  );
}

/** Cancels an order before the engineer has begun. */
export function CancelOrderScreen() {
  const { leave } = useOwnStack();
  const params = useParams<'work-order-reject'>();
  const { data: reasons, isLoading } = useOrderReason({ typeList: ['3'] });
  const { mutateAsync: closeOrder } = useCloseOrder();
  const [closeReasonIds, setReasonIds] = useState<Id[]>([]);
  const { isBusy, run } = useRunOnce();

  const submit = async () => {
    if (!closeReasonIds.length) {
      warn('请选择关单原因');
      return;
    }
    endWarning();
    try {
      await whileBusy('', () => closeOrder({ orderId: Number(params.id), closeReasonIds }));
    } catch (error) {
      crashReporting.capture(stepError('取消服务失败: ', error));
      return;
    }
    leave();
    Toast.success('取消成功');
  };

  if (isLoading) return <Loading className="flex-1 justify-center" />;
  return (
    <View className="flex-1 bg-panel">
      <ScrollView contentContainerClassName="p-4">
        <CloseReasonList data={reasons ?? []} onChange={setReasonIds} />
      </ScrollView>
      <ButtonBar>
        <BarButton variant="outline" title="取消" onPress={() => leave()} />
        <BarButton title="提交" disabled={isBusy} onPress={() => run(submit)} />
      </ButtonBar>
    </View>
  );
}
