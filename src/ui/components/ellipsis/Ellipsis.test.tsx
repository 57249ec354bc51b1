/*
 * Feeds heights to the hidden copy of the text to check when the suffix appears.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Ellipsis } from './Ellipsis';

test('the suffix follows a text that had to be cut, and stays', () => {
  const layout = (height: number) => ({ nativeEvent: { layout: { height } } });
  render(<Ellipsis text="朝阳门店" overflowedText="等 12 家" />);
  const unlimited = () => screen.getByTestId('unlimited', { includeHiddenElements: true });
  fireEvent(unlimited(), 'layout', layout(22));
  expect(screen.queryByText('等 12 家')).toBeNull();
  // The limit is 22 × 1.5 = 33 times the font scale: at scales from 1 to below 4, 22 stays under
  // it and 132 passes.
  fireEvent(unlimited(), 'layout', layout(132));
  expect(screen.getByText('等 12 家')).toBeOnTheScreen();
  screen.rerender(<Ellipsis text="朝" overflowedText="等 12 家" />);
  expect(screen.getByText('等 12 家')).toBeOnTheScreen();
});
