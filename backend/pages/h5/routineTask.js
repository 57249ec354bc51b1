/** Shows the routine task that the app opened, with the reports on it. */
import { call } from './bridge.js';
import { ask } from './login.js';

/**
 * The position is the taskStatus, 0 being '待确认', so the order must stay; the list of tasks reads
 * it too.
 */
export const states = ['待确认', '进行中', '已拒绝', '已完成', '已终止', '已延期'];

const load = async (taskUserId) =>
  (await ask(`/qv-api/common/routine/task/detail?taskUserId=${taskUserId}`)).result;

const showTask = async () => {
  const box = document.getElementById('routine');
  // Takes digits only; on any other address nothing is asked and the box is just emptied.
  const taskUserId = /^#\/tasks\/detail\/(\d+)/.exec(location.hash)?.[1];
  const task = taskUserId && (await load(taskUserId));
  // Cleared after loading, so the old task stays visible until the new one is there.
  box.replaceChildren();
  if (!task) return;
  call('header', 'setNavbar', { title: '任务详情' });
  const lines = [
    `${task.taskTitle}（${states[task.taskStatus]}，${task.scheduleValue}%）`,
    task.taskInfo,
    task.reason && `拒绝理由：${task.reason}`,
    ...task.reports.map(({ userName, progress, remark = '', fileNames }) =>
      [userName, `${progress}%`, remark, ...fileNames].join(' '),
    ),
  ];
  // Drops lines without text, such as the reason of a task that has none.
  for (const textContent of lines.filter(Boolean))
    box.append(Object.assign(document.createElement('p'), { textContent }));
};
window.addEventListener('hashchange', showTask);
showTask();
