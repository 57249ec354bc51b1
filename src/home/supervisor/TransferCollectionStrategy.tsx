/*
 * Shows period confirmations and task transfer applications as two rows with counts, each leading
 * to an app screen of its own.
 */
import { useNavigation } from '@react-navigation/native';
import { useQueryTransferStrategyCountexport } from '@/transfer/strategyTransferApi';
import { useFocusedQuery } from '../shared/useFocusedQuery';
import { WaitingRows } from './WaitingRows';

/** What waits in the transfers of the task service. */
export function TransferCollectionStrategy() {
  const navigation = useNavigation();
  // Both counts fall back to 0 until the reply is there. The rows are not filtered by count, so
  // the block stays in place with both of them.
  const { data } = useQueryTransferStrategyCountexport(useFocusedQuery('transferStrategyCount'));
  return (
    <WaitingRows
      title="转办合集"
      rows={[
        {
          title: '执行时段确认',
          count: data?.waitConfirmCount || 0,
          onPress: () => navigation.navigate('ExecuteConfirm'),
        },
        {
          title: '任务转办申请',
          count: data?.waitAuditCount || 0,
          onPress: () => navigation.navigate('StrategyTransferApplyList'),
        },
      ]}
    />
  );
}
