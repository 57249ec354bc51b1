/*
 * Carries one react-hook-form object down the tree by React context, so that fields need no
 * `control` passed to them. The provider throws without a form and the hook throws without a
 * provider, so a caller that gets a record can use its `form` unchecked.
 */
import { createContext, type ReactNode, useContext } from 'react';
import type { FieldValues, UseFormReturn } from 'react-hook-form';

interface FormRecord<Values extends FieldValues = FieldValues> {
  form: UseFormReturn<Values>;
}

const FormContext = createContext<FormRecord | undefined>(undefined);

interface FormProviderProps<Values extends FieldValues> {
  value: FormRecord<Values>;
  children?: ReactNode;
}

/** Binds the form fields below it to one form. */
export function FormProvider<Values extends FieldValues>({ value, children }: FormProviderProps<Values>) {
  if (!value?.form) throw new Error('FormProvider value must include a valid control object');
  // The fields below name their values themselves.
  return <FormContext value={value as unknown as FormRecord}>{children}</FormContext>;
}

export function useFormContext() {
  const record = useContext(FormContext);
  if (!record) throw new Error('useFormContext must be used within a FormProvider');
  return record;
}
