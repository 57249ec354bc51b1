import { lastMonth } from '@/task/daySpan';
import type { ServiceId } from '@/task/types';
import type { IssuePageType } from '../disinfectionApi';
import type { DisinfectionType } from '../disinfectionEnums';
import type { IssueStatus } from '../types';

/** The filter of a list of issues, as the service takes it. */
export interface IssueListFilter {
  count: true;
  pageSize: number;
  pageType: IssuePageType;
  status?: IssueStatus;
  /** In UTC. */
  startDate: string;
  endDate: string;
  workSheetId?: ServiceId;
  disinfectionType?: DisinfectionType;
  keyWord?: string;
  /** Only what this user has raised. */
  disinfectionUserId?: ServiceId;
}

/** The last month, and but for the company's own duties what waits for an audit. */
export const initialIssueFilter = (pageType: IssuePageType): IssueListFilter => ({
  count: true,
  pageSize: 10,
  pageType,
  status: pageType === 'wait' ? undefined : 'WAIT_AUDIT',
  ...lastMonth(),
});
