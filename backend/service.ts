import dayjs from 'dayjs';
import { type Context, Hono, type MiddlewareHandler } from 'hono';
import { createMiddleware } from 'hono/factory';
import { userOfToken } from './logins';
import type { SampleUser } from './samples/users';

interface ServiceEnv {
  Variables: { user: SampleUser };
}

/** The calls of one service family. Each file under `services/` exports its own as `routes`. */
export const service = () => new Hono<ServiceEnv>();

/** Answers with a payload in the services' envelope; some of them put it in `data`. */
export const give = (c: Context, payload?: unknown, member: 'result' | 'data' = 'result') =>
  c.json({ code: 200, msg: '成功', [member]: payload });

/** The server's own address as the app reached it. */
export const originOf = (c: Context) => new URL(c.req.url).origin;

/** Ends a call with an error envelope; most refusals come under HTTP 200, as the services send them. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly status: 200 | 401 | 403 | 500 = 200,
  ) {
    super(message);
  }
}

/** The row with an id, which comes as a number or as text; refused when there is none. */
export const findById = <Row extends { id: number }>(rows: readonly Row[], id: unknown, refusal: string) => {
  const row = rows.find((each) => String(each.id) === String(id));
  if (!row) throw new Refusal(refusal);
  return row;
};

export interface PageQuery {
  pageNo?: number | string;
  pageSize?: number | string;
}

/** One page of rows, as the services wrap them. */
export const pageOf = <Row>(rows: Row[], { pageNo = 1, pageSize = 10 }: PageQuery) => {
  const end = Number(pageNo) * Number(pageSize);
  return { total: rows.length, data: rows.slice(end - Number(pageSize), end) };
};

/** Whether a time lies between two others; one that is missing sets no bound. */
export const isBetween = (time: Date | string | undefined, from?: string, until?: string) =>
  (!from || !dayjs(time).isBefore(from)) && (!until || !dayjs(time).isAfter(until));

const isMissing = (value: unknown) => value === undefined || value === null || value === '';

const check = <Name extends string>(values: Record<string, unknown>, names: Name[]) => {
  const missing = names.filter((name) => isMissing(values[name]));
  if (missing.length) throw new Refusal(`参数异常:缺少参数 ${missing.join('、')}`);
};

/** The JSON body of a call, refused when one of the named members is missing. */
export const body = async <Body extends object>(
  c: Context,
  ...needed: (keyof Body & string)[]
): Promise<Body> => {
  const values: unknown = await c.req.json().catch(() => undefined);
  if (typeof values !== 'object' || values === null) throw new Refusal('参数异常:请求体不是 JSON');
  check(values as Record<string, unknown>, needed);
  return values as Body;
};

/** The query of a call, refused when one of the named values is missing. */
export const query = <Name extends string>(c: Context, ...needed: Name[]) => {
  const values = c.req.query();
  check(values, needed);
  return values as Record<Name, string>;
};

/** Lets a call through only for a user who is logged in, and notes that user. */
export const needsLogin: MiddlewareHandler<ServiceEnv> = createMiddleware(async (c, next) => {
  const user = userOfToken(c.req.header('User-Token') ?? c.req.header('Authorization'));
  if (!user) throw new Refusal('当前用户未登录或登录已过期', 401);
  c.set('user', user);
  await next();
});
