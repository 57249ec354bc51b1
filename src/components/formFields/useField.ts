import type { ReactNode } from 'react';
import { type FieldValues, type UseControllerProps, useController } from 'react-hook-form';
import { useFormContext } from './FormContext';

export interface FieldProps extends Omit<UseControllerProps<FieldValues>, 'control'> {
  label?: ReactNode;
}

/** A field's value in the surrounding form, and what the form finds wrong with it. */
export function useField(props: FieldProps) {
  const { form } = useFormContext();
  const { field, formState } = useController({ ...props, control: form.control });
  return { ...field, error: formState.errors[props.name] };
}
