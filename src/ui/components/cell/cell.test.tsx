/*
 * Pins down which alignment class a value gets, which rows of a group draw a divider, and what a
 * press on a row reports. The divider tests find a row by its title and read its flattened style,
 * so they depend on a row having a corner radius and drawing its line as a bottom border.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { Text } from '../text/Text';
import { Cell, cellTextAlign } from './Cell';
import { CellGroup } from './CellGroup';

test.each([
  [{}, 'text-right'],
  [{ center: true }, 'text-right'],
  [{ center: true, descTextAlign: 'left' }, 'text-left'],
  [{ center: true, descTextAlign: '' }, 'text-center'],
  [{ descTextAlign: '' }, 'text-right'],
])('a value with %j stands %s', (props, align) => {
  expect(cellTextAlign(props)).toBe(align);
});

/** For each titled row, whether it draws a line under itself. */
const dividers = (...titles: string[]) =>
  titles.map((title) => {
    // Climbs from the title to the nearest ancestor whose style sets a radius and takes that as
    // the row. A radius of 0 counts too, since only undefined sends the search further up.
    let view = screen.getByText(title).parent;
    while (view && StyleSheet.flatten(view.props.style)?.borderRadius === undefined) view = view.parent;
    return StyleSheet.flatten(view?.props.style).borderBottomWidth !== undefined;
  });

test('every row of a group but the last draws a divider, whatever stands between the rows', () => {
  render(
    <CellGroup>
      <Cell title="设备名称" />
      {[<Cell key="a" title="编号" />, false, <Cell key="b" title="品牌" />]}
      {null}
    </CellGroup>,
  );
  expect(dividers('设备名称', '编号', '品牌')).toEqual([true, true, false]);
  screen.rerender(
    <CellGroup>
      <Cell title="设备名称" />
      <View />
    </CellGroup>,
  );
  // The plain view counts as a row, so the titled cell before it is not the last.
  expect(dividers('设备名称')).toEqual([true]);
  screen.rerender(
    <CellGroup>
      <Cell title="设备名称" />
    </CellGroup>,
  );
  expect(dividers('设备名称')).toEqual([false]);
});

test('a pressable row reports its press; its value may be 0 or an element', () => {
  const onClick = jest.fn();
  render(
    <>
      <Cell title="数量" desc={0} onClick={onClick} />
      <Cell title="照片" desc={<Text>两张</Text>} />
    </>,
  );
  const event = {};
  fireEvent.press(screen.getByText('0'), event);
  expect(onClick.mock.calls).toEqual([[event]]);
  expect(screen.getByText('两张')).toBeOnTheScreen();
});
