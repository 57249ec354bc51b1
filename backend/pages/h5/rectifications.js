/** Lists what a shop has to put right, or what waits for a decision of brand staff, in place of everything else. */
import { call, listen, send } from './bridge.js';
import { ask } from './login.js';

/**
 * A prefix: the same address followed by '/shop' opens the shop's own list.
 */
const base = '/tasks/pollingAbarbeitung/paTaskList';

/**
 * Text first, then children: setting textContent later would remove the children.
 */
const element = (name, content, children = []) => {
  const made = Object.assign(document.createElement(name), { textContent: content });
  made.append(...children);
  return made;
};

const button = (label, onclick) => Object.assign(element('button', label), { onclick });

/** The shop answers on a screen of the app, which tells this page when it has. */
const answer = (issue) =>
  button('整改反馈', () => {
    // Picks out what the feedback screen is given, with issueId renamed to id. The outcome is not
    // awaited here; a 'refresh' message brings it.
    const { issueId: id, shopId, patrolTaskTypeSub, submitedUserName, rectifyMustUpload } = issue;
    const message = {
      type: 'feedback',
      id,
      shopId,
      patrolTaskTypeSub,
      submitedUserName,
      rectifyMustUpload,
    };
    call('navigator', 'push', { pathname: 'TaskFeedback', message });
  });

/**
 * The verb completes the address: 'reject' posts to '/jx-api/common/issue/rejectRectification'.
 */
const decide = (label, verb, { issueId: id }) =>
  button(label, async () => {
    const { code, msg } = await ask(`/jx-api/common/issue/${verb}Rectification`, { id });
    // Loads the list anew. Success passes no notice, so the number of items is shown; otherwise
    // the service's message takes its place.
    await show(code === 200 ? undefined : msg);
    send({ action: 'refreshRectificationTaskList' });
  });

/**
 * From the names in the page's address to those of the service; a name not listed here is passed
 * on as it is.
 */
const kinds = {
  SelfPolling: 'SELF',
  AIPolling: 'AI',
  Normal: 'NORMAL',
  Video: 'VIDEO',
};

/**
 * Returns the issues along with a function that makes the buttons for one of them, so show need
 * not know who is looking.
 */
const load = async (path, query) => {
  if (path.endsWith('/shop')) {
    const { result } = await ask('/qv-api/shop-owner/task/today/rectification/list', {
      shopId: query.get('shopId'),
    });
    return { issues: result ?? [], actions: (issue) => [answer(issue)] };
  }
  // NormalType goes first; pollingType counts only when it is absent. 'AIPolling' is sent as 'AI'.
  const type = query.get('NormalType') ?? query.get('pollingType');
  const { result } = await ask('/qv-api/shop-owner/task/all/rectification/list', {
    status: 'AUDITING',
    patrolTaskTypeSub: kinds[type] ?? type,
  });
  const actions = (issue) => [decide('驳回', 'reject', issue), decide('审核通过', 'pass', issue)];
  return { issues: result ?? [], actions };
};

/**
 * Serves the first display and every reload, reading the address afresh each time; on other
 * addresses it leaves the page alone.
 */
const show = async (notice) => {
  // Without a '?' the query is undefined, which URLSearchParams takes as empty.
  const [path, query] = location.hash.slice(1).split('?');
  if (!path.startsWith(base)) return;
  const { issues, actions } = await load(path, new URLSearchParams(query));
  const rows = issues.map((issue) =>
    element('li', `${issue.shopId} ${issue.shopName}：${issue.workSheetItemName}`, [
      element('div', '', actions(issue)),
    ]),
  );
  const list = element('article', '', [
    element('p', notice ?? `共 ${issues.length} 项`),
    element('ul', '', rows),
  ]);
  document.body.replaceChildren(list);
};

listen(async ({ data }) => {
  if (data?.type !== 'refresh') return;
  // Waits until the new list stands before telling the app to refresh its own.
  await show('已刷新');
  send({ action: 'refreshRectificationTaskList' });
});
show();
