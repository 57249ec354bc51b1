/*
 * Pins the rounding of the circle sizes and the way `Loading` treats a caller's icon and text.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { arcs } from './arcs';
import { Loading } from './Loading';

test.each([
  [24, 11, 5],
  [25, 11, 5],
  [30, 14, 6],
  [8, 3, 1],
  [2, 0, 0],
])('an indicator of %i px has circles of %i and %i px', (size, outer, inner) => {
  // For 30 px the centre is 15, the outer radius 14, and the inner one 15 - 1 - 7.5 = 6.5, rounded
  // down to 6. For 2 px the inner radius would be negative and is held at 0.
  expect([arcs(size).outer.radius, arcs(size).inner.radius]).toEqual([outer, inner]);
});

test('an icon of the caller takes the place of the indicator and gets its colour', () => {
  const loadingIcon = jest.fn(() => <Text>图标</Text>);
  render(
    <Loading loadingIcon={loadingIcon} colorClassName="stroke-white">
      {0}
    </Loading>,
  );
  expect(screen.getByText('图标')).toBeTruthy();
  // The child 0 is falsy but still a text to show; only null and undefined count as none.
  expect(screen.getByText('0')).toBeTruthy();
  expect(loadingIcon).toHaveBeenCalledWith('stroke-white');
});
