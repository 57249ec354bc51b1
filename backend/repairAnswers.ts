/** What the calls of the repair service share. */
import type { Context } from 'hono';
import { reasons } from './samples/repairs';
import type { SampleUser } from './samples/users';
import { findById, give, Refusal } from './service';

export const root = '/vorta/api';
export const answer = (c: Context, data?: unknown) => give(c, data, 'data');

const isOwn = (c: Context, shopId: string) => (c.get('user') as SampleUser).shopIds.includes(shopId);

/** The rows of the user's shops. */
export const own = <Row extends { shopId: string }>(c: Context, rows: readonly Row[]) =>
  rows.filter(({ shopId }) => isOwn(c, shopId));

export const find = <Row extends { id: number; shopId: string }>(
  c: Context,
  rows: readonly Row[],
  id: unknown,
  name: string,
) => findById(own(c, rows), id, `${name}不存在`);

/** Refuses to add something to a shop that is not the user's. */
export const checkShop = (c: Context, shopId: string) => {
  if (!isOwn(c, shopId)) throw new Refusal('无权操作该门店');
};

export const page = <Row>(rows: readonly Row[], { pageNo = 1, pageSize = 10 }) => ({
  records: rows.slice((pageNo - 1) * pageSize, pageNo * pageSize),
  total: rows.length,
  current: pageNo,
  pages: Math.ceil(rows.length / pageSize),
});

export const reasonText = (id: unknown) => reasons[Math.floor(Number(id) / 100)]?.[Number(id) % 100];
