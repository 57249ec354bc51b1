/*
 * Checks how rows inside one provider take turns at being open, and what a press on a button does
 * to its row. The gesture library's row is replaced by a small component that counts the calls of
 * its `close` and shows the count in its accessibility label, so each test reads the outcome from
 * what is rendered.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactNode, Ref } from 'react';
import { Text } from 'react-native';
import { SwipeAction } from './SwipeAction';
import { SwipeActionProvider, type SwipeRow } from './SwipeActionProvider';

interface RowProps {
  ref: Ref<SwipeRow>;
  children: ReactNode;
  renderRightActions?: () => ReactNode;
}

/** The gesture layer's row, reduced to what it is asked: it shows how often it had to close. */
jest.mock('react-native-gesture-handler/ReanimatedSwipeable', () => {
  // Jest lifts this factory above the imports, so React and React Native are loaded inside it
  // instead of being taken from the top.
  const { useImperativeHandle, useState } = jest.requireActual<typeof import('react')>('react');
  const { View } = jest.requireActual<typeof import('react-native')>('react-native');
  return function Row({ ref, children, renderRightActions }: RowProps) {
    const [closed, setClosed] = useState(0);
    // The updater form counts from the latest state, so two calls before a render still count as
    // two.
    useImperativeHandle(ref, () => ({ close: () => setClosed((times) => times + 1) }));
    return (
      <View accessibilityLabel={`closed ${closed}`}>
        {children}
        {renderRightActions?.()}
      </View>
    );
  };
});

/**
 * The event climbs from the text to the nearest `onSwipeableWillOpen`, the handler that
 * `SwipeAction` puts on its row.
 */
const open = (name: string) => fireEvent(screen.getByText(name), 'swipeableWillOpen', 'left');
const closings = () => screen.getAllByLabelText(/^closed/).map((row) => row.props.accessibilityLabel);

const Contacts = ({ names, onDelete }: { names: string[]; onDelete?: () => void }) => (
  <SwipeActionProvider>
    {names.map((name) => (
      <SwipeAction key={name} onRightAction={onDelete}>
        <Text>{name}</Text>
      </SwipeAction>
    ))}
  </SwipeActionProvider>
);

test('opening a row closes the one that was open, not itself', () => {
  render(<Contacts names={['A', 'B']} />);
  open('A');
  // The provider already holds this very row, so opening it again must not close it.
  open('A');
  expect(closings()).toEqual(['closed 0', 'closed 0']);
  open('B');
  expect(closings()).toEqual(['closed 1', 'closed 0']);
});

test('a row opens after the one that was open has been deleted', () => {
  render(<Contacts names={['A', 'B']} />);
  open('A');
  // The provider still holds the row of A, whose ref is now empty; asking it to close must do
  // nothing. B keeps its instance because rows are keyed by name.
  screen.rerender(<Contacts names={['B']} />);
  open('B');
  expect(closings()).toEqual(['closed 0']);
});

test('a button acts and closes its row', () => {
  const onDelete = jest.fn();
  render(<Contacts names={['A']} onDelete={onDelete} />);
  // No `rightAction` is given, so the button is found by its default label.
  fireEvent.press(screen.getByRole('button', { name: '删除' }));
  expect(onDelete).toHaveBeenCalledTimes(1);
  expect(closings()).toEqual(['closed 1']);
});
