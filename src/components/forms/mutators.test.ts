import { createForm, FORM_ERROR } from 'final-form';
import { removeSubmitFieldErrorMutator, removeSubmitFormErrorMutator } from './mutators';

const ofField = { code: 'Wrong' };
const ofForm = { [FORM_ERROR]: 'Refused' };

test.each([
  ['the last error of a field', removeSubmitFieldErrorMutator, ofField, undefined, false],
  ['one of two fields', removeSubmitFieldErrorMutator, { ...ofField, name: 'Odd' }, { name: 'Odd' }, true],
  ['the error of the form', removeSubmitFormErrorMutator, ofForm, undefined, true],
  ["the form's beside a field's", removeSubmitFormErrorMutator, { ...ofForm, ...ofField }, ofField, true],
])('taking back %s', async (_, removeSubmitError, refusal, left, submitFailed) => {
  const form = createForm({ onSubmit: () => refusal, mutators: { removeSubmitError } });
  await form.submit();
  form.mutators.removeSubmitError?.('code');
  expect(form.getState().submitErrors).toEqual(left);
  expect(form.getState().submitFailed).toBe(submitFailed);
});
