import { useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import type { ServiceId } from '@/task/types';
import { disinfectionKeys } from '../disinfectionApi';
import { ReportDetailTabs } from '../disinfectionEnums';
import {
  getDisinfectionReportDetail,
  getDisinfectionWorksheetDetail,
  getPreviewReport,
} from '../disinfectionReportApi';
import { loadDisinfectionTask } from '../stores/useDisinfection';
import type { UnfilledHandling } from '../types';

interface ReportOptions {
  id: ServiceId;
  /** How items without an answer count in a preview. */
  handling: UnfilledHandling;
  /** Nothing is loaded while another tab is open. */
  isActive: boolean;
}

/** The report of a task: as it was submitted, or as it would be now. */
export function useReport({ id, handling, isActive }: ReportOptions) {
  const task = useQuery({
    queryKey: [disinfectionKeys.taskDetail, id, ReportDetailTabs.报告详情],
    queryFn: () => loadDisinfectionTask(id),
    enabled: isActive,
  });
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

  const scores = isComplete ? finished : preview;
  const queries = isComplete ? [task, finished, report] : [task, preview];
  return {
    task: task.data,
    detail: scores.data,
    report: isComplete ? report.data : undefined,
    isSubmittable: !isComplete && task.data?.taskStatus === 'RUNNING' && !!preview.data?.submittable,
    /** Whether there is nothing to show yet. */
    isFirstLoad: queries.some(({ isLoading }) => isLoading),
    isLoading: queries.some(({ isFetching }) => isFetching),
    hasFailed: queries.some(({ isLoadingError }) => isLoadingError),
    // While the task is unknown, nobody can say whether it has a preview.
    reload: () => Promise.all(queries.map(({ isEnabled, refetch }) => isEnabled && refetch())),
  };
}
