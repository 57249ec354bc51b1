/*
 * Draws the option tree in a panel at the bar and reports one choice or a confirmed set. With a
 * single value, a tap goes through `choose` and ends the panel at once; with several, ticks gather
 * in `selection`, possibly altered by `beforeChecked`, until the confirm button sends them.
 * Choice, confirm and dismissal all leave through `end`, which hands the owner's callback to
 * `endShowing`.
 */
import { uniq, without } from 'es-toolkit';
import { useMemo, useState } from 'react';
import { Keyboard, View } from 'react-native';
import { LibraryButton } from '../../button/LibraryButton';
import { logFailure } from '../../overlay/logFailure';
import { useShowing } from '../../overlay/showOverlay';
import { dismissedBy } from '../../popup/dismissedBy';
import { Text } from '../../text/Text';
import { asSelectionList, Tree, type TreeProps } from '../../tree/Tree';
import { indexTree, nodesOf } from '../../tree/treeIndex';
import type { TreeChangeInfo, TreeOption, TreeSelection, TreeValue } from '../../tree/treeOption';
import type { PanelSettings } from '../config';
import { DropdownPopup } from '../DropdownPopup';
import type { BarPlace } from '../framePlace';
import { type DropdownOption, toTreeRows } from './dropdownOption';

/**
 * Decides what a tick adds: the values of the answer take the place of the pressed row's own. `value` is an empty
 * list.
 */
export type BeforeChecked = (
  tick: TreeChangeInfo & { value: TreeValue[] },
) => TreeValue[] | undefined | Promise<TreeValue[] | undefined>;

export interface SelectorPanelOptions
  extends BarPlace,
    PanelSettings,
    Pick<
      TreeProps,
      'multiple' | 'multipleMode' | 'defaultExpandAll' | 'search' | 'onSearch' | 'cancellable'
    > {
  options: readonly DropdownOption[];
  /** What is chosen when the panel opens. */
  defaultValue?: TreeSelection;
  beforeChecked?: BeforeChecked;
  /**
   * With several values `nodes` runs along `value`, with undefined where no node has the value;
   * with a single one it holds that node or is empty.
   */
  onConfirm?: (value: TreeSelection, nodes: (TreeOption | undefined)[]) => void;
  onCancel?: () => void;
}

/** The panel of a title: one tap chooses, or several values are ticked and confirmed. */
export function DropdownSelectorMethod({
  options,
  defaultValue,
  multiple = false,
  multipleMode,
  defaultExpandAll,
  search,
  onSearch,
  cancellable,
  beforeChecked,
  onConfirm,
  onCancel,
  ...frame
}: SelectorPanelOptions & { onClosed?: () => void }) {
  const { visible, end: endShowing } = useShowing();
  // Read only at mount, so a later `defaultValue` does not disturb ticks in progress.
  const [selection, setSelection] = useState(() => asSelectionList(defaultValue));
  const rows = useMemo(() => toTreeRows(options), [options]);
  // Built from the owner's options rather than from `rows`, so a confirm gives nodes that still
  // have their badges.
  const index = useMemo(() => indexTree(options), [options]);

  const end = (tell: () => void) =>
    endShowing(() => {
      Keyboard.dismiss();
      tell();
    });
  const dismiss = () => end(() => onCancel?.());

  // Letting the chosen row go gives null, which finds no node and is told with an empty list.
  const choose = (value: TreeSelection) =>
    end(() => {
      const node = Tree.findNodeByValue(options, value);
      onConfirm?.(value, node ? [node] : []);
    });

  // With `beforeChecked`, the tree's own `next` is set aside: the tree is drawn from `selection`,
  // so a tick shows only when the answer is in. An undefined answer or a failure leaves the
  // selection as it is; an empty list takes the pressed value out.
  const tick = async (next: TreeValue[], info: TreeChangeInfo) => {
    if (!beforeChecked) {
      setSelection(next);
      return;
    }
    try {
      // Example: D awaits its answer while E is ticked. The answer ['B', 'E'] then meets ['E'],
      // there is no D to leave out, and `uniq` gives ['E', 'B'].
      const added = await beforeChecked({ value: [], ...info });
      // More may have been ticked while the answer was awaited.
      if (added) setSelection((latest) => uniq([...without(latest, info.option.value), ...added]));
    } catch (error) {
      logFailure('DropdownSelectorMethod', error);
    }
  };

  // The full set is every node of the index, parents and disabled ones too; comparing the counts
  // decides which way the button works.
  const isFull = selection.length === index.nodes.length;
  return (
    <DropdownPopup {...frame} visible={visible} onPressShade={dismiss} {...dismissedBy(dismiss)}>
      <Tree
        options={rows}
        multiple={multiple}
        multipleMode={multipleMode}
        defaultExpandAll={defaultExpandAll}
        minHeight={false}
        search={search}
        onSearch={onSearch}
        cancellable={cancellable}
        {...(multiple
          ? { value: selection, onChange: (next, _nodes, info) => tick(asSelectionList(next), info) }
          : { defaultValue, onChange: choose })}
      />
      {multiple && (
        <View className="h-[50px] flex-row items-center gap-2 border-t border-mist px-3">
          <LibraryButton
            variant="ghost"
            className="h-11 min-w-[92px]"
            onPress={() => setSelection(isFull ? [] : index.nodes.map((node) => node.value))}
          >
            <Text>{isFull ? '全不选' : '全选'}</Text>
          </LibraryButton>
          <LibraryButton className="h-11 min-w-[92px] bg-primary/10" onPress={dismiss}>
            <Text className="text-primary">取消</Text>
          </LibraryButton>
          <LibraryButton
            className="h-11 flex-1"
            onPress={() => end(() => onConfirm?.(selection, nodesOf(index, selection)))}
          >
            <Text className="text-white">确认</Text>
          </LibraryButton>
        </View>
      )}
    </DropdownPopup>
  );
}
