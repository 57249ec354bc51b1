/*
 * Shows the label of one held value as a bar title and lets a press open the option panel to
 * change it. The held value enters the panel as its starting choice; when the popup's promise
 * fulfils, the value and its first node go to `change`, and the title is looked up anew. A
 * rejected promise leaves the value as it was.
 */
import { useMemo } from 'react';
import { useControllableValue } from '@/ui/hooks/useControllableValue';
import type { TreeProps } from '../tree/Tree';
import type { TreeValue } from '../tree/treeOption';
import { type PanelSettings, usePanelSettings } from './config';
import { DropdownSelectorPopup } from './DropdownSelectorPopup';
import { DropdownText, type DropdownTextProps } from './DropdownText';
import { type DropdownOption, findTitleNode } from './dropdownOption';
import { useBarPanel } from './useBarPanel';

/** What titles with options have in common. */
export interface OptionTitleProps<Value extends TreeValue>
  extends PanelSettings,
    Pick<TreeProps, 'search' | 'onSearch' | 'cancellable'>,
    Omit<DropdownTextProps, 'title' | 'active' | 'badge' | 'onPress' | 'className'> {
  options: readonly DropdownOption<Value>[];
  /** The title while nothing is chosen. */
  placeholder?: string;
  loading?: boolean;
  titleClassName?: string;
}

export interface DropdownItemProps<Value extends TreeValue> extends OptionTitleProps<Value> {
  value?: Value | null;
  defaultValue?: Value | null;
  onChange?: (value: Value | null, node?: DropdownOption<Value>) => void;
}

/** A title that holds one value of its options. */
export function DropdownItem<Value extends TreeValue>(props: DropdownItemProps<Value>) {
  // `useControllableValue` reads the value props from the whole `props`; they are taken out here
  // so that `cell` does not hand them on to `DropdownText`.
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
    duration,
    zIndex,
    closeOnPressOutside,
    titleClassName,
    ...cell
  } = props;
  const [chosen, change] = useControllableValue<Value | null | undefined>(props);
  const settings = usePanelSettings({ duration, zIndex, closeOnPressOutside });
  // The empty rejection handler turns a rejected popup into a normal end. Standing beside the
  // success handler, it does not swallow what `change` throws.
  const [active, press] = useBarPanel((place) =>
    DropdownSelectorPopup({
      ...place,
      ...settings,
      options,
      defaultValue: chosen,
      search,
      onSearch,
      cancellable,
    }).then(
      ({ value, data }) => change(value, data[0]),
      () => {},
    ),
  );
  // No match gives no node, and the title falls back to `placeholder`.
  const node = useMemo(() => findTitleNode(options, chosen), [options, chosen]);
  return (
    <DropdownText
      {...cell}
      title={loading ? '加载中...' : (node?.label ?? placeholder)}
      badge={node?.badge}
      active={active}
      disabled={disabled || loading}
      className={titleClassName}
      onPress={press}
    />
  );
}
