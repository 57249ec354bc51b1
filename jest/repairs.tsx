import { render } from '@testing-library/react-native';
import { storage } from '@/platform/keyValueStore/storage';
import { MiniAppRoot } from '../vorta/MiniAppRoot';
import { playServices } from './services';
import { settle } from './user';

/**
 * Starts the repair app on a route; `answers` holds what the service answers, by the end of the path. Returns what was
 * sent to such a path so far.
 */
export const openRepairs = async (routerName: string, answers: Record<string, (body: unknown) => object>) => {
  // What an earlier test has left in the cache must be old, or it is not loaded again.
  jest.setSystemTime(Date.now() + 3_600_000);
  storage.set('APP_USER', JSON.stringify({ state: { token: 't', currentShopInfo: { shopId: '1001' } } }));
  const sent = playServices(({ path, body, query }) => {
    const name = Object.keys(answers).find((end) => path.endsWith(end)) ?? '';
    return answers[name]?.(body ?? query) ?? { code: 200, data: null };
  });
  render(<MiniAppRoot routerName={routerName} />);
  await settle();
  return (end: string) => sent.filter(({ path }) => path.endsWith(end)).map(({ body }) => body);
};
