import { useMemo } from 'react';
import { useControllableValue } from '@/ui/hooks/useControllableValue';
import type { TreeProps } from '../../tree/Tree';
import type { TreeValue } from '../../tree/treeOption';
import { PanelTitle, type PanelTitleOptions } from '../PanelTitle';
import { DropdownSelectorPopup } from './DropdownSelectorPopup';
import { type DropdownOption, findTitleNode } from './dropdownOption';

/** What titles with options have in common. */
export interface OptionTitleProps<Value extends TreeValue>
  extends PanelTitleOptions,
    Pick<TreeProps, 'search' | 'onSearch' | 'cancellable'> {
  options: readonly DropdownOption<Value>[];
  /** The title while nothing is chosen. */
  placeholder?: string;
}

export interface DropdownItemProps<Value extends TreeValue> extends OptionTitleProps<Value> {
  value?: Value | null;
  defaultValue?: Value | null;
  onChange?: (value: Value | null, node?: DropdownOption<Value>) => void;
}

/** A choice that was found by a search would otherwise have to be searched again to be cleared. */
const withFirst = <Option,>(options: readonly Option[], first?: Option) =>
  first && options.includes(first) ? [first, ...options.filter((option) => option !== first)] : options;

/** A title that holds one value of its options. */
export function DropdownItem<Value extends TreeValue>(props: DropdownItemProps<Value>) {
  const {
    options,
    value: _value,
    defaultValue: _defaultValue,
    onChange: _onChange,
    placeholder = '',
    search,
    onSearch,
    cancellable,
    ...title
  } = props;
  const [chosen, change] = useControllableValue<Value | null | undefined>(props);
  const node = useMemo(() => findTitleNode(options, chosen), [options, chosen]);
  return (
    <PanelTitle
      {...title}
      title={node?.label ?? placeholder}
      badge={node?.badge}
      open={(panel) =>
        DropdownSelectorPopup({
          ...panel,
          options: search && cancellable ? withFirst(options, node) : options,
          defaultValue: chosen,
          search,
          onSearch,
          cancellable,
        }).then(
          ({ value, data }) => change(value, data[0]),
          () => {},
        )
      }
    />
  );
}
