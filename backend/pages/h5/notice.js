/** Shows the announcement that the app opened, in place of everything else. */
import { login } from './login.js';

const showNotice = async () => {
  const [path, query] = location.hash.slice(1).split('?');
  if (path !== '/notice/detail') return;
  const answer = await fetch(`/qv-api/announcement/detail?${query}`, {
    headers: { 'User-Token': login?.BRK_VRANE_H5_TOKEN_V1 ?? '' },
  });
  const { result } = await answer.json();
  const notice = document.createElement('article');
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
