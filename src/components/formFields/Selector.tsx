import { Selector as KitSelector } from '@/ui/components/selector/Selector';
import type { SelectorOptions } from '@/ui/components/selector/SelectorInstance';
import { ChoiceField, LabelRow, type UnitProps } from './fieldParts';
import type { FieldProps } from './useField';

interface SelectorProps extends FieldProps, UnitProps {
  selectorOption: SelectorOptions;
  /** Gives a press the options that may not be there yet; without any nothing opens. */
  loadOptions?: () => Promise<SelectorOptions['options'] | undefined>;
}

/** One or several values of a tree. Its label bears no asterisk. */
export const Selector = ({ label, selectorOption, loadOptions, ...field }: SelectorProps) => (
  <ChoiceField
    {...field}
    title={<LabelRow label={label} />}
    choose={async ({ value, onChange }) => {
      const options = loadOptions ? await loadOptions() : selectorOption.options;
      if (options) onChange(await KitSelector({ ...selectorOption, options, value }));
    }}
  >
    {(value) =>
      selectorOption.multiple
        ? (value?.length ?? 0)
        : selectorOption.options.find((option) => option.value === value)?.label
    }
  </ChoiceField>
);
