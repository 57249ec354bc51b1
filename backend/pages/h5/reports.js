/** Names the task whose report the app opened. */
import { call } from './bridge.js';

const kinds = { '/patrol/reportdetail': '巡检报告', '/self/reportdetail': '自检报告' };

const showReport = () => {
  const [path, query] = location.hash.slice(1).split('?');
  const heading = document.getElementById('report');
  // Undefined for any other address, which hides the heading and leaves the app's title alone.
  const kind = kinds[path];
  heading.hidden = !kind;
  if (!kind) return;
  // '#/self/reportdetail?taskId=12' reads '自检报告 12'.
  heading.textContent = `${kind} ${new URLSearchParams(query).get('taskId')}`;
  call('header', 'setNavbar', { title: kind });
};
window.addEventListener('hashchange', showReport);
showReport();
