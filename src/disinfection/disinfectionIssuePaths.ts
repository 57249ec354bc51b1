/**
 * Keeps the paths for issues and for rejecting an emergency request; disinfectionApi imports them
 * together and picks among the first three by page type.
 */
export const companyIssueList = '/qv-api/disinfection/issue/disinfection-company-page-wait';
/**
 * Differs from the path above only in lacking the ending "-wait".
 */
export const companyAllIssueList = '/qv-api/disinfection/issue/disinfection-company-page';
export const issueCorpPage = '/qv-api/corp/disinfection/issue/corp-page';
export const issueListByReport = '/qv-api/common/disinfection/issue/listByReport';
export const passRectification = '/qv-api/common/disinfection/issue/passRectification';
export const rejectRectification = '/qv-api/common/disinfection/issue/rejectRectification';
export const rejectEmergencyDisinfection = '/qv-api/corp/disinfection/reject';
