import { useScreenParams } from '@/shell/routes/useScreenParams';
import { Rectification } from './Rectification';

/** What waits for a decision of brand staff, of one kind or of all. */
export function RectificationTaskScreen() {
  const { taskSubType } = useScreenParams<'RectificationTask'>();
  return (
    <Rectification
      url="/jx-api/common/issueTaskCenter"
      taskSubType={taskSubType}
      taskStatus="AUDITING"
      isShowTypeSelected
    />
  );
}
