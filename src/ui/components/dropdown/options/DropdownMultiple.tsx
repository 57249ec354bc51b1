/*
 * Holds a list of values and names them in the title, while `PanelTitle` takes care of the press,
 * the panel settings and the open mark. It passes an `open` that starts the selector with the held
 * list, and a confirm hands the new values with their nodes to `change`. A dismissal becomes a
 * fulfilled promise and changes nothing.
 */
import { useMemo } from 'react';
import { useControllableValue } from '@/ui/hooks/useControllableValue';
import type { TreeProps } from '../../tree/Tree';
import type { TreeValue } from '../../tree/treeOption';
import { PanelTitle } from '../PanelTitle';
import type { OptionTitleProps } from './DropdownItem';
import type { BeforeChecked } from './DropdownSelectorMethod';
import { DropdownSelectorPopup } from './DropdownSelectorPopup';
import { type DropdownOption, joinLabels } from './dropdownOption';

export interface DropdownMultipleProps<Value extends TreeValue>
  extends OptionTitleProps<Value>,
    Pick<TreeProps, 'multipleMode' | 'defaultExpandAll'> {
  value?: Value[] | null;
  defaultValue?: Value[] | null;
  onChange?: (value: Value[], nodes: (DropdownOption<Value> | undefined)[]) => void;
  beforeChecked?: BeforeChecked;
}

/** A title that holds several values of its options. */
export function DropdownMultiple<Value extends TreeValue>(props: DropdownMultipleProps<Value>) {
  // `title` keeps `loading`, `disabled` and the panel settings, which `PanelTitle` handles itself.
  const {
    options,
    value: _value,
    defaultValue: _defaultValue,
    onChange: _onChange,
    placeholder = '',
    search,
    onSearch,
    cancellable,
    multipleMode,
    defaultExpandAll,
    beforeChecked,
    ...title
  } = props;
  const [chosen, change] = useControllableValue<Value[] | null | undefined>(props);
  // Labels follow the order of the tree, not of ticking: ['B', 'A'] with A above B reads A's label
  // first. Values without a node add nothing, and if no label is left the placeholder shows.
  const labels = useMemo(() => joinLabels(options, chosen ?? []), [options, chosen]);
  return (
    <PanelTitle
      {...title}
      title={labels || placeholder}
      open={(panel) =>
        DropdownSelectorPopup({
          ...panel,
          multiple: true,
          options,
          defaultValue: chosen ?? [],
          search,
          onSearch,
          cancellable,
          multipleMode,
          defaultExpandAll,
          beforeChecked,
        }).then(
          ({ value, data }) => change(value, data),
          () => {},
        )
      }
    />
  );
}
