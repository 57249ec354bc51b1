type UrlParams = Record<string, string | string[]>;

const decode = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

/** The route that a start text or a notification names. */
export const routeOf = (url: string) => url.split('?')[0] ?? '';

/** The parameters of a route text; a name that stands there several times gives a list. */
export const getUrlParams = (url: unknown): UrlParams => {
  const query = typeof url === 'string' ? url.split('?')[1] : undefined;
  const params = new Map<string, string | string[]>();
  for (const pair of query?.split('&') ?? []) {
    const [name, text = ''] = pair.split('=');
    if (!name) continue;
    const value = decode(text);
    const earlier = params.get(name);
    params.set(name, earlier ? [earlier, value].flat() : value);
  }
  return Object.fromEntries(params);
};

/** Whether one of the chosen faults is the kind that has to be described in words. */
export const containsNegativeHundred = (types?: readonly { repairTypeId: number }[]) =>
  !!types?.some(({ repairTypeId }) => repairTypeId === -100);
