/*
 * Lists the issues raised by disinfection tasks and takes feedback on them and the verdicts of
 * their audits. Lists start from the issues `issuesFor` gives for the user, are filtered and
 * sorted by last change, and are then paged. Audits and feedback go through their pictures before
 * they touch the issue.
 */
import { issueOf } from '../disinfection/answers';
import { audit, feedBack, type Issue, issuesFor, issuesOf } from '../disinfection/issues';
import { findTask } from '../disinfection/tasks';
import { fileOf } from '../files';
import { body, give, isBetween, pageOf, query, service } from '../service';

export const routes = service();

interface Filters {
  pageNo: number;
  pageSize: number;
  status?: string;
  startDate?: string;
  endDate?: string;
  shopIds?: string[];
  workSheetId?: number;
  disinfectionType?: string;
  keyWord?: string;
  disinfectionUserId?: number;
}

/**
 * The conditions must hold together, and a filter that is missing, empty or zero lets any issue
 * pass. Sheet and user ids are made numbers because the stored ones are compared strictly.
 */
const isMatching = ({ task, sheet, item, ...issue }: Issue, filters: Filters) =>
  (!filters.status || issue.status === filters.status) &&
  isBetween(issue.createTime, filters.startDate, filters.endDate) &&
  (!filters.shopIds?.length || filters.shopIds.includes(task.shopId)) &&
  (!filters.workSheetId || sheet.worksheetId === Number(filters.workSheetId)) &&
  (!filters.disinfectionType || task.type === filters.disinfectionType) &&
  (!filters.keyWord || item.worksheetItemContent.includes(filters.keyWord)) &&
  (!filters.disinfectionUserId || issue.creator.id === Number(filters.disinfectionUserId));

/**
 * An issue without any process step yet counts as last changed when it was created.
 */
const lastChange = ({ createTime, processes }: Issue) => processes.at(-1)?.createTime ?? createTime;

const lists: Record<string, (issue: Issue) => boolean> = {
  '/qv-api/disinfection/issue/disinfection-company-page-wait': ({ status }) => status === 'WAIT_AUDIT',
  '/qv-api/disinfection/issue/disinfection-company-page': () => true,
  '/qv-api/corp/disinfection/issue/corp-page': () => true,
};
for (const [path, isListed] of Object.entries(lists)) {
  routes.post(path, async (c) => {
    const filters = await body<Filters>(c, 'pageNo', 'pageSize');
    // Puts the latest change first. The times are compared as text, which works while they share
    // one sortable format; `filter` has made a new array, so sorting leaves the source in its
    // order.
    const found = issuesFor(c.get('user'))
      .filter((issue) => isListed(issue) && isMatching(issue, filters))
      .sort((one, other) => lastChange(other).localeCompare(lastChange(one)));
    // Paging comes before `issueOf`, so only the rows on the page are converted while the total
    // still counts the matches.
    const page = pageOf(found, filters);
    return give(c, { ...page, data: page.data.map((issue) => issueOf(c, issue)) });
  });
}

routes.get('/qv-api/common/disinfection/issue/listByReport', (c) =>
  give(
    c,
    issuesOf(findTask(c.get('user'), query(c, 'taskId').taskId)).map((issue) => issueOf(c, issue)),
  ),
);

const audits = { passRectification: true, rejectRectification: false };
for (const [call, isPassed] of Object.entries(audits)) {
  routes.post(`/qv-api/common/disinfection/issue/${call}`, async (c) => {
    const sent = await body<{ id: number; operateAction: string; remark?: string; images: string[] }>(
      c,
      'id',
      'operateAction',
      'images',
    );
    // The result is not used: the loop runs ahead of `audit` so that an id on which `fileOf`
    // throws leaves the issue as it was.
    for (const id of sent.images) fileOf(c, id);
    audit(c.get('user'), sent, isPassed);
    return give(c, true);
  });
}

/** The same call takes the feedback to the issues of patrols and self-checks, which are another service's. */
routes.post('/qv-api/shop-owner/task/all/rectification/submit-rectification', async (c, next) => {
  const sent = await body<{ id: number; patrolTaskTypeSub?: string; text?: string; images: string[] }>(
    c,
    'id',
    'images',
  );
  // A call without a type is passed on as well. `id` and `images` are checked before this, so a
  // call lacking them is refused whichever service it is meant for.
  if (!sent.patrolTaskTypeSub?.endsWith('DISINFECTION')) return next();
  for (const id of sent.images) fileOf(c, id);
  feedBack(c.get('user'), sent.id, { remark: sent.text, images: sent.images });
  return give(c, true);
});
