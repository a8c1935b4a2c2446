/*
 * Runs both mutators on a real form without any UI: a submission is refused, one field is edited,
 * and the remaining errors are compared.
 */
import { createForm, FORM_ERROR } from 'final-form';
import { removeSubmitFieldErrorMutator, removeSubmitFormErrorMutator } from './mutators';

const ofField = { code: 'Wrong' };
const ofForm = { [FORM_ERROR]: 'Refused' };

test.each([
  ["a field's error, the last one", removeSubmitFieldErrorMutator, ofField, undefined, false],
  [
    "one of two fields' errors",
    removeSubmitFieldErrorMutator,
    { ...ofField, name: 'Odd' },
    { name: 'Odd' },
    true,
  ],
  ["the form's error", removeSubmitFormErrorMutator, ofForm, undefined, true],
  [
    "the form's error, but not a field's",
    removeSubmitFormErrorMutator,
    { ...ofForm, ...ofField },
    ofField,
    true,
  ],
])('editing a field removes %s', async (_, removeSubmitError, refusal, left, submitFailed) => {
  // `onSubmit` returns the errors, which Final Form stores as submit errors. Both mutators are
  // registered under the same name, as the inputs call them.
  const form = createForm({ onSubmit: () => refusal, mutators: { removeSubmitError } });
  await form.submit();
  // The mutator for the form's own error ignores this name.
  form.mutators.removeSubmitError?.('code');
  expect(form.getState().submitErrors).toEqual(left);
  expect(form.getState().submitFailed).toBe(submitFailed);
});
