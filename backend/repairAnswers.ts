/** What the calls of the repair service share. */
import type { Context } from 'hono';
import { reasons } from './samples/repairs';
import { findById, give } from './service';

export const root = '/vorta/api';
export const answer = (c: Context, data?: unknown) => give(c, data, 'data');

export const find = <Row extends { id: number }>(rows: readonly Row[], id: unknown, name: string) =>
  findById(rows, id, `${name}不存在`);

export const page = <Row>(rows: readonly Row[], { pageNo = 1, pageSize = 10 }) => ({
  records: rows.slice((pageNo - 1) * pageSize, pageNo * pageSize),
  total: rows.length,
  current: pageNo,
  pages: Math.ceil(rows.length / pageSize),
});

export const reasonText = (id: unknown) => reasons[Math.floor(Number(id) / 100)]?.[Number(id) % 100];
