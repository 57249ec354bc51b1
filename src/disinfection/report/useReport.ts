import { useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import type { ServiceId } from '@/task/types';
import { disinfectionKeys } from '../disinfectionApi';
import {
  getDisinfectionReportDetail,
  getDisinfectionWorksheetDetail,
  getPreviewReport,
} from '../disinfectionReportApi';
import type { UnfilledHandling } from '../types';
import { useTaskQuery } from '../useOpenDisinfection';

interface ReportOptions {
  id: ServiceId;
  /** How items without an answer count in a preview. */
  handling: UnfilledHandling;
  /** Nothing is loaded while another tab is open. */
  isActive: boolean;
}

/** The report of a task: as it was submitted, or as it would be now. */
export function useReport({ id, handling, isActive }: ReportOptions) {
  const task = useTaskQuery(id, isActive);
  const isComplete = task.data?.taskStatus === 'COMPLETE';
  const finished = useQuery({
    queryKey: [disinfectionKeys.worksheetDetail, id],
    queryFn: () => orNull(getDisinfectionWorksheetDetail({ taskId: id })),
    enabled: isActive && isComplete,
  });
  const preview = useQuery({
    queryKey: ['disinfectionPreviewReport', id, handling],
    queryFn: () => orNull(getPreviewReport({ taskId: id, notFilledItemHandleType: handling })),
    enabled: isActive && !!task.data && !isComplete,
    // Items may be scored before the next look.
    gcTime: 0,
  });
  const report = useQuery({
    queryKey: [disinfectionKeys.reportDetail, id],
    queryFn: () => orNull(getDisinfectionReportDetail({ id })),
    enabled: isActive && isComplete,
  });

  // Its issues may have been put right or audited meanwhile.
  useRefetchOnFocus(report, isActive && isComplete);

  const parts = isComplete ? [finished, report] : [preview];
  const queries = [task, ...parts];
  return {
    task: task.data,
    isComplete,
    detail: (isComplete ? finished : preview).data,
    report: report.data,
    isSubmittable: task.data?.taskStatus === 'RUNNING' && !!preview.data?.submittable,
    isLoading: queries.some(({ isFetching }) => isFetching),
    hasFailed: task.isLoadingError,
    /** Whether something beside the task could not be loaded. */
    hasGap: parts.some(({ isLoadingError }) => isLoadingError),
    // While the task is unknown, nobody can say whether it has a preview.
    reload: () => Promise.all(queries.map(({ isEnabled, refetch }) => isEnabled && refetch())),
  };
}
