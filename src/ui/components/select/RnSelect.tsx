/*
 * Assembles the select parts into one control, with an item for each entry of a plain option list.
 * Properties for the inner parts are passed through in separate objects, and the remaining ones go
 * to the root.
 */
import type { ComponentProps } from 'react';
import { Select, SelectContent, SelectGroup, SelectItem, SelectTrigger, SelectValue } from './Select';

/**
 * `value` also serves as the React key, so it must be unique within the list.
 */
type Option = Pick<ComponentProps<typeof SelectItem>, 'value' | 'label' | 'disabled'>;

interface RnSelectProps extends ComponentProps<typeof Select> {
  options?: Option[];
  placeholder?: string;
  /**
   * Spread after the default width, so a `className` in here replaces `w-40` and is not merged
   * with it.
   */
  selectTriggerProps?: ComponentProps<typeof SelectTrigger>;
  selectValueProps?: Partial<ComponentProps<typeof SelectValue>>;
  selectContentProps?: ComponentProps<typeof SelectContent>;
  selectGroupProps?: ComponentProps<typeof SelectGroup>;
}

/** A select control built from a list of options. */
export default function RnSelect({
  options = [],
  placeholder = '请选择',
  selectTriggerProps,
  selectValueProps,
  selectContentProps,
  selectGroupProps,
  ...select
}: RnSelectProps) {
  // With no options nothing is drawn, not even the trigger or its placeholder.
  if (!options.length) return null;
  return (
    <Select {...select}>
      <SelectTrigger className="w-40" {...selectTriggerProps}>
        <SelectValue placeholder={placeholder} {...selectValueProps} />
      </SelectTrigger>
      <SelectContent className="w-40" {...selectContentProps}>
        <SelectGroup {...selectGroupProps}>
          {options.map((option) => (
            <SelectItem key={option.value} {...option} />
          ))}
        </SelectGroup>
      </SelectContent>
    </Select>
  );
}
