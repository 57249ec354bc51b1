/*
 * Presses the preview button of a task and checks where that leads: to the report with its params,
 * to a message, or nowhere. `open` fills the store by hand and opens the screens, so no detail has
 * to be loaded first. The last two tests also send a score, to see what the preview does while the
 * answer is out or once it is a refusal. The store outlives a test, hence the reset after each
 * one.
 */
import { act, screen } from '@testing-library/react-native';
import { noop } from 'es-toolkit';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { scores, useDisinfection } from '../stores/useDisinfection';
import type { DisinfectionCheckItem } from '../types';
import { OperationButton } from './OperationButton';

/**
 * Stands in for the task's screen with nothing but the button. Its id has to equal the
 * `disinfectionData` id that `open` stores, or the preview takes the task for one that is not
 * loaded.
 */
const Bar = () => (
  <OperationButton id={7} data={{ id: 7, taskStatus: 'RUNNING', hasOperatePermission: true }} />
);

type Item = Partial<DisinfectionCheckItem>;
const scored: Item = { hasFillItem: true, hasApply: true };
const inapplicable: Item = { hasFillItem: true, hasApply: false };
const necessary: Item = { accentedTermTags: ['NECESSARY'] };

afterEach(() => {
  act(() => {
    useDisinfection.setState(useDisinfection.getInitialState());
  });
});

/** Opens a task whose worksheets hold these items. */
const open = (...sheets: Item[][]) => {
  // Item ids are sheet * 10 + index, so the second item of the second worksheet is 11.
  const sheetOf = (items: Item[], sheet: number) => ({
    id: sheet,
    worksheetId: sheet,
    categories: [
      { worksheetCategoryId: 1, items: items.map((item, index) => ({ ...item, id: sheet * 10 + index })) },
    ],
  });
  useDisinfection.setState({ disinfectionData: { id: 7 }, disinfectionSheets: sheets.map(sheetOf) });
  openScreens({ Main: '首页', DisinfectionTaskDetail: Bar, ReportDetail: '报告' }, [
    { name: 'Main' },
    { name: 'DisinfectionTaskDetail' },
  ]);
};

const full = '设为“合格”(得满分)';
const none = '设为“不适用”(不计分)';

// A text as outcome is looked for on the screen, an object among the params of the report. In the
// last case the second worksheet has no item that is both filled and applicable, so
// "SET_NOT_APPLY" is turned down although the first worksheet has a score.
test.each<[string, Item[][], string[], object | string]>([
  ['all are answered', [[scored], [inapplicable]], [], { id: 7 }],
  ['a necessary one is open', [[scored, {}, necessary]], [], '有1个必检项未填写，请补充完整后再预览报告。'],
  ['open ones pass', [[scored, {}]], [full], { id: 7, notFilledItemHandleType: 'SET_FULL_SCORE' }],
  ['open ones do not apply', [[scored, {}]], [none], { id: 7, notFilledItemHandleType: 'SET_NOT_APPLY' }],
  ['nothing would count', [[scored], [inapplicable, {}]], [none], '不能全部项为不适用,请填写'],
])('a preview when %s', async (_case, sheets, choices, outcome) => {
  open(...sheets);
  await press('预览报告');
  for (const choice of choices) await press(choice);
  if (typeof outcome === 'string') expect(screen.getByText(outcome)).toBeOnTheScreen();
  else expect(navigation.getCurrentRoute()).toMatchObject({ name: 'ReportDetail', params: outcome });
});

test('who scores a task whose report a colleague has submitted hears of it once, and what was lost', async () => {
  // Refuses the score and reports the task as complete to whoever asks for it, so the preview
  // finds it closed and gives the score up.
  playServices(({ method }) =>
    method === 'PUT'
      ? { code: 400, message: '任务已结束，不能修改' }
      : { code: 200, data: { id: 7, taskStatus: 'COMPLETE' } },
  );
  open([{ ...scored, worksheetItemContent: '灶台' }]);
  act(() => {
    const ids = { taskId: 7, worksheetId: 0, taskWorksheetItemId: 0 };
    useDisinfection
      .getState()
      .upDataSheet({ ...ids, hasApply: true, qualified: true })
      .catch(noop);
  });
  await settle(500);
  await press('预览报告');
  expect(screen.getByText('任务已结束')).toBeOnTheScreen();
  expect(screen.getByText('灶台')).toBeOnTheScreen();
  expect(scores.marks.getState()).toEqual({});
  expect(navigation.getCurrentRoute()?.name).toBe('DisinfectionTaskDetail');
});

test.each([
  ['the user has left', () => navigation.goBack(), 'Main'],
  [
    'another task was open above',
    () => useDisinfection.setState({ disinfectionData: { id: 8 }, disinfectionSheets: [] }),
    'DisinfectionTaskDetail',
  ],
])('a preview whose scores are taken after %s neither asks nor opens anything', async (_, leave, route) => {
  // Replaced as soon as a request is made, so that the test decides when the score is answered.
  let answer = (_: unknown) => {};
  playServices(() => new Promise((resolve) => (answer = resolve)));
  open([scored, {}]);
  act(() => {
    const ids = { taskId: 7, worksheetId: 0, taskWorksheetItemId: 0 };
    useDisinfection.getState().upDataSheet({ ...ids, hasApply: true, qualified: true });
  });
  await settle(200);
  await press('预览报告');
  act(leave);
  await act(async () => answer({ code: 200 }));
  await settle(500);
  // One item is open, so a preview that went on would offer this choice.
  expect(screen.queryByText(full)).toBeNull();
  expect(navigation.getCurrentRoute()?.name).toBe(route);
});
