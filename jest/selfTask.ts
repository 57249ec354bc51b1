import type { SelfCheckItem, SelfTaskDetail, SelfWorksheet } from '@/task/types';
import { playServices } from './services';

/** A required check item that has passed. */
export const item = (taskWorksheetItemId: number, more?: Partial<SelfCheckItem>): SelfCheckItem => ({
  taskWorksheetItemId,
  actionType: 'JUDGE',
  accentedTermTags: ['NECESSARY'],
  shopCheckContent: { normalFlag: true },
  ...more,
});

/** A worksheet with one answered item, whose id is ten times its own. */
export const sheet = (worksheetId: number, more?: Partial<SelfWorksheet>): SelfWorksheet => ({
  worksheetId,
  name: `检查表${worksheetId}`,
  worksheetType: 'SELF',
  submitted: false,
  taskDeadline: '2030-01-01T00:00:00Z',
  categories: [{ items: [item(worksheetId * 10)] }],
  ...more,
});

export const submitted = (worksheetId: number) => sheet(worksheetId, { submitted: true });

type Fault = (take: () => void) => unknown;

/** A service that keeps one task. `faults` are what happens to the next requests of a path. */
export const keepTask = (worksheets: SelfWorksheet[], more?: Partial<SelfTaskDetail>) => {
  const task: SelfTaskDetail = {
    id: 7,
    taskStatus: 'IN_PROGRESS',
    end: '2030-01-01T00:00:00Z',
    worksheets,
    ...more,
  };
  const faults: Record<string, Fault[]> = {};
  const sent = playServices(({ path, query, body }) => {
    const name = path.replace('/qv-api/shop/self-task/', '');
    const take = () => {
      const { worksheetId } = (body ?? {}) as { worksheetId?: number };
      task.worksheets = task.worksheets?.map((each) =>
        each.worksheetId === worksheetId ? { ...each, submitted: name === 'worksheet/submit' } : each,
      );
      if (name === 'submit') task.taskStatus = 'COMPLETED';
    };
    const fault = faults[name]?.shift();
    if (fault) return fault(take);
    take();
    if (name === 'detail') return { code: 200, data: { ...structuredClone(task), id: Number(query.taskId) } };
    return { code: 200, data: path.includes('shopTime') ? { lastTime: '22:00' } : true };
  });
  return {
    faults,
    /** The changes that were sent, in their order. */
    changes: () =>
      sent
        .filter(({ method, path }) => method === 'POST' && path.includes('/self-task/'))
        .map(({ path, body }) => [path.replace('/qv-api/shop/self-task/', ''), body]),
  };
};

export const refuse = (message: string) => () => ({ code: 400, message });

/** The service does what it is asked, and its reply gets lost. */
export const loseReply: Fault = (take) => {
  take();
  throw new TypeError('Failed to fetch');
};
