/** Patrols that a test has for itself. */
import { randomUUID } from 'node:crypto';
import type { APIRequestContext } from '@playwright/test';
import { openLogin } from './logIn';

interface Patrol {
  id: number;
  taskName: string;
  hasSigned: boolean;
  displayStatus: string;
}

/** Gives a user a patrol like one of the samples, under a name that no other has. */
export const addPatrol = async (
  request: APIRequestContext,
  account: string,
  sample: string,
  name = `${sample} ${randomUUID().slice(0, 8)}`,
) => {
  const added = await request.post('/dev/patrol', { form: { account, sample, name } });
  return { name, taskId: Number(new URL(added.url()).searchParams.get('taskId')) };
};

/** The user's open patrols of this name, as the service lists them. */
export const patrolsOf = async (request: APIRequestContext, account: string, name: string) => {
  const answer = await request.post('/qv-api/corp/app/task/list/uncomplate', {
    data: { queryType: 'PATROL_TASK' },
    headers: { 'User-Token': await openLogin(request, account) },
  });
  const groups: { taskResponse: { items: Patrol[] }[] }[] = (await answer.json()).data;
  const items = groups.flatMap(({ taskResponse }) => taskResponse).flatMap((task) => task.items);
  return items.filter(({ taskName }) => taskName === name);
};
