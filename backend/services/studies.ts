/*
 * Serves the studies that rectifications bring with them: the open ones of a shop, the people and
 * projects of one issue, the address of the study page, and the call with which that page marks a
 * study as read. Two further routes answer the details of an issue itself, one in an older shape
 * built here and one built on newRowOf. Nothing is stored here: the handlers look up issues and
 * studies in the rectifications module, passing the logged-in user along, and only reshape what
 * comes back.
 */
import type { Context } from 'hono';
import { filesOf } from '../files';
import { shopOf } from '../patrolTasks';
import {
  findRectification,
  findStudy,
  finishStudy,
  openStudies,
  type Rectification,
} from '../rectifications';
import { body, give, originOf, query, service } from '../service';
import { newRowOf } from './rectifications';

export const routes = service();

/** What staff has to learn for the shop's rectifications. */

/** In the main service's numbers. */
const stepTypes: Partial<Record<Rectification['steps'][number]['operateAction'], number>> = {
  FEED_BACK: 0,
  REJECTED: 1,
  AUDITED: 2,
  CREATED: 3,
};

/**
 * The shop's fields are spread first, so a field named below wins over one of the same name. A
 * step whose action is missing from stepTypes gets an undefined type; a CREATED step gets 3.
 */
const oldIssueOf = (c: Context, issue: Rectification) => ({
  ...shopOf(issue),
  worksheetName: '门店检查表',
  worksheetCategoryName: '食品安全',
  accentedTermTags: issue.tags ?? [],
  worksheetItemName: issue.item,
  reasons: issue.reasons,
  otherReason: issue.otherReason,
  itemRemark: issue.remark,
  list: issue.steps.map((step) => ({
    type: stepTypes[step.operateAction],
    submitedName: step.operatorName,
    submitTime: step.createTime,
    issueRemark: step.remark,
    issueImages: filesOf(c, step.images),
  })),
});

// Both prefixes get the same handlers, so a change inside the loop reaches both. The routes below
// the loop exist under one prefix only.
for (const family of ['/qv-api', '/jx-api']) {
  routes.post(`${family}/shop/app/patrol/issue/user-study-detail`, async (c) => {
    const { shopId } = await body<{ shopId: string }>(c, 'shopId');
    return give(
      c,
      openStudies(c.get('user'), shopId).map(({ issue, study }) => ({
        id: study.id,
        studyProjectName: study.project,
        studyStatus: study.status,
        worksheetItemName: issue.item,
        patrolIssuesReportId: issue.id,
      })),
    );
  });

  const lists = `${family}/common/patrol/issue/study`;
  routes.get(`${lists}/user-study-list`, (c) => {
    const { studies } = findRectification(c.get('user'), query(c, 'id').id);
    return give(
      c,
      studies.map(({ nickname, project, status }) => ({ nickname, studyProjectName: project, status })),
    );
  });
  routes.get(`${lists}/user-study-project-list`, (c) => {
    const { studies } = findRectification(c.get('user'), query(c, 'id').id);
    // An issue can hold studies of several people. The list above shows them all, while this one
    // keeps the caller's own and adds the id that user-study asks for.
    const own = studies.filter(({ userId }) => userId === c.get('user').id);
    return give(
      c,
      own.map(({ id, project }) => ({ id, studyProjectName: project })),
    );
  });

  routes.post(`${family}/shop/patrol/issue/user-study`, async (c) => {
    const { userStudyDetailId } = await body<{ userStudyDetailId: number }>(c, 'userStudyDetailId');
    const { id, project } = findStudy(c.get('user'), userStudyDetailId);
    // The path starts with a slash, so only the origin of the base address is kept.
    // URLSearchParams escapes the project name, which may hold characters that an address can't
    // carry as they are.
    const address = new URL('/h5/study.html', originOf(c));
    address.search = String(new URLSearchParams({ id: String(id), project }));
    return give(c, address.href, 'data');
  });
}

/** The page of a study tells that it was read. */
routes.post('/qv-api/study/finish', async (c) => {
  // The id is typed as a string here and as a number in user-study; findStudy is handed both.
  const { id } = await body<{ id: string }>(c, 'id');
  finishStudy(findStudy(c.get('user'), id));
  return give(c, true);
});

routes.get('/qv-api/common/patrol/issues/detail-by-id', (c) =>
  give(c, oldIssueOf(c, findRectification(c.get('user'), query(c, 'id').id))),
);

routes.post('/jx-api/common/issue/detail', async (c) => {
  const issue = findRectification(c.get('user'), (await body<{ id: number }>(c, 'id')).id);
  return give(c, { ...newRowOf(c, issue), worksheetItemName: issue.item, reasons: issue.reasons });
});
