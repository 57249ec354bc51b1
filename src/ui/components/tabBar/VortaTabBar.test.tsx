/*
 * Tests the motion rules as plain functions with worked numbers, and then renders the whole bar to
 * see which tab it reports.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { labelMotion, movedByHand, stripTarget, tabStops } from './tabMotion';
import { VortaTabBar } from './VortaTabBar';

const rect = (x: number, width: number) => ({ x, width, y: 0, height: 44 });

test('the bar stands centred under each tab', () => {
  // 0 + 60 / 2 - 24 / 2 = 18 for the first tab, and 68 + 80 / 2 - 24 / 2 = 96 for the second.
  expect(tabStops([rect(0, 60), rect(68, 80)], 24)).toEqual([18, 96]);
});

// The middle tab gives 400 + 30 - 195 = 235. The last would give 675 but is held at 900 - 390 =
// 510, the end of the content. In the first case the content is narrower than the strip, so the
// limit is negative and 0 wins.
test.each([
  ['tabs narrower than the strip', rect(100, 60), 200, 390, 0],
  ['a tab in the middle', rect(400, 60), 900, 390, 235],
  ['the last tab', rect(840, 60), 900, 390, 510],
])('the strip scrolls for %s', (_, tab, content, strip, target) => {
  expect(stripTarget(tab, content, strip)).toBe(target);
});

test('labels grow under a finger, but a jump passes the tabs between unchanged', () => {
  const jump = { page: 3, settledPage: 0, byHand: false, os: 'android' } as const;
  // Tab 1 is neither the page left nor the target, so its label stays flat while the pages rush
  // past it.
  expect(labelMotion(1, jump).scale).toEqual([1, 1, 1]);
  expect(labelMotion(3, jump).scale).toEqual([1, 1.2, 1]);
  expect(labelMotion(1, { ...jump, byHand: true })).toEqual({
    inputRange: [0, 1, 2],
    scale: [1, 1.2, 1],
    opacity: [0.8, 1, 0.8],
  });
  // On iOS the label of the page left behind is tied to the target, page 3: it stays large until
  // the pager comes within one page of it.
  expect(labelMotion(0, { ...jump, os: 'ios' })).toEqual({
    inputRange: [2, 3, 4],
    scale: [1.2, 1, 1.2],
    opacity: [1, 0.8, 1],
  });
});

test('an iPhone that reports rest in the middle of a swipe still moves by hand', () => {
  const dragging = { scrollState: 'dragging', byHand: true } as const;
  expect(movedByHand(dragging, 'idle', 'android')).toBe(false);
  expect(movedByHand(dragging, 'idle', 'ios')).toBe(true);
  // After settling, "idle" means rest on iOS too.
  expect(movedByHand({ scrollState: 'settling', byHand: true }, 'idle', 'ios')).toBe(false);
});

test('the chosen tab is reported at first, on a press and on a change from outside', () => {
  const onTabChange = jest.fn();
  const bar = (index: number) => (
    <VortaTabBar tabs={['待审批', '已审批']} index={index} onTabChange={onTabChange}>
      {null}
      <Text>第二页</Text>
    </VortaTabBar>
  );
  render(bar(1));
  expect(onTabChange).toHaveBeenLastCalledWith(1);
  // Drops the report made on mount, so that the next check sees only the press.
  onTabChange.mockClear();
  fireEvent.press(screen.getByText('待审批'));
  expect(onTabChange).toHaveBeenCalledWith(0);
  screen.rerender(bar(0));
  expect(onTabChange).toHaveBeenLastCalledWith(0);
});
