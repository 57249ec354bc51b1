import { useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from '@/shell/http/HTTPClient';
import type { KeyedOptions, MutationOptions } from '@/task/taskApi/options';
import { usePost } from '@/task/taskApi/usePost';
import type { Page, ServiceId } from '@/task/types';
import { strategyTaskPaths } from '@/task/vocabulary/strategyTaskPaths';
import type { SignPoint, SignShopInfo } from '../checkoutKit/checkoutState';

const loadPage = <Row>(path: string, filters: object) => http.post<Page<Row>>(path, filters);

/** The reports that the auditor has handled. */
export const getReportListBySelf = <Report>(filters: object) =>
  loadPage<Report>('/jx-api/supplier/app/patrolReport/list-by-user', filters);

/** The reports of the shops in the auditor's charge. */
export const getReportListByManger = <Report>(filters: object) =>
  loadPage<Report>('/jx-api/supplier/app/patrolReport/list', filters);

export const getSecondAuditShopTaskList = <Task>(filters: object) =>
  loadPage<Task>('/jx-api/supplier/patrol/task-center/list-by-shop', filters);

export const useSecondAuditShopInfo = ({
  params: { shopId },
  ...options
}: KeyedOptions<SignShopInfo | null, { shopId?: ServiceId }>) =>
  useQuery({
    ...options,
    queryFn: () => orNull(http.get<SignShopInfo>('/jx-api/supplier/queryShopInfo', { params: { shopId } })),
  });

interface AuditSignRecord extends SignPoint {
  taskId: ServiceId;
  image: ServiceId;
  /** In metres, with four decimals. */
  distance: string;
}

interface AuditReport {
  taskId: ServiceId;
  summary?: string;
  notFilledItemHandleType?: string;
}

export const useSecondAuditTaskSignIn = (options?: MutationOptions<unknown, AuditSignRecord>) =>
  usePost('/jx-api/supplier/task/patrol/sign-in', options);

export const useSecondAuditSignOut = (options?: MutationOptions<unknown, AuditSignRecord>) =>
  usePost('/jx-api/supplier/task/patrol/sign-out', options);

export const useSubmitSecondReport = (options?: MutationOptions<unknown, AuditReport>) =>
  usePost(strategyTaskPaths.strategySecondSubmitPatrolTask, options);
