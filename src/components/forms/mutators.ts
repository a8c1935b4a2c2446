import type { MutableState } from 'final-form';

/** Installed as `removeSubmitError`, it takes back what a submit had against a field once that is changed. */
export function removeSubmitFieldErrorMutator<Values>(
  [name]: string[],
  { formState }: MutableState<Values>,
): void {
  const { [name ?? '']: removed, ...others } = formState.submitErrors ?? {};
  if (removed === undefined) return;
  const isClean = Object.keys(others).length === 0;
  formState.submitErrors = isClean ? undefined : others;
  if (!isClean) return;
  formState.submitError = undefined;
  formState.submitFailed = false;
}

/** Installed as `removeSubmitError`, it takes back what a submit had against the whole form. That it failed stays. */
export function removeSubmitFormErrorMutator<Values>(
  _names: string[],
  { formState }: MutableState<Values>,
): void {
  formState.submitError = undefined;
  formState.submitErrors = undefined;
}
