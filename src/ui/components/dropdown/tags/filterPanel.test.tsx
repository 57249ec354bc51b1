/*
 * Drives the filter button, its panel and the tag choice together through presses on the rendered
 * screen. Each test draws one or more buttons with a portal host, opens a panel by its label and
 * checks what the shared mock was told or which tag is marked. The cases cover how values are
 * shaped in reports, what a reset leaves behind, the debounce, a failing callback and the ways to
 * dismiss a panel.
 */
import { act, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { host as button } from '@/platform/hardwareBack/index.web';
import { press, settle } from '../../../../../jest/user';
import { Portal } from '../../portal/Portal';
import { Dropdown } from '../Dropdown';
import type { FilterTypeButtonProps } from './FilterTypeButton';
import type { FilterTypeOption } from './tagChoice';

const tags = (...labels: string[]) => labels.map((label) => ({ label, value: label }));

/**
 * The first tag has no value, so it is the chosen one whenever the group's entry is undefined.
 */
const status: FilterTypeOption = {
  titleKey: 'status',
  items: [{ label: '全部' }, { label: '待确认', value: 'WAITING_CONFIRM' }, ...tags('已确认')],
};
const several: FilterTypeOption = { titleKey: 'k', multiple: true, items: tags('a', 'b', 'c') };

/**
 * The buttons share one mock, and each sits in a `Dropdown` of its own. Props given by a test come
 * last and would replace the mock.
 */
const draw = (...buttons: FilterTypeButtonProps[]) => {
  const onValueChange = jest.fn();
  render(
    <>
      {buttons.map((button, index) => (
        <Dropdown key={button.btnText ?? index}>
          <Dropdown.Button onValueChange={onValueChange} {...button} />
        </Dropdown>
      ))}
      <Portal.Host />
    </>,
  );
  return onValueChange;
};

const pressOutside = () => press(screen.getByTestId('dropdown-shade'), 0);

/**
 * `getByRole` throws on no match and on several, so this also checks that exactly one tag is
 * marked.
 */
const chosenTag = () => screen.getByRole(/radio|checkbox/, { checked: true });

// The measured bar is 390 wide and 40 high, with its top at 100 on the page, so the panel has a
// place to open at.
beforeEach(() =>
  jest.spyOn(View.prototype, 'measure').mockImplementation((measured) => measured(0, 0, 390, 40, 0, 100)),
);

// Columns are the name, the groups, the data in force, the tags pressed and the expected result.
// In the third row the presses `a`, `b`, `a` hold `[a]`, `[a, b]` and `[b]` in turn, and the last
// is reported as the bare `b`.
test.each([
  ['the choice in force', [status], { status: 'WAITING_CONFIRM' }, [], { status: 'WAITING_CONFIRM' }],
  ['"all" over a default', [{ ...status, defaultValue: '已确认' }], { status: undefined }, [], {}],
  ['one tag of several as a bare value', [several], {}, ['a', 'b', 'a'], { k: 'b' }],
  ['a bare value as the first of several', [several], { k: 'b' }, ['c'], { k: ['b', 'c'] }],
  ['a bare default likewise', [{ ...several, defaultValue: 'b' }], {}, ['c'], { k: ['b', 'c'] }],
  ['nothing chosen of several', [several], { k: null }, ['a', 'a'], { k: [] }],
  [
    'the first of a list given to a single group',
    [{ ...status, defaultValue: ['已确认'] }],
    {},
    [],
    { status: '已确认' },
  ],
  ['the groups given only', [{}, several], { person: 7, k: ['a', 'c'] }, [], { k: ['a', 'c'] }],
])('reports %s', async (_case, options, selectedData, pressed, result) => {
  const onValueChange = draw({ options, selectedData });
  for (const label of ['筛选', ...pressed, '确定筛选']) await press(label);
  // `toEqual` overlooks undefined properties, so the expected `{}` also matches a record whose
  // `status` is undefined.
  expect(onValueChange.mock.calls).toEqual([[{ action: 'confirm', result }]]);
  expect(screen.queryByText('确定筛选')).toBeNull();
});

test('shows the choice in force, also in a list whose neighbour was reset', async () => {
  draw(
    { btnText: '甲', options: [{ ...status, defaultValue: '已确认' }], selectedData: { status: undefined } },
    { btnText: '乙', options: [status], selectedData: { status: 'WAITING_CONFIRM' } },
  );
  await press('甲');
  expect(chosenTag()).toHaveTextContent('全部');
  await press('清空筛选');
  // The owner's data still says undefined, which would mark 全部; the remembered reset puts the
  // default 已确认 first.
  await press('甲');
  expect(chosenTag()).toHaveTextContent('已确认');
  await pressOutside();
  await press('乙');
  expect(chosenTag()).toHaveTextContent('待确认');
  await pressOutside();
});

test('the last press within 200 ms decides the report', async () => {
  const onValueChange = draw({ options: [several], selectedData: { k: 'b' } });
  await press('筛选');
  // Only 100 ms pass before the next press, so this confirm is dropped and the wait starts again:
  // 199 ms bring nothing, and one more completes the 200.
  await press('确定筛选', 100);
  await press('清空筛选', 199);
  expect(onValueChange).not.toHaveBeenCalled();
  await settle(1);
  // Strict equality is needed here to tell a key that holds undefined from a missing key.
  expect(onValueChange.mock.calls).toStrictEqual([[{ action: 'cancel', result: { k: undefined } }]]);
});

test('a report that fails leaves the panel open', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  const failure = new Error('列表已关闭');
  const onValueChange = draw({ options: [several] });
  // Throws for the first report only, so the second confirm can go through.
  onValueChange.mockImplementationOnce(() => {
    throw failure;
  });
  for (const label of ['筛选', 'a', '确定筛选']) await press(label);
  expect(log.mock.calls).toEqual([['组件：DropdownTypeItems 出错', failure]]);
  for (const label of ['b', '确定筛选']) await press(label);
  // `a` was pressed before the failure and is still held, which shows that the panel kept its
  // state.
  expect(onValueChange.mock.calls.at(-1)).toEqual([{ action: 'confirm', result: { k: ['a', 'b'] } }]);
});

test('a press outside closes the panel at once and reports nothing', async () => {
  const onValueChange = draw({ options: [several] });
  await press('筛选');
  await press('a');
  await pressOutside();
  expect(screen.queryByText('a')).toBeNull();
  // Waits well past the 200 ms debounce, so a late report would be caught.
  await settle(1000);
  expect(onValueChange).not.toHaveBeenCalled();
});

test('the back button closes the panel, not the screen', async () => {
  draw({ options: [several] });
  await press('筛选');
  // True means that the press was handled by the panel and goes no further.
  act(() => expect(button.press()).toBe(true));
  await settle(300);
  expect(screen.queryByText('a')).toBeNull();
});
