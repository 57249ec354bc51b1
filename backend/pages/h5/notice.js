/** Shows the announcement that the app opened, in place of everything else. */
import { ask } from './login.js';

const showNotice = async () => {
  // '#/notice/detail?id=3' splits into the path '/notice/detail' and the query 'id=3', which goes
  // to the service unchanged.
  const [path, query] = location.hash.slice(1).split('?');
  if (path !== '/notice/detail') return;
  const { result } = await ask(`/qv-api/announcement/detail?${query}`);
  const notice = document.createElement('article');
  // The keys are tag names and their order is the order on the page; without a result only the
  // fallback title has text.
  for (const [name, text] of Object.entries({
    h1: result?.title ?? '通知不存在',
    small: result?.startTime,
    p: result?.content,
  })) {
    notice.append(Object.assign(document.createElement(name), { textContent: text ?? '' }));
  }
  document.body.replaceChildren(notice);
};
showNotice();
