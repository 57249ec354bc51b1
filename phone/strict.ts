/** Names that are asked of any object, to find out what it is. */
const asked = new Set(['then', 'toJSON', '$$typeof', '__esModule']);

/** Reports what is asked of a part of the host that it doesn't have. */
export const strict = <T extends object>(name: string, report: (problem: string) => void, part: T): T =>
  new Proxy(part, {
    get: (target, key) => {
      if (typeof key === 'string' && !(key in target) && !asked.has(key)) {
        report(`The host lacks ${name}.${key}`);
      }
      return Reflect.get(target, key);
    },
  });
