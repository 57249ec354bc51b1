import { isValidElement, type ReactNode } from 'react';
import { Text, type TextProps } from './components/text/Text';

/** The fallback for a value that is not set at all; null, 0, false and an empty text stay. */
export const getDefaultValue = <Value, Fallback>(value: Value | undefined, fallback: Fallback) =>
  value === undefined ? fallback : value;

/** Whether content has to be drawn in a `Text`. */
export const isText = (content: ReactNode) => typeof content === 'string' || typeof content === 'number';

/** Whether there is anything to draw. */
export const hasContent = (content: ReactNode) => content !== undefined && content !== null && content !== '';

/** Draws a title that may be a text or an element of its own. */
export function renderTextLikeJSX(node: ReactNode, className?: string, props?: TextProps) {
  if (node === undefined || node === null) return null;
  if (isValidElement(node)) return node;
  return (
    <Text {...props} className={className}>
      {node}
    </Text>
  );
}

/** Makes further components and calls reachable as members of a component. */
export const attachPropertiesToComponent = <Component, Members extends object>(
  component: Component,
  members: Members,
) => Object.assign(component as Component & object, members);

export const isPromise = (value: unknown): value is Promise<unknown> =>
  typeof (value as Promise<unknown> | undefined)?.then === 'function';

/** Asked before an overlay closes; only `false`, at once or later, or a failure refuses. */
export type Interceptor<Args extends unknown[]> = (...args: Args) => unknown;

interface InterceptorCall<Args extends unknown[]> {
  args: Args;
  done: () => void;
  canceled?: () => void;
}

/** Calls exactly one of `done` and `canceled`, once the interceptor has answered. */
export function callInterceptor<Args extends unknown[]>(
  interceptor: Interceptor<Args> | undefined,
  { args, done, canceled }: InterceptorCall<Args>,
) {
  if (!interceptor) {
    done();
    return;
  }
  let answer: unknown;
  try {
    answer = interceptor(...args);
  } catch {
    canceled?.();
    return;
  }
  const settle = (result: unknown) => (result === false ? canceled?.() : done());
  if (isPromise(answer)) answer.then(settle, () => canceled?.());
  else settle(answer);
}

let lastZIndex = 2000;

/** A stacking order above every one handed out before. */
export const getNextZIndex = () => {
  lastZIndex += 1;
  return lastZIndex;
};
