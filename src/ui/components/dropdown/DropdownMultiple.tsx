/*
 * Holds a list of values and shows their joined labels as one bar title. A press opens the panel
 * in multiple mode with the held list as its start; a fulfilled popup hands the whole new list and
 * its nodes to `change`, while a rejected one changes nothing.
 */
import { useMemo } from 'react';
import { useControllableValue } from '@/ui/hooks/useControllableValue';
import type { TreeProps } from '../tree/Tree';
import type { TreeValue } from '../tree/treeOption';
import { usePanelSettings } from './config';
import type { OptionTitleProps } from './DropdownItem';
import type { BeforeChecked } from './DropdownSelectorMethod';
import { DropdownSelectorPopup } from './DropdownSelectorPopup';
import { DropdownText } from './DropdownText';
import { type DropdownOption, joinLabels } from './dropdownOption';
import { useBarPanel } from './useBarPanel';

export interface DropdownMultipleProps<Value extends TreeValue>
  extends OptionTitleProps<Value>,
    Pick<TreeProps, 'multipleMode' | 'defaultExpandAll'> {
  value?: Value[] | null;
  defaultValue?: Value[] | null;
  /**
   * `nodes` may hold undefined, so check an entry before reading its label.
   */
  onChange?: (value: Value[], nodes: (DropdownOption<Value> | undefined)[]) => void;
  beforeChecked?: BeforeChecked;
}

/** A title that holds several values of its options. */
export function DropdownMultiple<Value extends TreeValue>(props: DropdownMultipleProps<Value>) {
  const {
    options,
    value: _value,
    defaultValue: _defaultValue,
    onChange: _onChange,
    placeholder = '',
    loading = false,
    disabled = false,
    search,
    onSearch,
    cancellable,
    multipleMode,
    defaultExpandAll,
    beforeChecked,
    duration,
    zIndex,
    closeOnPressOutside,
    titleClassName,
    ...cell
  } = props;
  // Null and undefined both count as nothing chosen; they become an empty list where the panel and
  // the labels need one.
  const [chosen, change] = useControllableValue<Value[] | null | undefined>(props);
  const settings = usePanelSettings({ duration, zIndex, closeOnPressOutside });
  const [active, press] = useBarPanel((place) =>
    DropdownSelectorPopup({
      ...place,
      ...settings,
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
    ),
  );
  // The memo depends on `chosen` itself, as `chosen ?? []` is a new array at each render while
  // nothing is chosen. An empty string gives way to the placeholder through `||`, which `??` would
  // not do.
  const labels = useMemo(() => joinLabels(options, chosen ?? []), [options, chosen]);
  return (
    <DropdownText
      {...cell}
      title={loading ? '加载中...' : labels || placeholder}
      active={active}
      disabled={disabled || loading}
      className={titleClassName}
      onPress={press}
    />
  );
}
