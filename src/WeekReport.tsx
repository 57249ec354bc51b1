import { DiagnoseWeekReport } from './diagnosis/screens/DiagnoseWeekReport';
import { useScreenParams } from './shell/routes/useScreenParams';
import { TransferDetail } from './transfer/patrol/TransferDetail';

/** The weekly diagnosis, or an application to hand over a task that came from it: both have one route. */
export const WeekReport = () =>
  useScreenParams<'DiagnoseWeekReport'>().isTransferApply ? <TransferDetail /> : <DiagnoseWeekReport />;
