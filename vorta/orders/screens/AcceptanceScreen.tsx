import { ScrollView } from 'react-native';
import { Loading } from '@/ui/components/loading/Loading';
import { Toast } from '@/ui/components/toast/Toast';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { BarButton, ButtonBar } from '../../components/ButtonBar';
import { HeadlessScreen } from '../../components/HeadlessScreen';
import { whileBusy } from '../../components/whileBusy';
import { currentRecord } from '../../http/currentRecord';
import { useReload } from '../../http/useChange';
import { useQuitApp } from '../../navigation/useQuitApp';
import { useParams, useRepairNavigation } from '../../navigation/useRepairNavigation';
import { AuditProcessTimeline } from '../AuditProcessTimeline';
import { orderKeys, useAcceptanceOrder, useGetReceiptByShopOrder } from '../orderApi';
import { useAuditListProcess } from '../orderProcessApi';
import { Status } from '../orderVocabulary';
import { Group, RepairCosts, ReportedFault, SpareParts } from '../ReceiptGroups';
import { useRating } from '../useRating';

/** The engineer's receipt, which the shop accepts or refuses while the order waits for it. */
export function AcceptanceScreen() {
  const navigation = useRepairNavigation();
  const { id, quit } = useParams<'acceptance'>();
  const { quiteApp } = useQuitApp();
  const stack = useOwnStack();
  const query = useGetReceiptByShopOrder(id);
  const receipt = currentRecord(query);
  const { data: approvals } = useAuditListProcess({ bizId: receipt.id, bizType: 'receipt' });
  const { mutateAsync: acceptOrder, isPending } = useAcceptanceOrder();
  const reload = useReload();
  const rating = useRating();
  const { run } = useRunOnce();

  const leave = () => {
    if (!navigation.isFocused()) return;
    if (quit) quiteApp();
    else stack.leave();
  };

  const accept = async () => {
    await whileBusy('', () => acceptOrder({ shopOrderId: id }));
    if (!navigation.isFocused()) return;
    const result = await rating.ask(id);
    if (!result) return leave();
    try {
      await whileBusy('', () => rating.send(id, result));
      Toast.success('评价成功');
      leave();
    } finally {
      reload(orderKeys);
    }
  };

  if (query.isFetching) return <Loading className="flex-1 justify-center" />;
  return (
    <HeadlessScreen title="维修回执单" quits={!!quit}>
      <ScrollView className="flex-1" contentContainerClassName="gap-3 p-4">
        <ReportedFault receipt={receipt} />
        <RepairCosts receipt={receipt} />
        {!!receipt.sparePartsList?.length && <SpareParts parts={receipt.sparePartsList} />}
        {!!approvals?.length && (
          <Group title="验收记录">
            <AuditProcessTimeline items={approvals} showFiles showRejectReason />
          </Group>
        )}
      </ScrollView>
      {receipt.shopOrderStatus === Status.PENDING_ACCEPTANCE && (
        <ButtonBar>
          <BarButton
            variant="outline"
            title="驳回"
            disabled={isPending}
            isWaiting={isPending}
            onPress={() => navigation.navigate('acceptance-reject', { id })}
          />
          <BarButton
            title="验收完成"
            disabled={isPending}
            isWaiting={isPending}
            onPress={() => run(accept)}
          />
        </ButtonBar>
      )}
    </HeadlessScreen>
  );
}
