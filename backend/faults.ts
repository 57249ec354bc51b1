import { setTimeout as wait } from 'node:timers/promises';
import type { MiddlewareHandler } from 'hono';
import { Refusal } from './service';

const faults = {
  fail: '失败',
  slow: '慢 5 秒',
};

export type Fault = keyof typeof faults;

export const faultNames = Object.entries(faults) as [Fault, string][];

let armed: { fault: Fault; path: string } | undefined;

export const armedFault = () => armed && `${faults[armed.fault]} ${armed.path}`;

/** Makes the next call fail or wait; with a `path`, the next one whose path contains it. */
export const armFault = (fault: Fault, path = '') => {
  armed = { fault, path };
};

export const playFault: MiddlewareHandler = async (c, next) => {
  if (armed && c.req.path.includes(armed.path)) {
    const { fault } = armed;
    armed = undefined;
    if (fault === 'fail') throw new Refusal('服务器繁忙，请稍后再试', 500);
    await wait(5000);
  }
  await next();
};
