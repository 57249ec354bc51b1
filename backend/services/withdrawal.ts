import { body, give, Refusal, service } from '../service';

export const routes = service();

/** The tasks that were withdrawn; task lists leave them out. */
export const withdrawnTasks = new Set<string>();

for (const path of [
  '/jx-api/shop/task/self/revocation',
  '/jx-api/supplier/task/revocation-base-task',
  '/jx-api/corp/task/revocation-base-task',
]) {
  routes.post(path, async (c) => {
    const taskId = String((await body<{ taskId: number | string }>(c, 'taskId')).taskId);
    if (withdrawnTasks.has(taskId)) throw new Refusal('任务已撤回，请刷新列表');
    withdrawnTasks.add(taskId);
    return give(c, true);
  });
}
