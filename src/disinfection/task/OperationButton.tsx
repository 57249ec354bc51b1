/*
 * Turns the status of a task into at most one footer button: assigning for NEW, signing in for
 * WAIT, previewing the report for RUNNING. The first two open another screen with the task's id;
 * the last calls preview from usePreviewReport, whose busy state the button shows.
 */
import { useNavigation } from '@react-navigation/native';
import { ScreenFooter } from '@/components/ScreenFooter';
import type { ServiceId } from '@/task/types';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import type { DisinfectionTask } from '../types';
import { usePreviewReport } from './usePreviewReport';

interface OperationButtonProps {
  data: DisinfectionTask;
  id: ServiceId;
  /** The company's staff have signed in at the shop. */
  disinfectionUserSign?: boolean;
}

/** The next step of a disinfection company's staff; nothing when there is none. */
export function OperationButton({ data, id, disinfectionUserSign }: OperationButtonProps) {
  const navigation = useNavigation();
  const { isBusy, preview } = usePreviewReport(id);
  // A false entry and a status without an entry both end in no footer. In WAIT an undefined
  // disinfectionUserSign counts as not signed in, so the button shows.
  const steps: Partial<Record<NonNullable<DisinfectionTask['taskStatus']>, [string, () => void] | false>> = {
    NEW: ['分配', () => navigation.navigate('OnSiteAllotDisinfectionFirm', { id })],
    WAIT: !disinfectionUserSign && [
      '签到',
      () => navigation.navigate('DisinfectionSignIn', { taskId: id, isGoTaskDetail: true }),
    ],
    RUNNING: !!data.hasOperatePermission && ['预览报告', preview],
  };
  const step = data.taskStatus && steps[data.taskStatus];
  if (!step) return null;
  const [title, onPress] = step;
  return (
    <ScreenFooter>
      <SubmitButton className="flex-1" title={title} isBusy={isBusy} onPress={onPress} />
    </ScreenFooter>
  );
}
