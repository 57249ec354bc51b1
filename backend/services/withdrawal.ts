/*
 * Withdraws a self-check, through the strategy module where that succeeds and otherwise by noting
 * its id in a shared set.
 */
import { body, give, Refusal, service } from '../service';
import { withdrawSelfTask } from '../strategy/selfTasks';

export const routes = service();

/** The self-checks that were withdrawn; task lists leave them out. */
export const withdrawnTasks = new Set<string>();

routes.post('/jx-api/shop/task/self/revocation', async (c) => {
  // The set holds strings, so 12 and "12" are one task.
  const taskId = String((await body<{ taskId: number | string }>(c, 'taskId')).taskId);
  if (withdrawSelfTask(c.get('user'), taskId)) return give(c, true);
  if (withdrawnTasks.has(taskId)) throw new Refusal('任务已撤回，请刷新列表');
  withdrawnTasks.add(taskId);
  return give(c, true);
});
