import type { FieldErrors, FieldValues, UseFormReturn } from 'react-hook-form';
import { useRunSoon } from '../components/useRunSoon';
import { endWarning, warn } from './warnings';

/** Tells the user what the first failing field lacks. */
export const tellFirstError = (errors: FieldErrors) => {
  const first = Object.values(errors).find((error) => error?.message);
  warn(String(first?.message ?? ''));
};

interface SubmittedForm<Values extends FieldValues>
  extends Pick<UseFormReturn<Values>, 'clearErrors' | 'handleSubmit'> {
  /** Asked when the values are taken: whether they hold all that the user has added. */
  isReady?: () => boolean;
}

/** Checks a form and hands its values on. The check begins anew: errors of an earlier one would be told first. */
export const submitForm = <Values extends FieldValues>(
  { clearErrors, handleSubmit, isReady = () => true }: SubmittedForm<Values>,
  send: (values: Values) => unknown,
) => {
  clearErrors();
  endWarning();
  return handleSubmit((values) => isReady() && send(values), tellFirstError)();
};

/** The button of a form: each burst of presses checks the form and sends it once. */
export const useSubmit = <Values extends FieldValues>(
  form: SubmittedForm<Values>,
  send: (values: Values) => Promise<unknown>,
) => {
  const { isBusy, runSoon } = useRunSoon(send);
  return { isBusy, submit: () => submitForm(form, runSoon) };
};
