/*
 * Joins the five route lists before checking them, so a name shared between two lists fails too.
 */
import { CommonRoute, DisinfectionRoute, QVShopRoute, QVSupervisorRoute, SecondSupplierRoute } from './lists';

const routes = [
  ...CommonRoute,
  ...QVSupervisorRoute,
  ...QVShopRoute,
  ...SecondSupplierRoute,
  ...DisinfectionRoute,
];

test('every route has a name of its own and a screen that loads', () => {
  expect(new Set(routes.map((route) => route.name)).size).toBe(routes.length);
  for (const { name, getComponent } of routes) {
    // Calling getComponent runs the loader, and the paired name identifies a failing route.
    expect([name, typeof getComponent()]).toEqual([name, 'function']);
  }
});
