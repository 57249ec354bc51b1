import { useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from '@/shell/http/HTTPClient';
import type { UploadedFile } from '@/shell/media/types';
import { kindsOf } from '@/shell/roles/roleKinds';
import { useAuth } from '@/shell/stores/useAuth';
import { idKey } from '@/task/idKey';
import type { QueryOptions } from '@/task/taskApi/options';
import type { ServiceId } from '@/task/types';
import { strategyTaskPaths as paths } from '@/task/vocabulary/strategyTaskPaths';
import type { NotFilledItemHandleType } from './notFilled';
import type {
  CheckItemAnswer,
  ExamSituation,
  OperationLogEntry,
  ReviewResult,
  ReviewSummary,
  StrategyTaskInfo,
  StrategyWorksheet,
  TaskStatistics,
  WorksheetListReply,
} from './records';
import { strategyKeys } from './strategyKeys';

/** As whom a task is opened: a preview and a review are answered apart from it. */
export interface TaskView {
  taskId: ServiceId;
  isPreview?: boolean;
  hasReview?: boolean;
}

const keyOf = (name: keyof typeof strategyKeys, { taskId, isPreview, hasReview }: TaskView) => [
  strategyKeys[name],
  idKey(taskId),
  !!isPreview,
  !!hasReview,
];

/** They show at once when a task is opened again; a preview must not show what an earlier one has said. */
const keptFor = ({ isPreview }: TaskView) => ({ gcTime: isPreview ? 0 : Number.POSITIVE_INFINITY });

export const infoKeyOf = (view: TaskView) => keyOf('info', view);

export const loadTaskInfo = (id: ServiceId) =>
  orNull(http.get<StrategyTaskInfo>(paths.strategyTaskInfo, { params: { id } }));

export const useQueryStrategyTaskInfo = (view: TaskView, options?: QueryOptions<StrategyTaskInfo | null>) =>
  useQuery({
    ...keptFor(view),
    ...options,
    queryKey: infoKeyOf(view),
    queryFn: () => loadTaskInfo(view.taskId),
  });

export const useQueryStrategyTaskReviewSummary = (
  view: TaskView,
  options?: QueryOptions<ReviewSummary | null>,
) =>
  useQuery({
    ...keptFor(view),
    ...options,
    queryKey: keyOf('reviewSummary', view),
    queryFn: () =>
      orNull(
        http.get<ReviewSummary>(paths.strategyTaskReviewSummary, {
          params: { baseTaskId: view.taskId },
        }),
      ),
  });

/** Some services send their scores as texts. */
const withScores = <Figures extends Pick<TaskStatistics, 'score' | 'totalScore'>>(figures: Figures) => ({
  ...figures,
  score: Number(figures.score) || 0,
  totalScore: Number(figures.totalScore) || 0,
});

const loadStatistics = async (id: ServiceId) => {
  const statistics = await http.get<TaskStatistics>(paths.strategyTaskStatistics, {
    params: { id },
  });
  if (!statistics) return null;
  return {
    ...withScores(statistics),
    percentScore: Number(statistics.percentScore) || 0,
    categoryStatistics: statistics.categoryStatistics?.map(withScores),
  };
};

export const useQueryStrategyTaskStatistics = (
  view: TaskView,
  options?: QueryOptions<TaskStatistics | null>,
) =>
  useQuery({
    ...keptFor(view),
    ...options,
    queryKey: keyOf('statistics', view),
    queryFn: () => loadStatistics(view.taskId),
  });

const coachingPath = (taskId: ServiceId, part: string) =>
  `/jx-api/common/patrol/task/food-safety/arrive-shop/${taskId}/${part}`;

export const examKeyOf = (view: TaskView) => keyOf('exam', view);

export const useQueryGetExamDetail = (view: TaskView, options?: QueryOptions<ExamSituation | null>) =>
  useQuery({
    ...keptFor(view),
    ...options,
    queryKey: examKeyOf(view),
    queryFn: () => orNull(http.get<ExamSituation>(coachingPath(view.taskId, 'exam-situation/detail'))),
  });

export interface WorksheetQuery extends TaskView {
  notFilledItemHandleType?: NotFilledItemHandleType;
  hasReviewReport?: boolean;
}

export interface LoadedWorksheets {
  worksheets: StrategyWorksheet[];
  /** What `performance.now()` said when they were asked for: answers given since may be missing. */
  loadedSince: number;
}

export const loadWorksheets = async ({
  taskId,
  hasReview = false,
  hasReviewReport = false,
  notFilledItemHandleType,
}: WorksheetQuery): Promise<LoadedWorksheets> => {
  const loadedSince = performance.now();
  const params = { id: taskId, hasReview, notFilledItemHandleType, hasReviewReport };
  const reply = await http.get<WorksheetListReply | StrategyWorksheet[]>(paths.strategyTaskChecklist, {
    params,
  });
  return { worksheets: (Array.isArray(reply) ? reply : reply?.data) ?? [], loadedSince };
};

export const worksheetKeyOf = (query: WorksheetQuery) => [
  ...keyOf('worksheets', query),
  query.notFilledItemHandleType,
  !!query.hasReviewReport,
];

export const useQueryStrategyTaskWorksheet = (
  query: WorksheetQuery,
  options?: QueryOptions<LoadedWorksheets>,
) =>
  useQuery({
    staleTime: 0,
    // They lack the answers given since: shown again, they would be overwritten.
    gcTime: 0,
    ...options,
    queryKey: worksheetKeyOf(query),
    queryFn: () => loadWorksheets(query),
  });

/** Second-party auditors have paths of their own; the role counts at the moment of the call. */
const pathOf = (corp: string, supplier: string) =>
  kindsOf(useAuth.getState().currentRole).isThirdParty ? supplier : corp;

const send = (path: string, body: object) => http.post(path, body, { rawRes: true });

/** What stands beside an answer when it is saved. */
interface ItemIds {
  id: ServiceId;
  baseTaskId: ServiceId;
}

const idsOf = (files: Pick<UploadedFile, 'id'>[] | undefined) => files?.map(({ id }) => id);

export const handleSaveSelfItem = ({ itemImages, ...answer }: CheckItemAnswer & ItemIds) =>
  send(paths.strategySaveSelfItem, { ...answer, itemImages: idsOf(itemImages) });

export const handleSavePatrolItem = ({ itemImages, ...answer }: CheckItemAnswer & ItemIds) =>
  send(pathOf(paths.strategySavePatrolItem, paths.strategySecondSavePatrolItem), {
    ...answer,
    itemImages: idsOf(itemImages),
    issueAtOnceImageIds: idsOf(answer.issueAtOnceImages),
  });

/** An expiry time as it is recorded. */
export interface ExpiryEntry {
  /** In UTC; empty when the scanner has read none. */
  expirationTime: string;
  imageId?: ServiceId;
  /** The product as the scanner has named it. */
  boomName?: string;
}

export const handleSaveValidityItem = (entry: ExpiryEntry & ItemIds) =>
  send(paths.strategySaveValidityItem, entry);

export const handleBatchSaveValidityItem = (body: {
  baseTaskId: ServiceId;
  data: (ExpiryEntry & ItemIds)[];
}) => send(paths.strategyBatchSaveValidityItem, body);

/** Notes why a product has no expiry time; without a status the note is taken back. */
export const handleSaveUpdateValidityItemStatus = (
  body: ItemIds & { status?: CheckItemAnswer['validityStatus'] },
) => send('/jx-api/shop/task/self/item-validity/update-status', body);

interface WorksheetIds {
  baseTaskId: ServiceId;
  worksheetId: ServiceId;
}

export const submitSelfWorksheet = (body: WorksheetIds) => send(paths.strategySubmitSelfWorksheet, body);

export const revocationSelfWorksheet = (body: WorksheetIds) =>
  send(paths.strategyRevocationSelfWorksheet, body);

export const submitSelfTask = (taskId: ServiceId) => send(paths.strategySubmitSelfTask, { taskId });

export const submitPatrolTask = (body: {
  taskId: ServiceId;
  notFilledItemHandleType?: NotFilledItemHandleType;
}) => send(pathOf(paths.strategySubmitPatrolTask, paths.strategySecondSubmitPatrolTask), body);

export const submitPatrolSummary = (body: { taskId: ServiceId; summary: string }) =>
  send(pathOf(paths.strategySubmitPatrolSummary, paths.strategySecondSubmitPatrolSummary), body);

export const handleSaveReviewItem = (review: ReviewResult) => send(paths.strategySaveReviewItem, review);

export const submitReviewSummary = (body: { taskId: ServiceId; summary?: string }) =>
  send(paths.strategySubmitReviewSummary, body);

export const submitReviewTask = (body: {
  baseTaskId: ServiceId;
  notFilledItemHandleType: NotFilledItemHandleType;
}) => send(paths.strategySubmitReview, body);

export const confirmPatrolReoprt = (taskId: ServiceId) => send(paths.strategyConfirmPatrolReport, { taskId });

export const submitExamConfirm = (body: ExamSituation & { taskId: ServiceId }) =>
  send(paths.strategySubmitExamConfirm, body);

export const getOperationRecord = async (id: ServiceId) =>
  (await http.get<OperationLogEntry[]>(paths.strategyOperationRecord, { params: { id } })) ?? [];

/** The audit that a coaching follows. */
export const getParentReportId = (taskId: ServiceId) =>
  http.get<{ parentId?: ServiceId }>(coachingPath(taskId, 'parent-report-id'));

/** Tells the service that the reviewer has opened a review task. */
export const reviewTaskPoint = (taskId: ServiceId) =>
  http.get('/jx-api/common/review/task/start', { params: { taskId } });
