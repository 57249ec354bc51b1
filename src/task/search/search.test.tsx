/*
 * Drives the filter bar through taps, as a user would, and checks which filters and requests come
 * out of it. `Bar` joins `useSearchOptions` to `Search` and copies the current filters into
 * `params`, where the tests read them after each `pick`. `playServices` answers the requests, and
 * `Portal.Host` is drawn beside the bar for the panels that open over it. The last two tests do
 * without `Bar`: one draws `Search` with fixed options, the other calls `timeBounds` directly.
 */
import { render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { ApiProvider } from '@/shell/ApiProvider';
import { useShopTreeStore } from '@/shell/stores/useShopTreeStore';
import { Portal } from '@/ui/components/portal/Portal';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { Search, type SearchOption, timeBounds } from './Search';
import { useSearchOptions } from './useSearchOptions';

/**
 * `title` is the text the control shows at that moment, so it changes once something is chosen.
 * The entry is looked up only after the first press has been awaited, as it is not there before
 * the panel opens.
 */
const pick = async (title: string, entry: string) => {
  await press(title);
  await press(screen.getByLabelText(entry));
};

type Params = { groupId?: string; shopIds?: string | null; status: string };

/**
 * Overwritten each time `Bar` renders, so it has to be read after an awaited press.
 */
let params: Params;

function Bar() {
  // Without the time control, the organisation and the shop remain. `status` has no control of its
  // own, which shows that choices made elsewhere are kept.
  const search = useSearchOptions<Params>({ defaultParams: { status: 'CREATED' }, includeRangeTime: false });
  params = search.params;
  return (
    <Search
      options={search.options}
      value={search.params}
      onSearchParamsChange={(value) => search.onChange(value as Params)}
    />
  );
}

test('the shops follow the organisation, and a change leaves the other choices alone', async () => {
  // Nothing is laid out in Jest, so the measured box is made up: 390 wide, 40 high and 100 below
  // the top of the screen.
  jest.spyOn(View.prototype, 'measure').mockImplementation((measured) => measured(0, 0, 390, 40, 0, 100));
  useShopTreeStore.getState().updateTree([{ label: '浦西组', value: '111' }]);
  const sent = playServices(({ body }) => {
    const group = (body as { fightGroupId: number | null }).fightGroupId;
    const shop = { shopId: group ?? 9, shopName: '人民路店' };
    // It belongs to two organisations of the user.
    return { code: 200, data: [shop, shop] };
  });
  render(
    <ApiProvider>
      <Bar />
      <Portal.Host />
    </ApiProvider>,
  );
  await settle();
  await pick('全部组织', '浦西组');
  // `getByLabelText` throws on two matches, so this also requires that the shop sent twice is
  // offered once.
  await pick('门店', '111 人民路店');
  expect(params).toEqual({ status: 'CREATED', groupId: '111', shopIds: '111' });
  await pick('浦西组', '全部组织');
  expect(params).toEqual({ status: 'CREATED', groupId: undefined, shopIds: '111' });
  // No organisation is sent as null, not as undefined or 0: `Number(undefined) || null`. Going
  // back to all organisations asks once more.
  expect(sent.map(({ body }) => (body as { fightGroupId: unknown }).fightGroupId)).toEqual([null, 111, null]);
  // This list lacks the chosen shop, which is cleared by a tap all the same.
  await pick('111 人民路店', '111 人民路店');
  // A cleared shop is null, whereas choosing all organisations leaves `groupId` undefined.
  expect(params.shopIds).toBeNull();
  expect(screen.getByText('门店')).toBeOnTheScreen();
});

test('shops that could not be loaded are asked for again at a press', async () => {
  jest.spyOn(View.prototype, 'measure').mockImplementation((measured) => measured(0, 0, 390, 40, 0, 100));
  let isDown = true;
  playServices(() => (isDown ? { code: 500 } : { code: 200, data: [{ shopId: 8, shopName: '人民路店' }] }));
  // Two organisations are needed: by the time of the second change the shops of 131 have been
  // loaded, while those of 132 have never been asked for.
  useShopTreeStore.getState().updateTree([
    { label: '苏南组', value: '131' },
    { label: '苏北组', value: '132' },
  ]);
  render(
    <ApiProvider>
      <Bar />
      <Portal.Host />
    </ApiProvider>,
  );
  await settle();
  await pick('全部组织', '苏南组');
  // Has to come before the press, which sends the new request. That press only loads the shops;
  // the list is opened by the `pick` after it.
  isDown = false;
  await press('门店');
  await pick('门店', '8 人民路店');
  // The service sends the number 8; the filter holds it as text.
  expect(params.shopIds).toBe('8');
  // It goes on to narrow the list when those of another organisation fail.
  isDown = true;
  await pick('苏南组', '苏北组');
  expect(screen.getByText('8 人民路店')).toBeOnTheScreen();
});

// Each row gives a control, the title that opens it and the button that confirms its panel. Months
// count from 0 in `Date`, so `new Date(2026, 10, 5)` is shown as 11-5.
test.each<[SearchOption, string, string]>([
  [{ type: 'Time', method: 'Single', mode: 'M-D', dataIndex: 'date' }, '11-5 ', '确定'],
  [{ type: 'Button', dataIndex: 'tags', itemOptions: [{ titleKey: 'k', items: [] }] }, '筛选', '确定筛选'],
])('%j leaves alone what was chosen while its panel was open', async (option, title, confirm) => {
  jest.spyOn(View.prototype, 'measure').mockImplementation((measured) => measured(0, 0, 390, 40, 0, 100));
  const onChange = jest.fn();
  const draw = (shop?: string) => (
    <>
      <Search
        options={[option]}
        value={{ date: new Date(2026, 10, 5), shop }}
        onSearchParamsChange={onChange}
      />
      <Portal.Host />
    </>
  );
  const { rerender } = render(draw());
  await press(title);
  // The shop arrives while the panel is open. A panel that merged its choice into the filters it
  // was opened with would drop it.
  rerender(draw('人民路店'));
  await press(confirm);
  // Comparing the whole list of calls also proves that confirming reports just once.
  expect(onChange.mock.calls).toEqual([[expect.objectContaining({ shop: '人民路店' })]]);
});

test('a span reaches ninety days beyond the present one', () => {
  const { min, max } = timeBounds([new Date(2025, 4, 1), new Date(2025, 4, 31)]);
  // Each bound is counted from the nearer end of the span: 1 May less 90 days is 31 January, and
  // 31 May plus 90 days is 29 August.
  expect([min, max]).toEqual([new Date(2025, 0, 31), new Date(2025, 7, 29)]);
});
