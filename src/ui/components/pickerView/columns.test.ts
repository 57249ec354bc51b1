/*
 * Checks how picker data becomes columns, defaults and selections, by calling the column functions
 * directly without drawing a wheel. The helper makes options whose label equals their value, so
 * expectations can be written as bare strings.
 */
import {
  buildOptions,
  buildSelectedValue,
  findAllColumnsByValues,
  findDefaultValue,
  findNextAllColumns,
  getDataType,
  type PickerOption,
  turnColumn,
} from './columns';

const option = (value: string, more: Partial<PickerOption> = {}): PickerOption => ({
  label: value,
  value,
  ...more,
});
const tree = [
  option('a', { children: [option('a1'), option('a2')] }),
  option('b', { children: [option('b1')] }),
];

// The third row shows that the mere presence of the `children` key makes a cascade, even where it
// holds undefined.
test.each([
  [[], 'single'],
  [[option('a')], 'single'],
  [[option('a', { children: undefined })], 'cascade'],
  [[[option('a')]], 'multiple'],
  [[{ options: [option('a')] }], 'multiple'],
])('data of %j is %s', (columns, kind) => expect(getDataType(columns)).toBe(kind));

test.each([
  ['b', [option('a'), option('b')], 'b'],
  ['b', [option('a'), option('b', { disabled: true })], 'a'],
  ['x', [option('a', { disabled: true }), option('b')], 'b'],
  ['x', [option('a', { disabled: true })], null],
  ['x', [], null],
])('default of %s among %j is %s', (value, options, expected) =>
  expect(findDefaultValue(value, options)).toBe(expected),
);

test('a tree gives a column for each value of its path', () => {
  expect(findNextAllColumns(tree).values).toEqual(['a', 'a1']);
  // 'x' is not among the children of 'a': the second column is still their list, while the third,
  // below the miss, is empty.
  expect(findAllColumnsByValues(tree, ['a', 'x', 'y'])).toEqual([tree, tree[0]?.children, []]);
  // Turning column 0 drops 'a2' and follows the first options below 'b' instead.
  expect(turnColumn('cascade', ['a', 'a2'], 0, option('b', { children: [option('b1')] }))).toEqual([
    'b',
    'b1',
  ]);
});

test('independent columns take their own defaults, empty ones none', () => {
  const scores = [[option('得')], [], { options: [option('1'), option('2')], defaultValue: '2' }];
  const [columns, defaults] = buildOptions('multiple', scores, []);
  expect(defaults).toEqual(['得', null, '2']);
  expect(buildSelectedValue(['得', null], columns)).toEqual([
    ['得', null],
    [option('得'), undefined],
  ]);
});
