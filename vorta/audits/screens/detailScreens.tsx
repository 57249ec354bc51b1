/*
 * Shows one bill, either for the shop to decide or just to read. Both screens load it with
 * `useAuditDetail`, show a spinner while it is being fetched and take the record from
 * `currentRecord` afterwards. A pass is sent from here: the button runs `confirm` under
 * `whileBusy`, then the screen reloads, quits the app or leaves. A rejection is handed to the
 * 'estimate-reject' screen with the bill's id and type.
 */
import { ScrollView } from 'react-native';
import { Loading } from '@/ui/components/loading/Loading';
import { Toast } from '@/ui/components/toast/Toast';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { BarButton, ButtonBar } from '../../components/ButtonBar';
import { HeadlessScreen } from '../../components/HeadlessScreen';
import { InfoSection } from '../../components/InfoSection';
import { useRunSoon } from '../../components/useRunSoon';
import { whileBusy } from '../../components/whileBusy';
import { currentRecord } from '../../http/currentRecord';
import { useReload } from '../../http/useChange';
import { useQuitApp } from '../../navigation/useQuitApp';
import { useParams, useRepairNavigation } from '../../navigation/useRepairNavigation';
import { AuditProcessTimeline } from '../../orders/AuditProcessTimeline';
import { billKeys, useAuditDetail, useAuditProcess, useMutateOrderConfirm } from '../auditApi';
import { AppraisalInfo, AuditBaseInfo, ServiceChangeInfo } from '../auditBlocks';
import { AuditStatus, BillType, TabsName } from '../auditVocabulary';

/** A bill that an engineer sent the shop, which passes or rejects it. */
export function AuditDetailScreen() {
  const navigation = useRepairNavigation();
  // The tab counts as well as the status: a bill opened from the handled tab gets no buttons, even
  // if it is still AUDITING because others have yet to pass it. Without a tab the bill is taken as
  // waiting.
  const { id, quit, tabName = TabsName.WAIT_AUDIT } = useParams<'audit-detail'>();
  const { quiteApp } = useQuitApp();
  const { leave } = useOwnStack();
  const query = useAuditDetail({ id });
  // Loaded apart from the bill; the screen does not wait for it, and its section appears once
  // there is at least one step.
  const { data: process } = useAuditProcess({ auditId: id });
  // The promise form is needed, since a failed confirm then throws and the toast and the leaving
  // below are skipped.
  const { mutateAsync: confirm } = useMutateOrderConfirm();
  const reload = useReload();

  const { isBusy, runSoon: pass } = useRunSoon(() =>
    whileBusy('', async () => {
      // Sends the task of the bill on screen, which is also the one that `findMade` compares with
      // the bill's task afterwards.
      await confirm({ id, taskId: query.data?.taskId });
      Toast.success('审批通过');
      // A notification may have opened another screen over the bill.
      if (quit && !navigation.isFocused()) return reload(billKeys);
      // Quitting closes the whole app, so it happens only with this screen in front; a screen
      // opened within the app is just left.
      if (quit) quiteApp();
      else leave();
    }),
  );

  // Tests `isFetching` rather than `isLoading`, so a refetch hides the bill too and no one decides
  // on a cached status. The hooks stand above this return because React needs the same ones in
  // each render.
  if (query.isFetching) return <Loading className="flex-1 justify-center" />;
  const bill = currentRecord(query);
  const { auditStatus, billType = '', detailBaseInfo, deviceDetailInfo, orderChangeInfo } = bill;
  // A bill with no type counts as a change of service, not as an estimate, and goes to the
  // rejection screen with an empty `billType`.
  const isEstimate = billType === BillType.FORECAST_ORDER;
  return (
    <HeadlessScreen title="审批详情" quits={!!quit}>
      <ScrollView className="flex-1" contentContainerClassName="p-4">
        <AuditBaseInfo detailBaseInfo={detailBaseInfo} auditStatus={auditStatus} showTitle={isEstimate} />
        {isEstimate ? (
          <AppraisalInfo deviceDetailInfo={deviceDetailInfo} />
        ) : (
          <ServiceChangeInfo data={orderChangeInfo} />
        )}
        {!!process?.length && (
          <InfoSection title="审批流程">
            <AuditProcessTimeline items={process} />
          </InfoSection>
        )}
      </ScrollView>
      {auditStatus === AuditStatus.AUDITING && tabName === TabsName.WAIT_AUDIT && (
        <ButtonBar>
          <BarButton
            variant="outline"
            title="驳回"
            onPress={() => navigation.navigate('estimate-reject', { id, billType })}
          />
          <BarButton title="通过" disabled={isBusy} onPress={() => pass()} />
        </ButtonBar>
      )}
    </HeadlessScreen>
  );
}

/** An estimate to read, which only the host opens. */
export function EstimateDetailScreen() {
  const { id } = useParams<'estimated-detail'>();
  const query = useAuditDetail({ id });
  if (query.isFetching) return <Loading className="flex-1 justify-center" />;
  // Shares its cache entry with the approval screen when the id is the same. There are no buttons,
  // and the stamp is switched off whatever the status.
  const { auditStatus, detailBaseInfo, deviceDetailInfo } = currentRecord(query);
  return (
    <HeadlessScreen title="预估单详情" quits>
      <ScrollView className="flex-1" contentContainerClassName="p-4">
        <AuditBaseInfo detailBaseInfo={detailBaseInfo} auditStatus={auditStatus} defaultShowIcon={false} />
        <AppraisalInfo deviceDetailInfo={deviceDetailInfo} />
      </ScrollView>
    </HeadlessScreen>
  );
}
