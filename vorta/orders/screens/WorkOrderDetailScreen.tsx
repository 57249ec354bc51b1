import { ScrollView } from 'react-native';
import { stepError } from '@/http/stepError';
import { crashReporting } from '@/platform/crashReporting';
import { Loading } from '@/ui/components/loading/Loading';
import { Toast } from '@/ui/components/toast/Toast';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { HeadlessScreen } from '../../components/HeadlessScreen';
import { whileBusy } from '../../components/whileBusy';
import { currentRecord } from '../../http/currentRecord';
import { useReload } from '../../http/useChange';
import { useParams, useRepairNavigation } from '../../navigation/useRepairNavigation';
import { OrderInfoCard } from '../OrderInfoCard';
import { OrderStatusCard } from '../OrderStatusCard';
import { orderKeys, useOrder } from '../orderApi';
import { useOrderProgress } from '../orderProcessApi';
import { showOrderProgress } from '../showOrderProgress';
import { useRating } from '../useRating';

export function WorkOrderDetailScreen() {
  const navigation = useRepairNavigation();
  const params = useParams<'work-order-detail'>();
  const id = Number(params.id);
  const query = useOrder(id);
  const { data: progress } = useOrderProgress({ id });
  const reload = useReload();
  const rating = useRating();
  const { run } = useRunOnce();

  const rate = () =>
    run(async () => {
      const result = await rating.ask(id);
      if (!result) return;
      try {
        await whileBusy('', () => rating.send(id, result));
      } catch (error) {
        crashReporting.capture(stepError('评价服务失败: ', error));
        return;
      }
      Toast.success('评价成功');
      reload(orderKeys);
    });

  if (query.isFetching) return <Loading className="flex-1 justify-center" />;
  const order = currentRecord(query);
  return (
    <HeadlessScreen title="工单详情" quits={!!params.quit}>
      <ScrollView contentContainerClassName="gap-3 p-4">
        <OrderStatusCard
          order={order}
          onShowSteps={() => showOrderProgress({ list: progress ?? [] })}
          onCloseOrder={() => navigation.navigate('work-order-reject', { id: params.id })}
          onReviewOrder={rate}
        />
        <OrderInfoCard order={order} />
      </ScrollView>
    </HeadlessScreen>
  );
}
