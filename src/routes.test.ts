/*
 * Loads every route's screen and compares names, since the routes come from several lists.
 */
import { routes } from './routes';

test('every route has a name of its own and a screen that loads', () => {
  expect(new Set(routes.map((route) => route.name)).size).toBe(routes.length);
  for (const { name, getComponent } of routes) {
    // The name stands in the pair so that a failure shows the route.
    expect([name, typeof getComponent()]).toEqual([name, 'function']);
  }
});
