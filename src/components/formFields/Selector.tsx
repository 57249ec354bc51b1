import { Selector as KitSelector } from '@/ui/components/selector/Selector';
import type { SelectorOptions } from '@/ui/components/selector/SelectorInstance';
import { ChoiceField, LabelRow, type UnitProps } from './fieldParts';
import type { FieldProps } from './useField';

interface SelectorProps extends FieldProps, UnitProps {
  selectorOption: SelectorOptions;
}

/** One or several values of a tree. Its label bears no asterisk. */
export const Selector = ({ label, selectorOption, ...field }: SelectorProps) => (
  <ChoiceField
    {...field}
    title={<LabelRow label={label} />}
    choose={({ value, onChange }) => KitSelector({ ...selectorOption, value }).then(onChange)}
  >
    {(value) =>
      selectorOption.multiple
        ? (value?.length ?? 0)
        : selectorOption.options.find((option) => option.value === value)?.label
    }
  </ChoiceField>
);
