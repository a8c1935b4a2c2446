import { FORM_ERROR, type MutableState } from 'final-form';

/** Returns whether the removed error was the last one. */
function removeSubmitError<Values>(key: string, formState: MutableState<Values>['formState']): boolean {
  const { [key]: removed, ...others } = formState.submitErrors ?? {};
  if (removed === undefined) return false;
  const wasLast = Object.keys(others).length === 0;
  formState.submitErrors = wasLast ? undefined : others;
  if (wasLast) formState.submitError = undefined;
  return wasLast;
}

/**
 * The mutator `removeSubmitError` for forms whose fields have submit errors. It removes the error of a field when the
 * user edits the field.
 */
export function removeSubmitFieldErrorMutator<Values>(
  [name]: string[],
  { formState }: MutableState<Values>,
): void {
  if (name && removeSubmitError(name, formState)) formState.submitFailed = false;
}

/**
 * The mutator `removeSubmitError` for forms with a submit error of their own. It removes that error when the user
 * edits a field, but keeps `submitFailed`.
 */
export function removeSubmitFormErrorMutator<Values>(
  _names: string[],
  { formState }: MutableState<Values>,
): void {
  removeSubmitError(FORM_ERROR, formState);
}
