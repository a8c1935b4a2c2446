import { FORM_ERROR, type MutableState } from 'final-form';

/** Answers whether that was the last one. */
function removeSubmitError<Values>(key: string, formState: MutableState<Values>['formState']): boolean {
  const { [key]: removed, ...others } = formState.submitErrors ?? {};
  if (removed === undefined) return false;
  const wasLast = Object.keys(others).length === 0;
  formState.submitErrors = wasLast ? undefined : others;
  if (wasLast) formState.submitError = undefined;
  return wasLast;
}

/** Installed as `removeSubmitError`, it takes back what a submit had against a field once that is changed. */
export function removeSubmitFieldErrorMutator<Values>(
  [name]: string[],
  { formState }: MutableState<Values>,
): void {
  if (name && removeSubmitError(name, formState)) formState.submitFailed = false;
}

/** Installed as `removeSubmitError`, it takes back what a submit had against the whole form. That it failed stays. */
export function removeSubmitFormErrorMutator<Values>(
  _names: string[],
  { formState }: MutableState<Values>,
): void {
  removeSubmitError(FORM_ERROR, formState);
}
