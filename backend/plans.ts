/*
 * Fills one shared list with sample plans while the module loads, and lets a plan's creator cancel
 * it. Cancelling changes the entry in place, so whoever reads the list sees it at once.
 */
import dayjs from 'dayjs';
import { findById, Refusal } from './service';
import { idOf } from './staff';

/** The plans by which shops are patrolled. */
interface Plan {
  id: number;
  name: string;
  status: 'WAIT_START' | 'PROCESS' | 'FINISHED' | 'CANCELED';
  type: 'NORMAL' | 'FOOD_SAFETY_NORMAL';
  /** 1 for patrols by video. */
  planType: number;
  createUser: number;
  createType: 'SINGLE' | 'BATCH';
  worksheetId: number;
  startDate: string;
  endDate: string;
}

export const planWorksheets = [
  '食品安全检查表',
  '服务质量检查表',
  '设备设施检查表',
  '红线问题检查表',
  '新品执行检查表',
].map((sheetName, index) => ({ id: 401 + index, sheetName }));

export const plans: Plan[] = [];

const day = (fromToday: number) => dayjs().add(fromToday, 'day').format('YYYY-MM-DD');

/**
 * The position restarts with each call and varies the fields, while id and number go on from the
 * list's length: the first waiting plan, after 21 running ones, is 7022.
 */
const addPlans = (status: Plan['status'], count: number, firstDay: number) => {
  const creators = [idOf('20001'), idOf('20001'), idOf('20014')];
  for (let position = 0; position < count; position += 1) {
    const isFood = position % 4 === 3;
    plans.push({
      id: 7001 + plans.length,
      name: `${isFood ? '食安线下稽核' : '到店巡检'}计划${plans.length + 1}`,
      status,
      type: isFood ? 'FOOD_SAFETY_NORMAL' : 'NORMAL',
      planType: position % 7 === 5 ? 1 : 0,
      createUser: creators[position % creators.length] ?? 0,
      createType: position % 6 === 1 ? 'BATCH' : 'SINGLE',
      worksheetId: planWorksheets[position % planWorksheets.length]?.id ?? 0,
      startDate: day(firstDay + (position % 5)),
      endDate: day(firstDay + (position % 5) + 6),
    });
  }
};
// Starts run from 5 days ago to yesterday and each plan ends 6 days after its start, so all of
// these include today.
addPlans('PROCESS', 21, -5);
addPlans('WAIT_START', 4, 3);
addPlans('FINISHED', 3, -30);

export const cancelPlan = (userId: number, id: unknown) => {
  const plan = findById(plans, id, '计划不存在');
  if (plan.createUser !== userId) throw new Refusal('只能取消自己创建的计划');
  // A finished plan keeps its status; cancelling a cancelled one again changes nothing.
  if (plan.status === 'FINISHED') throw new Refusal('计划已结束');
  plan.status = 'CANCELED';
};
