import { Selector as KitSelector } from '@/ui/components/selector/Selector';
import type { SelectorOptions } from '@/ui/components/selector/SelectorInstance';
import { ChoiceCell, LabelRow, type UnitProps } from './fieldParts';
import { type FieldProps, useField } from './useField';

export interface SelectorProps extends FieldProps, UnitProps {
  selectorOption: SelectorOptions;
}

/** One or several values of a tree. */
export function Selector({ label, selectorOption, lefUnit, rightUnit, ...controller }: SelectorProps) {
  const { value, onChange, error } = useField(controller);
  const { multiple, options } = selectorOption;
  const choose = () => KitSelector({ ...selectorOption, value }).then(onChange);
  return (
    <ChoiceCell
      title={<LabelRow label={label} />}
      lefUnit={lefUnit}
      rightUnit={rightUnit}
      error={error}
      choose={choose}
    >
      {multiple ? (value?.length ?? 0) : options.find((option) => option.value === value)?.label}
    </ChoiceCell>
  );
}
