import { isEqual, omit, pick } from 'es-toolkit';
import { useState } from 'react';
import { View } from 'react-native';
import { useSafeHeight } from '@/ui/hooks/useSafeHeight';
import { getDefaultValue } from '@/ui/kitUtils';
import { LibraryButton } from '../button/LibraryButton';
import { dismissedBy } from '../popup/dismissedBy';
import { PopupComponent, type PopupComponentProps } from '../popup/PopupComponent';
import { PopupHeader } from '../popup/PopupHeader';
import { PopupPage } from '../popup/PopupPage';
import { Text } from '../text/Text';
import { asSelectionList, Tree, type TreeProps } from '../tree/Tree';
import { indexTree, nodesOf } from '../tree/treeIndex';
import type { TreeOption, TreeSelection, TreeValue } from '../tree/treeOption';

const treeProps = [
  'options',
  'multiple',
  'multipleMode',
  'renderSwitcherIcon',
  'indent',
  'defaultExpandedValues',
  'defaultExpandAll',
  'search',
  'onSearch',
  'placeholder',
  'minHeight',
  'cancellable',
  'onEndReached',
  'refreshControl',
] as const;

export interface SelectorProps
  extends Pick<TreeProps, (typeof treeProps)[number] | 'value' | 'defaultValue'>,
    Omit<PopupComponentProps, 'position' | 'round' | 'safeAreaInsetTop' | 'onPressOverlay' | 'children'> {
  title?: string;
  confirmButtonText?: string | null;
  /** Told the choice: the pressed node, or what is ticked when the confirm button is pressed. */
  onChange?(value: TreeSelection, nodes: (TreeOption | undefined)[]): void;
  /** Multiple choice: gives the list to tick in place of the one that a press made. */
  onChangeImmediate?(value: TreeValue[]): TreeValue[];
  /** Told when the user turns away, and at every beginning to hide. */
  onClose?: () => void;
  /** Off: a sheet may reach under the status bar. */
  safeAreaInsetTop?: boolean;
}

const firstTicks = ({ value, defaultValue }: SelectorProps) =>
  Array.isArray(value) ? value : asSelectionList(defaultValue);

/** The popup of a choice from a tree, drawn where it is declared. */
export function SelectorComponent(props: SelectorProps) {
  const { title, value, multiple = false, search = false, options } = props;
  const { confirmButtonText, onChange, onChangeImmediate, onClose, safeAreaInsetTop } = props;
  const maxHeight = useSafeHeight({ top: safeAreaInsetTop, bottom: false });
  const [ticks, setTicks] = useState(() => firstTicks(props));
  const [given, setGiven] = useState({ value, multiple });
  // Compared by content: a list written in place is another one at each redraw and must not undo the ticks.
  if (!isEqual(given, { value, multiple })) {
    setGiven({ value, multiple });
    setTicks(asSelectionList(value));
  }

  const choice: Pick<TreeProps, 'value' | 'onChange'> = multiple
    ? {
        value: ticks,
        onChange: (next) => {
          const list = asSelectionList(next);
          setTicks(onChangeImmediate ? onChangeImmediate(list) : list);
        },
      }
    : { value: getDefaultValue(value, props.defaultValue), onChange };
  const confirm = () => onChange?.(ticks, nodesOf(indexTree(options), ticks));

  // The popup that slides out takes no more presses.
  const turnAway = props.visible ? onClose : undefined;
  const Panel = search ? PopupPage : PopupComponent;
  return (
    <Panel
      {...dismissedBy(() => turnAway?.())}
      {...omit(props, [...treeProps, ...ownProps])}
      position="bottom"
      round
      safeAreaInsetBottom
      style={[!search && { maxHeight }, props.style]}
    >
      <PopupHeader title={title} onClose={turnAway} />
      <Tree {...pick(props, [...treeProps])} {...choice} />
      {multiple && (
        <View className="mt-auto px-3 py-2">
          <LibraryButton className="h-11 rounded-lg" onPress={confirm}>
            <Text className="text-base font-semibold text-white">{confirmButtonText ?? '确定'}</Text>
          </LibraryButton>
        </View>
      )}
    </Panel>
  );
}

/** What the popup underneath must not see. */
const ownProps = [
  'title',
  'value',
  'defaultValue',
  'confirmButtonText',
  'onChange',
  'onChangeImmediate',
  'safeAreaInsetTop',
  'style',
] as const;
