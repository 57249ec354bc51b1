/*
 * Checks the tree's logic without rendering: how a selection spreads through a branch, which rows
 * are visible, how ancestors are found and how labels are cut for a search. Most cases share one
 * small tree, P over A and B, and Q over C and the disabled D, and its index.
 */
import { toggleValue } from '@/ui/toggleValue';
import { indexTree, toggleBranch, visibleRows } from './treeIndex';
import { findAllParentNodeByValue, findParentNodeByValue } from './treeNodes';
import type { TreeOption } from './treeOption';
import { buildHighlightLabelConfig, searchTree } from './treeSearch';

const node = (value: string, children?: TreeOption[]): TreeOption => ({ label: value, value, children });
const options = [
  node('P', [node('A', [node('A1')]), node('B')]),
  node('Q', [node('C'), { ...node('D'), disabled: true }]),
];
const index = indexTree(options);

// Each row gives the selection before, the value pressed and the exact order after. In the third,
// A1 completes A, and A together with B completes P, so they are added from the bottom up.
test.each([
  ['a parent takes all below it', [], 'P', ['A', 'A1', 'B', 'P']],
  ['letting go of a node lets go of those above it', ['A', 'A1', 'B', 'P'], 'A1', ['B']],
  ['the last child brings the nodes above it', ['B'], 'A1', ['B', 'A1', 'A', 'P']],
  ['a disabled sibling that is not chosen keeps its parent out', [], 'C', ['C']],
  ['a parent that is chosen already is not added again', ['P', 'A', 'A1'], 'B', ['P', 'A', 'A1', 'B']],
  ['a value of no node turns alone', ['x'], 'y', ['x', 'y']],
])('%s', (_case, selection, value, expected) => {
  expect(toggleBranch(index, selection, value)).toEqual(expected);
});

test('a node turns alone when the choices are independent', () => {
  expect(toggleValue([], 'P')).toEqual(['P']);
  expect(toggleValue(['A', 'P', 'B'], 'P')).toEqual(['A', 'B']);
});

test('only nodes below open ones are seen', () => {
  // Joins label and tier, so `A1` here is the node A on tier 1, not the node named A1. That one
  // would read `A12`.
  const seen = (...open: string[]) => visibleRows(index, new Set(open)).map((row) => row.label + row.tier);
  expect(seen()).toEqual(['P0', 'Q0']);
  expect(seen('P')).toEqual(['P0', 'A1', 'B1', 'Q0']);
  // A is open but P is not, so nothing below P shows.
  expect(seen('A', 'Q')).toEqual(['P0', 'Q0', 'C1', 'D1']);
});

test('a node is found from below', () => {
  expect(findParentNodeByValue(options, 'A1')?.value).toBe('A');
  expect(findParentNodeByValue(options, 'P')).toBeNull();
  expect(findAllParentNodeByValue(options, 'A1').map(({ value }) => value)).toEqual(['A', 'P']);
  expect(findAllParentNodeByValue(options, 'x')).toEqual([]);
});

/**
 * Writes the pieces as one string, with hits in brackets and bars between pieces; no pieces give
 * an empty string.
 */
const marked = (label: string | undefined, keyword: string) =>
  buildHighlightLabelConfig(label, keyword)
    .map(({ highlight, text }) => (highlight ? `[${text}]` : text))
    .join('|');

// Characters such as `(`, `.` and `*` are matched literally, and hits ignore case but keep the
// label's own spelling.
test.each([
  ['ABcab', 'ab', '[AB]|c|[ab]'],
  ['人民路店(1.5)', '(', '人民路店|[(]|1.5)'],
  ['人民路店(1.5)', '.', '人民路店(1|[.]|5)'],
  ['人民路店', '*', ''],
  ['人民路店', '', ''],
  [undefined, '店', ''],
])('%s with "%s" is cut into %s', (label, keyword, expected) => {
  expect(marked(label, keyword)).toBe(expected);
});

test('a search result says where it stands', () => {
  // The path after the label names the nearest parent first.
  const rows = searchTree(index, 'a1').map(({ labels }) => labels?.map(({ text }) => text));
  expect(rows).toEqual([['A1', ' / A / P']]);
});
