/*
 * Checks that numbers and pixel texts end as the same numbers, while other texts pass unchanged.
 */
import { toClassValues } from './useClassValues';

test.each([
  ['a phone', { width: 12, height: 12, fill: '#ffffff', strokeWidth: 2 }],
  ['a browser', { width: '12px', height: '12px', fill: '#ffffff', strokeWidth: '2' }],
])('the styles of %s become plain properties', (_, style) => {
  // `marginLeft` is not among the names taken, so it is dropped.
  expect(toClassValues({ ...style, marginLeft: '4px' })).toEqual({
    width: 12,
    height: 12,
    fill: '#ffffff',
    strokeWidth: 2,
  });
});

test('relative sizes stay as they are', () => {
  expect(toClassValues({ width: '100%' })).toEqual({ width: '100%' });
});
