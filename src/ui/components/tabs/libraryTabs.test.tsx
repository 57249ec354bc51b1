import { fireEvent, render, screen } from '@testing-library/react-native';
import { Fragment } from 'react';
import { ScrollView, Text } from 'react-native';
import { LibraryTabs } from './LibraryTabs';

const { TabPane } = LibraryTabs;

const built = jest.fn(() => <Text>三</Text>);
const Third = () => built();

test('panes in groups and behind conditions make tabs with their own keys', () => {
  const onChange = jest.fn();
  const isGray = Boolean(0);
  render(
    <LibraryTabs onChange={onChange}>
      <Fragment key="new">
        <TabPane key="0" tab="待办">
          <Text>一</Text>
        </TabPane>
        {isGray && <TabPane key="9" tab="(新)" />}
      </Fragment>
      {[<TabPane key="1" tab="已办" />]}
      <TabPane key="2" tab="抄送" lazyRender>
        <Third />
      </TabPane>
    </LibraryTabs>,
  );
  expect(screen.getAllByRole('tab')).toHaveLength(3);
  expect(screen.getByText('一')).toBeTruthy();
  expect(built).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('抄送'));
  fireEvent.press(screen.getByText('抄送'));
  expect(onChange.mock.calls).toEqual([['2']]);
  expect(screen.getByText('三')).toBeTruthy();
});

test('an owner that holds the key decides', () => {
  const draw = (activeKey: string) => (
    <LibraryTabs activeKey={activeKey}>
      <TabPane key="a" tab="甲" />
      <TabPane key="b" tab="乙" />
    </LibraryTabs>
  );
  const { rerender } = render(draw('a'));
  fireEvent.press(screen.getByText('乙'));
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('甲');
  rerender(draw('b'));
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('乙');
});

test('the first pane takes the place of a chosen one that is gone', () => {
  const draw = (...titles: string[]) => (
    <LibraryTabs>
      {titles.map((title) => (
        <TabPane key={title} tab={title}>
          <Text>{title}的任务</Text>
        </TabPane>
      ))}
    </LibraryTabs>
  );
  const { rerender } = render(draw('甲', '乙'));
  fireEvent.press(screen.getByText('乙'));
  rerender(draw('丙', '甲'));
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('丙');
  expect(screen.getByText('丙的任务')).toBeVisible();
});

test('the chosen tab is in sight from the start and after others come before it, and stays where the user scrolls it', () => {
  const scrollTo = jest.mocked(ScrollView.prototype.scrollTo).mockClear();
  const draw = (names: string[]) => (
    <LibraryTabs activeKey="乙">
      {names.map((name) => (
        <TabPane key={name} tab={name} />
      ))}
    </LibraryTabs>
  );
  const { rerender } = render(draw(['甲', '乙']));
  const bar = screen.UNSAFE_getByType(ScrollView);
  const lay = (view: typeof bar, width: number) =>
    fireEvent(view, 'layout', { nativeEvent: { layout: { x: 0, y: 0, width, height: 44 } } });
  lay(bar, 100);
  fireEvent(bar, 'contentSizeChange', 400, 44);
  lay(screen.getByRole('tab', { name: '甲' }), 200);
  lay(screen.getByRole('tab', { name: '乙' }), 60);
  lay(bar, 120);
  expect(scrollTo.mock.calls).toEqual([[{ x: 180, animated: false }]]);
  rerender(draw(['新', '甲', '乙']));
  lay(screen.getByRole('tab', { name: '新' }), 200);
  // Narrower than the tabs together, as a browser rounds each width.
  fireEvent(bar, 'contentSizeChange', 459, 44);
  expect(scrollTo.mock.calls.slice(1)).toEqual([[{ x: 339, animated: true }]]);
});
