import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { phone } from '@/platform/phone';
import { press } from '../../../../jest/user';
import { OverlayHost } from '../overlay/rootOverlay';
import { SimpleTabs } from './SimpleTabs';
import { TabBar, type TabBarItem } from './TabBar';
import { Tabs } from './Tabs';

const width = 390;
const pages = ['第一页', '第二页', '第三页'].map((title) => <Text key={title}>{title}</Text>);
const selected = () =>
  screen.getAllByRole('tab').findIndex((tab) => tab.props.accessibilityState?.selected === true);

/** Moves the pager as a finger does. */
const swipeTo = (place: number) => {
  const pager = screen.getByText('第一页', { includeHiddenElements: true });
  fireEvent(pager, 'layout', { nativeEvent: { layout: { width, height: 600, x: 0, y: 0 } } });
  fireEvent.scroll(pager, { nativeEvent: { contentOffset: { x: place * width, y: 0 } } });
};

afterEach(() => {
  phone.os = 'android';
});

describe('Tabs', () => {
  test('start at the given tab; of equal titles the first is chosen', () => {
    const onTabChange = jest.fn();
    render(
      <Tabs tabs={['报告', '进度', '报告']} selectedIndex={1} onTabChange={onTabChange}>
        {pages}
      </Tabs>,
    );
    expect(selected()).toBe(1);
    for (const tab of screen.getAllByRole('tab')) fireEvent.press(tab);
    expect(onTabChange.mock.calls).toEqual([[0], [1], [0]]);
    expect(selected()).toBe(0);
  });

  test.each([
    ['android', 1],
    ['ios', 0],
  ] as const)('a swipe on %s leaves tab %i chosen', (os, tab) => {
    phone.os = os;
    render(<Tabs tabs={['待办', '整改', '全部']}>{pages}</Tabs>);
    swipeTo(1);
    expect(selected()).toBe(tab);
  });
});

describe('TabBar', () => {
  test('follows the index, and reports a press', () => {
    const onTabChange = jest.fn();
    const bar = (index: number) => (
      <TabBar tabs={['待办', '整改', '全部']} index={index} onTabChange={onTabChange}>
        {pages}
      </TabBar>
    );
    render(bar(2));
    expect(selected()).toBe(2);
    screen.rerender(bar(1));
    expect(selected()).toBe(1);
    expect(onTabChange).not.toHaveBeenCalled();
    fireEvent.press(screen.getByText('待办'));
    expect(onTabChange.mock.calls).toEqual([[0]]);
  });

  test("an item of the caller's own chooses itself unless it names another", () => {
    const onTabChange = jest.fn();
    const item = ({ tabName, onChangeTab }: TabBarItem) => (
      <Text onPress={() => onChangeTab()}>{tabName}</Text>
    );
    render(<TabBar tabs={['待办', '整改']} renderTabItem={item} onTabChange={onTabChange} />);
    fireEvent.press(screen.getByText('整改'));
    expect(onTabChange.mock.calls).toEqual([[1]]);
  });
});

test('SimpleTabs offer every tab in a sheet; closing it keeps the chosen one', async () => {
  const setActiveTabKey = jest.fn();
  const tabs = [
    { key: 'a', tab: '食品安全' },
    { key: 'b', tab: '设备设施' },
  ];
  render(
    <OverlayHost>
      <SimpleTabs tabs={tabs} activeTabKey="a" setActiveTabKey={setActiveTabKey} />
    </OverlayHost>,
  );
  const openSheet = async () => {
    // On a busy phone both taps of an impatient user are heard before the sheet is seen.
    const opener = screen.getByLabelText('全部分类');
    fireEvent.press(opener);
    await press(opener, 300);
  };
  await openSheet();
  fireEvent.press(screen.getByLabelText('mask'));
  await waitFor(() => expect(screen.queryByText('分类')).toBeNull());
  expect(setActiveTabKey).not.toHaveBeenCalled();

  await openSheet();
  fireEvent.press(screen.getByRole('button', { name: '设备设施' }));
  await waitFor(() => expect(setActiveTabKey.mock.calls).toEqual([['b']]));
});
