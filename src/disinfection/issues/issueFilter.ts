import type { ServiceId } from '@/task/types';
import type { IssuePageType } from '../disinfectionApi';
import type { DisinfectionType } from '../disinfectionEnums';
import type { IssueStatus } from '../types';

/** The filter of a list of issues, but for its days, as the service takes it. */
export interface IssueListFilter {
  count: true;
  pageSize: number;
  pageType: IssuePageType;
  status?: IssueStatus;
  workSheetId?: ServiceId;
  disinfectionType?: DisinfectionType;
  keyWord?: string;
  /** Only what this user has raised. */
  disinfectionUserId?: ServiceId;
}

/** What waits for an audit, and all of the company's own duties. */
export const initialIssueFilter = (pageType: IssuePageType): IssueListFilter => ({
  count: true,
  pageSize: 10,
  pageType,
  status: pageType === 'wait' ? undefined : 'WAIT_AUDIT',
});
