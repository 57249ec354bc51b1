import { fireEvent, render, screen } from '@testing-library/react-native';
import { Fragment } from 'react';
import { Text } from 'react-native';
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
