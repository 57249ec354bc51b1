/*
 * Renders `Tree` with two small branches and checks it from outside: which rows are redrawn, which
 * are open, what a press reports and how a search ends. Rows are found by their accessible label,
 * and an expand icon by `展开` or `收起` before the node's label.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from '../text/Text';
import { Tree, type TreeProps } from './Tree';
import type { TreeOption } from './treeOption';

/**
 * Records the value of each leaf whose `render` runs, which shows which leaves were drawn again.
 */
const drawn = jest.fn();

const leaf = (value: number): TreeOption => ({
  label: `${value}号店`,
  value,
  render: ({ label }) => {
    drawn(value);
    return <Text>{label}</Text>;
  },
});

const options: TreeOption[] = [
  { label: '华东', value: 'east', children: [leaf(1), leaf(2), leaf(3)] },
  { label: '华南', value: 'south', children: [{ label: '广州', value: 'gz', children: [leaf(4)] }] },
];

const row = (name: string) => screen.getByLabelText(name);

beforeEach(() => drawn.mockClear());

test('a tick draws only the rows that it changes', () => {
  const onChange = jest.fn();
  render(<Tree multiple defaultExpandAll options={options} onChange={onChange} />);
  expect(drawn).toHaveBeenCalledTimes(4);
  drawn.mockClear();
  fireEvent.press(row('2号店'));
  // The other leaves get equal props and the same handlers as before, so their memoised rows are
  // skipped.
  expect(drawn.mock.calls).toEqual([[2]]);
  expect(row('2号店')).toBeChecked();
  const node = expect.objectContaining({ value: 2 });
  expect(onChange).toHaveBeenCalledWith([2], [node], { checked: true, option: node });
});

test('nodes named as open show with all above them, and close by their icon', () => {
  const { rerender } = render(<Tree options={options} defaultExpandedValues={['gz']} />);
  expect(row('4号店')).toBeOnTheScreen();
  expect(screen.queryByLabelText('1号店')).toBeNull();
  fireEvent.press(row('收起华南'));
  expect(screen.queryByLabelText('4号店')).toBeNull();
  expect(row('华南')).not.toBeChecked();
  const later = { label: '华北', value: 'north', children: [leaf(5)] };
  // What is open is settled at the first render, so `defaultExpandAll` given now leaves the new
  // node closed.
  rerender(<Tree options={[...options, later]} defaultExpandAll />);
  expect(row('展开华北')).toBeOnTheScreen();
});

// What follows the props is the expected report: the new value, then the values of its nodes. With
// nothing there, `onChange` must not be called.
test.each<[string, TreeProps['value'], Partial<TreeProps>, ...unknown[]]>([
  ['nothing for the chosen row', 'east', {}],
  ['no choice for the chosen row of a choice that may be cleared', 'east', { cancellable: true }, null, []],
  ['the row that replaces another', 'south', {}, 'east', ['east']],
  ['nothing for a tree that is not editable', 'south', { editable: false }],
  [
    'a list for a value that is none',
    null,
    { multiple: true, multipleMode: 'INDEPENDENT' },
    ['east'],
    ['east'],
  ],
])('a press reports %s', (_case, value, props, ...expected) => {
  const reports: unknown[] = [];
  const onChange: TreeProps['onChange'] = (next, nodes) =>
    reports.push(
      next,
      nodes.map((node) => node?.value),
    );
  render(<Tree options={options} value={value} onChange={onChange} {...props} />);
  fireEvent.press(row('华东'));
  expect(reports).toEqual(expected);
});

test('a search leads to a closed node, and its end back to the tree', () => {
  render(<Tree search multiple options={options} defaultExpandedValues={['south']} />);
  const box = screen.getByPlaceholderText('请输入关键字查询');
  fireEvent.changeText(box, '4号');
  expect(screen.getByText('4号店 / 广州 / 华南')).toBeOnTheScreen();
  fireEvent.press(row('4号店'));
  fireEvent.changeText(box, '没有');
  expect(screen.getByText('暂无数据')).toBeOnTheScreen();
  fireEvent.changeText(box, '');
  // `广州` was closed, yet its leaf could be found and ticked. As the only child, the leaf brings
  // `广州` with it, and the open `华南` lets that row be seen.
  expect(row('广州')).toBeChecked();
});
