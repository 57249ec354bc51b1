import { act, fireEvent, screen } from '@testing-library/react-native';
import { openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/signing';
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
  resourceImages: [{ id: 'f1', url: 'http://a/f1.jpg', type: 'IMG' }],
};

function Card() {
  const item = useDisinfection((state) => state.disinfectionSheets[0]?.categories?.[0]?.items?.[0]);
  return item && <CheckItemCard hasOperatePermission itemValue={item} worksheetId={50} />;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  act(() => useDisinfection.setState(useDisinfection.getInitialState()));
  jest.useRealTimers();
});

test('an item that is judged anew keeps its remark and photos, on the phone and on the service', async () => {
  const sent = playServices(() => ({ code: 200 }));
  const categories = [{ worksheetCategoryId: 60, items: [failed] }];
  useDisinfection.setState({
    disinfectionData: { id: 7 },
    disinfectionSheets: [{ id: 1, worksheetId: 50, categories }],
  });
  openScreens({ Main: Card }, [{ name: 'Main' }]);
  await press('合格');
  await settle(200);
  fireEvent.press(screen.getByLabelText('更多'));
  await press('不适用');
  await settle(200);
  await press('合格');
  await settle(200);
  const finding = { itemRemark: '潮湿', itemImages: ['f1'] };
  expect(sent.map(({ body }) => body)).toMatchObject([
    { ...finding, hasApply: true, qualified: true, itemScore: 10 },
    { ...finding, hasApply: false, qualified: null },
    { ...finding, hasApply: true, qualified: true, itemScore: 10 },
  ]);
  expect(screen.getByText('潮湿')).toBeOnTheScreen();
});
