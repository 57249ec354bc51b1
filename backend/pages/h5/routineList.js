/** Lists the user's routine tasks in place of everything else; each leads to its own page. */
import { call } from './bridge.js';
import { ask, login } from './login.js';
import { states } from './routineTask.js';

const load = async () => {
  // Only this role narrows the list to the shop of the login; others send an empty shopId.
  const shopId = login?.BRK_VRANE_H5_ROLE_V1 === '2' ? login.BRK_VRANE_H5_SHOP_ID_V1 : '';
  return (await ask(`/qv-api/common/routine/task/list?shopId=${shopId}`)).result ?? [];
};

const showList = async () => {
  const list = document.getElementById('routines');
  // Accepts '#/tasks/list' and '#tasks/list?a=1' but not '#/tasks/list2'.
  const isAsked = /^#\/?tasks\/list(\?|$)/.test(location.hash);
  // Swaps the views: when asked for, the list shows and its siblings hide, otherwise the reverse.
  // It must run before the return, or leaving the list would not bring the rest back.
  for (const part of document.body.children) part.hidden = (part === list) !== isAsked;
  if (!isAsked) return;
  call('header', 'setNavbar', { title: '任务中心' });
  const links = (await load()).map(({ taskUserId, taskTitle, taskStatus }) =>
    Object.assign(document.createElement('a'), {
      href: `#/tasks/detail/${taskUserId}`,
      textContent: `${taskTitle}（${states[taskStatus]}）`,
    }),
  );
  list.replaceChildren(...(links.length ? links : ['暂无任务']));
};
window.addEventListener('hashchange', showList);
showList();
