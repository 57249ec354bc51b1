import dayjs from 'dayjs';
import { isOpen, type PatrolTask } from '../patrolTasks';
import { shops } from '../samples/shops';
import type { SampleUser } from '../samples/users';
import { findById } from '../service';
import { isColleague, personOf, staff } from '../staff';

/** The weekly diagnoses of the main service, and those of the task service for the newer features. */

export type Generation = 'qv-api' | 'jx-api';

/** The levels, each with the points below which it ends. */
const levelEnds = { ORANGE: 35, RED: 80, YELLOW: 88, GREEN: 95, WHITE: Number.POSITIVE_INFINITY };
const levels = Object.keys(levelEnds) as (keyof typeof levelEnds)[];

/** The points of each shop, in the order of the shops; each week has brought one more. */
const points = [96.5, 91, 84.5, 61, 28, 75, 80, 35];

const weekCount = 12;

/** Weeks are counted back from the last whole one. */
const weekAt = (back: number) => {
  const monday = dayjs()
    .startOf('day')
    .subtract((dayjs().day() + 6) % 7, 'day')
    .subtract(back + 1, 'week');
  return { begin: monday.toDate(), end: monday.add(7, 'day').subtract(1, 'second').toDate() };
};

export const weeks = Array.from({ length: weekCount }, (_, back) => weekAt(back));

const diagnose = (week: number, shop: number) => {
  const { shopId, shopName } = shops[shop] ?? { shopId: '', shopName: '' };
  const score = (points[shop] ?? 0) - week;
  return {
    id: week * 100 + shop + 1,
    week,
    shop: { shopId, shopName },
    alarmLevel: levels.find((level) => score < levelEnds[level]) ?? 'WHITE',
    score,
    categoryScores: [
      { category: 'CUSTOMER_SATISFACTION', score: score * 0.65 },
      { category: 'PERSONNEL_MANAGEMENT', score: score * 0.25 },
      { category: 'STRATEGY_WORKS', score: shop === 3 ? 0 : score * 0.1 },
      { category: 'COST', score: 40 },
    ],
    /** Whom the diagnosis task went to. */
    sentTo: shop % 4 === 1 ? staff[0]?.id : undefined,
    /** The task itself; what stood here from the start has none. */
    patrol: undefined as PatrolTask | undefined,
  };
};

export type Diagnosis = ReturnType<typeof diagnose>;

const all = () => weeks.flatMap((_, week) => shops.map((_shop, index) => diagnose(week, index)));

const diagnoses: Record<Generation, Diagnosis[]> = { 'qv-api': all(), 'jx-api': all() };

const isDone = ({ patrol, week }: Diagnosis) => (patrol ? !isOpen(patrol) : week > 0);

export const findDiagnosis = (generation: Generation, id: unknown) =>
  findById(diagnoses[generation], id, '诊断不存在');

export interface Filters {
  start?: string;
  alarmLevel?: string | null;
  shopIds?: unknown;
  userId?: number | string | null;
  ids?: unknown[];
  filterUserId?: number | string;
  permissionType?: string;
}

const listOf = (value: unknown) => (Array.isArray(value) ? value : [value]).filter(Boolean).map(String);

/** The shops' diagnoses of the week in which a day lies; the latest week's for any later day. */
export const diagnosesOf = (generation: Generation, shopIds: string[], filters: Filters) => {
  const back = weeks.findIndex(({ begin }) => !dayjs(filters.start).endOf('day').isBefore(begin));
  const ids = listOf(filters.ids);
  const chosen = listOf(filters.shopIds);
  return diagnoses[generation].filter(
    ({ id, week, shop, alarmLevel }) =>
      (ids.length ? ids.includes(String(id)) : week === back) &&
      shopIds.includes(shop.shopId) &&
      (!filters.alarmLevel || alarmLevel === filters.alarmLevel) &&
      (!chosen.length || chosen.includes(shop.shopId)),
  );
};

/** Those that the service lists: the main service tells of alarms alone, and knows none for the two best levels. */
export const listedOf = (generation: Generation, shopIds: string[], filters: Filters) =>
  diagnosesOf(generation, shopIds, filters).filter(
    ({ alarmLevel }) => generation === 'jx-api' || !['GREEN', 'WHITE'].includes(alarmLevel),
  );

/** What each person's shops were found to be. */
export const peopleOf = (generation: Generation, user: SampleUser, filters: Filters) => {
  const isOutside = filters.permissionType === 'OUT';
  const people = staff.filter(
    (person) =>
      person.gray === (generation === 'jx-api') &&
      isColleague(person, user) !== isOutside &&
      String(person.id) !== String(filters.filterUserId) &&
      (!filters.userId || String(person.id) === String(filters.userId)),
  );
  return people.map((person) => {
    const found = listedOf(generation, person.shopIds, {
      start: filters.start,
      alarmLevel: filters.alarmLevel,
    });
    const alarmItems = levels.flatMap((level) => {
      const own = found.filter(({ alarmLevel }) => alarmLevel === level);
      if (!own.length) return [];
      const sent = own.filter(({ sentTo }) => sentTo);
      return {
        level,
        shopCountIds: own.map(({ id }) => id),
        sendCountIds: sent.map(({ id }) => id),
        uncompletedCountIds: sent.filter((diagnosis) => !isDone(diagnosis)).map(({ id }) => id),
      };
    });
    return { user: personOf(person.id), alarmItems };
  });
};

/** Who may receive a shop's diagnosis task: nobody, one or three. */
export const receiversOf = ({ id }: Diagnosis) =>
  staff.slice(0, [1, 3, 0][id % 3]).map(({ id: userId, nickName }) => ({ userId, nickname: nickName }));
