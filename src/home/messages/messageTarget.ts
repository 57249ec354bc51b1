import { clearNulls } from '@/http/sound';
import type { MessageRecord } from './messageApi';

interface Target {
  route: string;
  params?: Record<string, unknown>;
}

/** A host and a path and nothing more: anything else is read as a route. */
const webAddress = /^(https?:\/\/)?[a-z0-9.-]+\.[a-z.]{2,6}[A-Za-z0-9_ ./-]*$/;

const valuesOf = (query: string) =>
  Object.fromEntries(
    query.split('&').map((pair) => {
      const [key = '', value] = pair.split('=');
      return [key, value];
    }),
  );

/** Where the link of a message leads. Throws when its parameters cannot be read. */
export function messageTarget(url: string, params: MessageRecord['params']): Target {
  if (webAddress.test(url)) return { route: 'WebView', params: { customUrl: url } };
  const [route = '', query] = url.split('?');
  const queried = query ? valuesOf(query) : undefined;
  if (!params) return { route, params: queried };
  return {
    route,
    params: { ...clearNulls(typeof params === 'string' ? JSON.parse(params) : params), ...queried },
  };
}
