/*
 * Reads the carousel's starting place from the rendered tree, since all notices may be drawn at
 * once and their presence would not tell which one is in view.
 */
import { render, screen } from '@testing-library/react-native';
import { Notification } from './Notification';

const notices = ['一', '二', '三'].map((title, id) => ({ id, title }));

/** How many notices the strip has moved up by. */
const place = () => {
  const moved = /"translateY":(-?\d+)/.exec(JSON.stringify(screen.toJSON()));
  // A notice is 20 high, so a shift of -20 gives 1. Adding 0 turns the -0 of an unmoved strip into
  // 0, which `toBe` tells apart.
  return moved ? Number(moved[1]) / -20 + 0 : undefined;
};

test.each([
  [3, 1],
  [1, 0],
  [0, undefined],
])('of %i notices the one at place %s shows first', (count, first) => {
  render(<Notification data={notices.slice(0, count)} />);
  expect(place()).toBe(first);
});
