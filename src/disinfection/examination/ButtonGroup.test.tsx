/*
 * Presses the buttons of a check item's card and looks at the requests sent and at what the
 * situation form is opened with. The card is drawn from the store, so each answer that changes the
 * store shows on the next press. The tests follow a fail that turns into a pass or into "不适用", and
 * a score that was picked but not confirmed.
 */
import { act, screen } from '@testing-library/react-native';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import type { SituationDescriptionParams } from '../situation/types';
import { useDisinfection } from '../stores/useDisinfection';
import type { DisinfectionCheckItem } from '../types';
import { CheckItemCard } from './CheckItemCard';

const failed: DisinfectionCheckItem = {
  id: 70,
  taskId: 7,
  itemType: 'JUDGE',
  scoreMax: 10,
  hasFillItem: true,
  hasApply: true,
  qualified: false,
  itemScore: 0,
  itemRemark: '潮湿',
  treatmentScheme: 'NEED_ENGINEERING_BARRIER',
  resourceImages: [{ id: 'f1', url: 'http://a/f1.jpg', type: 'IMG' }],
};

/**
 * Reads the item from the store instead of taking it as a fixed prop: otherwise the second press
 * of "合格" would still find the failed item and send again.
 */
function Card() {
  const item = useDisinfection((state) => state.disinfectionSheets[0]?.categories?.[0]?.items?.[0]);
  return item && <CheckItemCard hasOperatePermission itemValue={item} worksheetId={50} />;
}

// The store outlives a test, so what one test scored would otherwise be there in the next.
afterEach(() => {
  act(() => {
    useDisinfection.setState(useDisinfection.getInitialState());
  });
});

const open = (item: DisinfectionCheckItem) => {
  const categories = [{ worksheetCategoryId: 60, items: [item] }];
  useDisinfection.setState({
    disinfectionData: { id: 7 },
    disinfectionSheets: [{ id: 1, worksheetId: 50, categories }],
  });
  openScreens({ Main: Card, SituationDescription: '情况说明表' }, [{ name: 'Main' }]);
};

test('an item that passes after all, or does not apply, leaves its failure behind', async () => {
  const sent = playServices(() => ({ code: 200 }));
  open(failed);
  // The second press would cost the item what was said of it since.
  for (const judgement of ['合格', '合格', '更多', '不适用']) {
    await press(screen.getByLabelText(judgement), 200);
  }
  const ids = { taskId: 7, worksheetId: 50, taskWorksheetItemId: 70 };
  // Four presses make two requests: the second "合格" finds the item passed already, and "更多" just
  // opens the drawer. The pass takes its 10 from `scoreMax`.
  expect(sent.map(({ body }) => body)).toEqual([
    { ...ids, itemImages: [], hasApply: true, qualified: true, itemScore: 10 },
    { ...ids, itemImages: [], hasApply: false, qualified: null },
  ]);

  // The remark and the photo were in neither request, yet a new fail starts with them.
  await press('不合格');
  expect(navigation.getCurrentRoute()?.params).toMatchObject({
    formData: { itemRemark: '潮湿', itemImages: [{ id: 'f1' }] },
  });
});

test('an item that passes after all shows nothing of its fail, with which another one begins', async () => {
  playServices(() => ({ code: 200 }));
  open(failed);
  const openedForm = () => navigation.getCurrentRoute()?.params as SituationDescriptionParams;
  const leaveForm = async () => {
    act(() => navigation.goBack());
    await settle(500);
  };
  await press('潮湿');
  expect(openedForm().formData).toMatchObject({ itemRemark: '潮湿' });
  await leaveForm();
  await press('合格');
  await press('不合格');
  expect(openedForm().formData).toMatchObject({ itemRemark: '潮湿', itemImages: [{ id: 'f1' }] });
  await leaveForm();
  // This opens what was said of the pass, not of the earlier fail. `toEqual` ignores keys that are
  // undefined, so the form may have the other fields as long as they are empty.
  await press('情况说明');
  expect(openedForm().formData).toEqual({ itemImages: [] });
  act(() => void openedForm().callback({ itemImages: [] }));
  await leaveForm();
  expect(screen.getByText('情况说明')).toBeOnTheScreen();
});

test('the scores to choose from show which one was picked last', async () => {
  open({ id: 71, itemType: 'SCORE', scoreType: 'ADD_SCORE', scoreMax: 10 });
  await press('打分');
  await press('6');
  // Leaves the form without its callback, so no score is stored; the 6 is remembered by the
  // buttons themselves.
  act(() => navigation.goBack());
  await settle(500);
  await press('打分');
  expect(screen.getByRole('button', { selected: true })).toHaveTextContent('6');
});
