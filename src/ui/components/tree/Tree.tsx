/*
 * Draws a tree of options as a flat list of rows and turns presses into a new selection. The
 * options are indexed once per list; the rows to show, the highlighted nodes and the search
 * results are all derived from that index together with the open set, the selection or the
 * keyword. A press goes from the row to `press`, which works out the next selection and passes it
 * to `change`, while `toggle` alters only what is open. During a search a second list takes the
 * tree's place, and both share the selection.
 */
import { type ReactElement, type ReactNode, useMemo, useState } from 'react';
import { FlatList, type RefreshControlProps, View } from 'react-native';
import { useControllableValue } from '@/ui/hooks/useControllableValue';
import { useListStart } from '@/ui/hooks/useListStart';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { toggleValue } from '@/ui/toggleValue';
import { LibraryEmpty } from '../empty/LibraryEmpty';
import { LibrarySeparator } from '../separator/LibrarySeparator';
import { KeywordBox } from './KeywordBox';
import { hasChildren, TreeItem } from './TreeItem';
import {
  indexTree,
  markedValues,
  nodesAbove,
  nodesOf,
  type TreeIndex,
  toggleBranch,
  visibleRows,
} from './treeIndex';
import {
  findAllChildrenValue,
  findAllParentNodeByValue,
  findNodeByValue,
  findParentNodeByValue,
  flattenDeepWidthChildren,
} from './treeNodes';
import {
  type TreeChangeInfo,
  TreeMultipleMode,
  type TreeOption,
  type TreeSearchRow,
  type TreeSelection,
  type TreeValue,
} from './treeOption';
import { buildHighlightLabelConfig, searchTree } from './treeSearch';

export interface TreeProps {
  /** Give the same list while nothing in it changes: a new one is laid out and drawn anew. */
  options: readonly TreeOption[];
  multiple?: boolean;
  multipleMode?: TreeMultipleMode;
  value?: TreeSelection;
  defaultValue?: TreeSelection;
  /** Told the selection, the node of each chosen value, and what was pressed. */
  onChange?(value: TreeSelection, nodes: (TreeOption | undefined)[], info: TreeChangeInfo): void;
  /** Single choice: a press on the chosen row clears the choice. */
  cancellable?: boolean;
  /**
   * When false, rows cannot be pressed, but nodes still open and close.
   */
  editable?: boolean;
  /**
   * Read at the first render only, as is `defaultExpandedValues`; nodes that arrive later start
   * closed.
   */
  defaultExpandAll?: boolean;
  /** Nodes that are open at first, together with all above them. */
  defaultExpandedValues?: readonly TreeValue[];
  /**
   * A node's own `renderSwitcherIcon` goes before this one.
   */
  renderSwitcherIcon?: () => ReactNode;
  /** Pixels that each level stands further in. */
  indent?: number | null;
  /** Shows a box for a keyword. */
  search?: boolean;
  /**
   * Both null and undefined give the built-in text; an empty string is kept.
   */
  placeholder?: string | null;
  /** Finds the rows for a keyword in place of the search by label. */
  onSearch?: (keyword: string, nodes: readonly TreeOption[]) => readonly TreeSearchRow[];
  /** The least height of the list's content; 200 when on. */
  minHeight?: boolean | number;
  onEndReached?: () => void;
  refreshControl?: ReactElement<RefreshControlProps>;
}

/**
 * Anything but a list counts as nothing chosen, so a multiple choice with the value null or
 * `'east'` starts from `[]`.
 */
export const asSelectionList = (selection: TreeSelection) => (Array.isArray(selection) ? selection : []);

/**
 * Adds the nodes above each named value, because an open node under a closed one is not seen.
 */
const openAtFirst = (index: TreeIndex, { defaultExpandAll, defaultExpandedValues = [] }: TreeProps) =>
  new Set(
    defaultExpandAll
      ? index.nodes.map((node) => node.value)
      : defaultExpandedValues.flatMap((value) => [
          value,
          ...nodesAbove(index, value).map((node) => node.value),
        ]),
  );

/**
 * Values must also differ as text: 1 and `'1'` would give two rows the same key.
 */
const keyOf = (row: TreeOption) => String(row.value);

function TreeRoot(props: TreeProps) {
  const { options, multiple = false, multipleMode = TreeMultipleMode.NORMAL, editable = true } = props;
  const { cancellable, renderSwitcherIcon, search = false, placeholder, onSearch, minHeight = true } = props;
  // Left out, the step is 24; null means no indent. With 24, a row on tier 2 stands 48 further in.
  const indent = props.indent === undefined ? 24 : (props.indent ?? 0);
  const [selection, change] = useControllableValue<TreeSelection>(props);
  const index = useMemo(() => indexTree(options), [options]);
  const [open, setOpen] = useState(() => openAtFirst(index, props));
  const [keyword, setKeyword] = useState('');
  const results = useListStart(keyword);

  // Gives rows a quick lookup in place of a search through the list. In a single choice the set
  // holds just the selection, even when that is null.
  const chosen = useMemo(
    () => new Set<unknown>(multiple ? asSelectionList(selection) : [selection]),
    [multiple, selection],
  );
  const marked = useMemo(() => markedValues(index, chosen), [index, chosen]);
  const rows = useMemo(() => visibleRows(index, open), [index, open]);
  // True when some option has children. Only then do rows without an icon keep its width free, so
  // a flat list has no gap in front.
  const isNested = index.nodes.length > options.length;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a function written in place is another one each time.
  const found = useMemo(() => {
    // `onSearch` is not among the dependencies: a new function alone does not search again, but a
    // new keyword or index does.
    if (!search) return [];
    return onSearch ? onSearch(keyword, index.nodes) : searchTree(index, keyword);
  }, [search, keyword, index]);

  // Rows are memoised, so the handler has to stay the same function from render to render while
  // still seeing the latest selection.
  const press = usePersistFn((option: TreeOption) => {
    const { value } = option;
    const checked = !chosen.has(value);
    if (multiple) {
      const before = asSelectionList(selection);
      // Independent choices turn one value alone. Otherwise the branch follows: a parent P over A
      // and B brings all of them in at once.
      const next =
        multipleMode === TreeMultipleMode.INDEPENDENT
          ? toggleValue(before, value)
          : toggleBranch(index, before, value);
      change(next, nodesOf(index, next), { checked, option });
    } else if (checked) {
      // Without `cancellable`, a press on the row already chosen falls through and reports
      // nothing.
      change(value, [option], { checked, option });
    } else if (cancellable) {
      change(null, [], { checked, option });
    }
  });
  const toggle = usePersistFn(({ value }: TreeOption) => {
    const next = new Set(open);
    // `delete` returns false for a value that was not there, so a closed node is added and an open
    // one removed. The work is done on a copy because React ignores a state that is the same
    // object.
    if (!next.delete(value)) next.add(value);
    setOpen(next);
  });

  // Shared by both lists. `handled` lets a tap on a result reach its row while the keyboard is up,
  // instead of only closing the keyboard.
  const list = {
    className: 'shrink',
    contentContainerStyle: { minHeight: minHeight === true ? 200 : minHeight || undefined },
    initialNumToRender: 16,
    windowSize: 7,
    keyExtractor: keyOf,
    keyboardShouldPersistTaps: 'handled',
    keyboardDismissMode: 'on-drag',
    onEndReached: props.onEndReached,
    refreshControl: props.refreshControl,
  } as const;
  // Passes plain flags and the one shared handler, so a row whose state has not changed compares
  // equal and is not drawn again.
  const rowState = (row: TreeOption) => ({
    multiple,
    active: chosen.has(row.value),
    disabled: row.disabled === true || !editable,
    onPress: press,
  });
  // The two lists have different keys, so React mounts a new one when a search begins or ends and
  // does not carry the scroll position over.
  return (
    <View className="shrink">
      {search && <KeywordBox placeholder={placeholder ?? '请输入关键字查询'} onChangeText={setKeyword} />}
      {search && keyword ? (
        <FlatList
          {...list}
          key="results"
          ref={results}
          data={found}
          ListEmptyComponent={
            <View className="h-52">
              <LibraryEmpty full />
            </View>
          }
          renderItem={({ item }) => <TreeItem row={item} found {...rowState(item)} />}
        />
      ) : (
        <FlatList
          {...list}
          key="tree"
          data={rows}
          ItemSeparatorComponent={LibrarySeparator}
          ListEmptyComponent={LibraryEmpty}
          renderItem={({ item }) => (
            <TreeItem
              row={item}
              indent={item.tier * indent}
              keepsSwitcher={isNested}
              labelHighlight={marked.has(item.value)}
              open={open.has(item.value) && hasChildren(item)}
              renderSwitcherIcon={renderSwitcherIcon}
              onToggle={toggle}
              {...rowState(item)}
            />
          )}
        />
      )}
    </View>
  );
}

/** Nodes to choose from, one level below the other, with an optional search. */
export const Tree = attachPropertiesToComponent(TreeRoot, {
  MultipleMode: TreeMultipleMode,
  findNodeByValue,
  findAllChildrenValue,
  findParentNodeByValue,
  findAllParentNodeByValue,
  flattenDeepWidthChildren,
  buildHighlightLabelConfig,
});
