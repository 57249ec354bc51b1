/** Calls what may be a function; anything else gives nothing. */
export const exec = <Args extends unknown[], Result>(
  value: ((...args: Args) => Result) | undefined | null | false,
  ...args: Args
) => (typeof value === 'function' ? value(...args) : undefined);
