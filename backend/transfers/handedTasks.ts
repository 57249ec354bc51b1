import dayjs from 'dayjs';
import { shops } from '../samples/shops';
import { Refusal } from '../service';

/** A patrol task that can go from one inspector to another. */
export interface HandedTask {
  taskId: number;
  taskName: string;
  /** "NORMAL", "DIAGNOSTIC" and the other sub-types of a patrol. */
  taskSubType: string;
  shopId: string;
  inspectorId: number;
  /** In the words of its service. */
  taskStatus: string;
  beginTime: Date;
  expiredTime: Date;
  /** The diagnosis from which it came. */
  diagnosisId?: number;
}

const tasks: HandedTask[] = [];
let lastId = 60_000;

type NewTask = Pick<HandedTask, 'taskName' | 'taskSubType' | 'shopId' | 'inspectorId' | 'taskStatus'> &
  Partial<HandedTask>;

export const addHandedTask = (task: NewTask) => {
  const added: HandedTask = {
    taskId: ++lastId,
    beginTime: dayjs().startOf('day').toDate(),
    expiredTime: dayjs().add(3, 'day').endOf('day').toDate(),
    ...task,
  };
  tasks.push(added);
  return added;
};

export const findHandedTask = (taskId: unknown) => {
  const task = tasks.find((each) => String(each.taskId) === String(taskId));
  if (!task) throw new Refusal('任务不存在');
  return task;
};

export const shopOf = ({ shopId }: HandedTask) => {
  const { shopName } = shops.find((shop) => shop.shopId === shopId) ?? { shopName: '' };
  return { shopId, shopName };
};
