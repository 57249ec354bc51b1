/*
 * Sends the requests about tasks, companies, issues, rectifications and emergencies through the
 * shared http client. Plain functions make one request each, and the hooks wrap requests as
 * queries or mutations of React Query. Keys that begin with an entry of disinfectionKeys can be
 * refreshed by that beginning, whatever parameters follow it. The list queries turn a missing
 * answer into an empty list, because React Query treats undefined as a failure.
 */
import {
  type InfiniteData,
  type QueryKey,
  type UseInfiniteQueryOptions,
  useInfiniteQuery,
  useMutation,
  useQuery,
} from '@tanstack/react-query';
import { untilEmpty } from '@/components/listEnds';
import { http } from '@/shell/http/HTTPClient';
import type { MutationOptions, QueryOptions } from '@/task/taskApi/options';
import { usePost } from '@/task/taskApi/usePost';
import type { Page, ServiceId } from '@/task/types';
import * as paths from './disinfectionIssuePaths';
import type {
  DisinfectionCompany,
  DisinfectionCompanyArchive,
  DisinfectionIssue,
  DisinfectionProcess,
  DisinfectionServiceScope,
  DisinfectionTask,
  ExigencyReportedBody,
  ExigencyReportedDetail,
  IssueAction,
  ItemAnswer,
  ScoringResult,
} from './types';

/** The beginnings of the keys that screens refresh for one another. */
export const disinfectionKeys = {
  taskDetail: 'disinfectionTaskDetail',
  processes: 'getDisinfectionTaskProcessList',
  issuesOfReport: 'issueListByReport',
  issues: 'companyIssueList',
  companies: 'DisinfectionFirmList',
  worksheetDetail: 'disinfectionWorksheetDetail',
  reportDetail: 'disinfectionReportDetail',
  reports: 'DisinfectionReport',
  /** Of a company. */
  openTasks: 'disinfectionTodoTask',
  allTasks: 'disinfectionTaskCenter',
  /** For emergencies, of a shop. */
  requests: 'DisinfectionInfoList',
};

/**
 * After an assignment useAssignment reads disinfectionCompanyId from here to learn whether the
 * request took effect.
 */
export const getDisinfectionTaskDetail = (params: { id: ServiceId }) =>
  http.get<DisinfectionTask>('/qv-api/common/disinfection/task/detail', { params });

/** The newest first. */
export const getDisinfectionTaskProcessList = (body: { taskId: ServiceId; orderType: 'DESC' }) =>
  http.post<DisinfectionProcess[]>('/qv-api/common/disinfection/processList', body);

/**
 * The body of both company lists. A field left undefined does not narrow the list.
 */
export interface CompanyTaskFilter {
  hasCount: true;
  /**
   * Counts from 1, which is where TaskList starts.
   */
  pageNo: number;
  pageSize: number;
  /**
   * UTC, like arriveTimeEnd. The two are the first and the last second of the chosen local days,
   * so the last day is included in full.
   */
  arriveStart?: string;
  arriveTimeEnd?: string;
  taskStatus?: DisinfectionTask['taskStatus'];
  disinfectionType?: DisinfectionTask['disinfectionType'];
  shopIds?: string[];
}

/** The tasks that still need the company. */
export const getDisinfectionTodoTaskList = (filter: CompanyTaskFilter) =>
  http.post<Page<DisinfectionTask>>('/qv-api/disinfection/task/company-backlog-page', filter);

/**
 * Takes the same filter and gives the same page type as the list of open tasks, which lets
 * TaskList swap the two by tab.
 */
export const getDisinfectionTaskList = (filter: CompanyTaskFilter) =>
  http.post<Page<DisinfectionTask>>('/qv-api/disinfection/task/company-page', filter);

/**
 * Here the id is part of the path and not a parameter.
 */
export const getDisinfectionTaskEmergencyDetail = ({ id }: { id: ServiceId }) =>
  http.get<ExigencyReportedDetail>(`/qv-api/common/disinfection/task/exigency-reported/${id}/detail`);

/**
 * The same request for callers that hold the id as taskId.
 */
export const getWorkApplyDetail = ({ taskId }: { taskId: ServiceId }) =>
  getDisinfectionTaskEmergencyDetail({ id: taskId });

export const assignDisinfectionTask = (body: { disinfectionCompanyId: ServiceId; taskId: ServiceId }) =>
  http.put('/qv-api/corp/disinfection/assignTask', body);

const companyListPath = '/qv-api/common/disinfection/company/list/simple';

/** Which companies are asked for. */
interface CompanyParams {
  enable: boolean;
  filterNoEmployee: boolean;
}

/**
 * Two hooks load through this under different keys: useDisinfectionFirms and
 * useDisinfectionCompanyList. Refreshing disinfectionKeys.companies reaches only the first.
 */
export const getDisinfectionFirmList = (params: CompanyParams) =>
  http.get<DisinfectionCompany[]>(companyListPath, { params });

/** The companies that can take a task. */
export const useDisinfectionFirms = () =>
  useQuery({
    queryKey: [disinfectionKeys.companies],
    // The conditions are fixed, so the key can do without them. Should one become variable, it has
    // to join the key, or different lists would share one cache entry.
    queryFn: async () => (await getDisinfectionFirmList({ enable: true, filterNoEmployee: true })) ?? [],
  });

export const getDisinfectionFirmDetail = (params: { id: ServiceId }) =>
  http.get<DisinfectionCompanyArchive>('/qv-api/common/disinfection/company/detail', { params });

export const getDisinfectionFirmServiceScope = (params: { id: ServiceId }) =>
  http.get<DisinfectionServiceScope>('/qv-api/common/disinfection/company/service-scope', {
    params,
  });

export const getSuspendReasonList = () =>
  http.get<string[]>('/qv-api/common/disinfection/config/suspend-reason');

export const suspendDisinfectionTask = (body: {
  taskId: number;
  reasonInfo: { reason: string; otherReason?: string };
}) => http.put('/qv-api/disinfection/task/suspend', body);

/** `arriveTime` is UTC. */
interface ArrivalBody {
  taskId: ServiceId;
  arriveTime: string;
}

/**
 * A restart needs a time of arrival too, so it shares its body with updateDisinfectionArriveTime
 * and differs in the path.
 */
export const restartDisinfectionTask = (body: ArrivalBody) =>
  http.put('/qv-api/disinfection/task/restart', body);

export const updateDisinfectionArriveTime = (body: ArrivalBody) =>
  http.put('/qv-api/disinfection/task/arrive-time', body);

/**
 * Saves the answer to a single item, which is found by task, worksheet and item together. Images
 * are sent by their ids, so they must have been given one before this call.
 */
export const updataScoreItem = (
  body: ItemAnswer & {
    taskId: ServiceId;
    worksheetId: ServiceId;
    taskWorksheetItemId: ServiceId;
    itemImages: ServiceId[];
  },
) => http.put<ScoringResult>('/qv-api/disinfection/task/item/scoring', body);

/**
 * "wait" has no entry and falls back on companyIssueList in getIssuePage. The undefined in the
 * type makes the compiler insist on such a fallback.
 */
const issuePaths: Record<string, string | undefined> = {
  allIssue: paths.companyAllIssueList,
  allIssueCorpPage: paths.issueCorpPage,
};

/** Who looks at the issues: "wait" and "allIssue" a disinfection company, "allIssueCorpPage" brand staff. */
export type IssuePageType = 'wait' | 'allIssue' | 'allIssueCorpPage';

type IssueParams = { pageType?: IssuePageType } & Record<string, unknown>;

/**
 * Loads one page of issues; a missing or unlisted pageType gets the waiting ones. The pageNo
 * stands after the spread and wins over one in params: { pageType: 'allIssue', pageNo: 5 } asked
 * for page 2 posts pageNo 2 to companyAllIssueList. The pageType is sent along in the body.
 */
export const getIssuePage = async (params: IssueParams, pageNo = 1) => {
  const path = issuePaths[params.pageType ?? ''] ?? paths.companyIssueList;
  return (await http.post<Page<DisinfectionIssue>>(path, { ...params, pageNo }))?.data ?? [];
};

/**
 * The options are spread first, so a caller can set enabled or staleTime but cannot replace the
 * key, the loader or the paging. Each set of params has pages of its own in the cache.
 */
export const useQueryIssueList = ({
  params,
  ...options
}: { params: IssueParams } & Partial<
  UseInfiniteQueryOptions<DisinfectionIssue[], Error, InfiniteData<DisinfectionIssue[]>, QueryKey, number>
>) =>
  useInfiniteQuery({
    ...options,
    queryKey: [disinfectionKeys.issues, params],
    queryFn: ({ pageParam }) => getIssuePage(params, pageParam),
    initialPageParam: 1,
    getNextPageParam: untilEmpty,
  });

/**
 * While the taskId is not known yet, enabled holds the request back. The id is in the key, so the
 * issues of two reports are not mixed up.
 */
export const useQueryIssueListByReport = (taskId?: ServiceId) =>
  useQuery({
    queryKey: [disinfectionKeys.issuesOfReport, taskId],
    queryFn: async () =>
      (await http.get<DisinfectionIssue[]>(paths.issueListByReport, { params: { taskId } })) ?? [],
    enabled: taskId !== undefined,
  });

/**
 * The body for passing as well as for rejecting; the two hooks below differ only in the path they
 * give to useAudit.
 */
export interface RectificationAudit {
  operateAction: IssueAction;
  /** Of the issue. */
  id: ServiceId;
  remark?: string;
  images: ServiceId[];
}

const useAudit = (path: string, options?: MutationOptions<unknown, RectificationAudit>) =>
  useMutation({
    ...options,
    // Copying data into a new object turns a null or missing one into {}, so onSuccess gets an
    // object even when the service has nothing to say.
    mutationFn: async (audit) => ({ ...(await http.post(path, audit, { rawRes: true })).data }),
  });

export const usePassRectification = (options?: MutationOptions<unknown, RectificationAudit>) =>
  useAudit(paths.passRectification, options);

export const useRejectRectification = (options?: MutationOptions<unknown, RectificationAudit>) =>
  useAudit(paths.rejectRectification, options);

/** A configured list of choices, with "其他" as the last one. */
export const useDisinfectionConfigByKey = (key: string) =>
  useQuery({
    queryKey: ['disinfectionConfigByKey', key],
    queryFn: async () => {
      const entry = await http.get<{ value: string }>(
        `/qv-api/common/disinfection/config/find-by-key/${key}`,
      );
      // The value is a list written as JSON text. Text that cannot be parsed throws here, and the
      // query ends in its error state.
      const choices: string[] | null = JSON.parse(entry?.value ?? '');
      // A stored ["a","b"] becomes ["a","b","其他"], and a stored null becomes ["其他"], so there is
      // at least one choice.
      return { key, value: [...(choices ?? []), '其他'] };
    },
  });

/**
 * Here the options are spread last and win over the key and the loader where they name them, the
 * other way round than in useQueryIssueList.
 */
export const useDisinfectionCompanyList = ({
  params,
  ...options
}: QueryOptions<DisinfectionCompany[]> & { params: CompanyParams }) =>
  useQuery({
    queryKey: ['disinfectionCompanyList', params],
    queryFn: async () => (await getDisinfectionFirmList(params)) ?? [],
    ...options,
  });

/** For brand staff, who name the shop and the company. */
export const useCorpExigencyReported = (options?: MutationOptions<unknown, ExigencyReportedBody>) =>
  usePost('/qv-api/corp/disinfection/task/exigency-reported', options);

/** For everybody else. */
export const useShopExigencyReported = (options?: MutationOptions<unknown, ExigencyReportedBody>) =>
  usePost('/qv-api/shop/disinfection/task/exigency-reported', options);

/**
 * The mutationFn stands after the options, so callbacks such as onSuccess are kept while the
 * request itself stays fixed.
 */
export const useRejectEmergencyDisinfection = (
  options?: MutationOptions<unknown, { taskId: ServiceId; reasonInfo: { reason: string; remark: string } }>,
) =>
  useMutation({
    ...options,
    mutationFn: (body) => http.put(paths.rejectEmergencyDisinfection, body),
  });
