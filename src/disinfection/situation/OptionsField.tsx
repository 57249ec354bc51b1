/*
 * Shows a field's options as rows to tick, and writes the choice back to the form. With `multiple`
 * the form value is a list, otherwise a single text; inside, both are handled as a list, so the
 * rows need only one way to tell whether they are chosen.
 */
import { View } from 'react-native';
import { ErrorText, LabelRow } from '@/components/formFields/fieldParts';
import { type FieldProps, useField } from '@/components/formFields/useField';
import { RadioGroup } from '@/ui/components/radioGroup/RadioGroupItem';
import { toggleValue } from '@/ui/toggleValue';
import { TickRow } from '../TickRow';

interface OptionsFieldProps extends FieldProps {
  options: { label: string; value: string }[];
  /** Whether several may be chosen. */
  multiple?: boolean;
}

/** One or several of a few options, each a row of its own. */
export function OptionsField({ label, options, multiple = false, ...controller }: OptionsFieldProps) {
  const { value, onChange, error } = useField(controller);
  // No value gives an empty list, "a" gives ["a"], and a list stays as it is.
  const chosen: string[] = [value ?? []].flat();
  const press = (option: string) => onChange(multiple ? toggleValue(chosen, option) : option);
  return (
    <View className="gap-2">
      <LabelRow label={label} rules={controller.rules} />
      <RadioGroup
        className="gap-0"
        mode={multiple ? 'checkbox' : 'radio'}
        value={chosen}
        onValueChange={press}
      >
        {options.map((option) => (
          <TickRow key={option.value} {...option} isChosen={chosen.includes(option.value)} onPress={press} />
        ))}
      </RadioGroup>
      <ErrorText error={error} />
    </View>
  );
}
