/*
 * Checks each validator with a table of inputs and expected messages. A validator returns
 * undefined for a valid value, and otherwise a function that creates the message from the label of
 * the field.
 */
import { createValidators, type ValidationResult } from './validators';

/**
 * Stands in for the translation and returns the key, followed by the character count if there is
 * one. The expected messages are therefore keys, not texts in some language.
 */
const validators = createValidators((key, values) => {
  const count = values?.characterCount;
  return count === undefined ? key : `${key} ${count}`;
});

const REQUIRED = 'Generic-Validation-Required-Field';
const NO_EMAIL = 'Generic-Validation-Invalid-Email';
const NO_HTTP = 'Generic-Validation-InvalidURL-Protocol';

const { required, requiredCode, requiredEventCode, validEmail, requiredEmail, httpCheck } = validators;
const { maxLengthCheck, requiredAndMaxLengthCheck } = validators;

// The validators already run while this table is built, so each row holds a result and not a call.
// The text "thirteen here" has 13 characters, which is 3 over the limit of 10 and gives -3. "ten
// to fit" has exactly 10 and passes.
test.each<[string, ValidationResult, string | undefined]>([
  ['only spaces', required('   '), REQUIRED],
  ['a letter between spaces', required(' a '), undefined],
  ['nothing', required(undefined), REQUIRED],
  ['a short event code', requiredEventCode('abc'), 'EventAccessCode-Validation'],
  ['an event code', requiredEventCode('abcd'), undefined],
  ['a code of five digits', requiredCode(' 12345 '), REQUIRED],
  ['a code of six digits', requiredCode('123456'), undefined],
  ['an empty email address', requiredEmail(''), REQUIRED],
  ['an email address without a dot', requiredEmail('maya@tidewater'), NO_EMAIL],
  ['an email address with a space', requiredEmail('maya @tidewater.org'), NO_EMAIL],
  ['an email address with a top-level domain of one letter', requiredEmail('maya@tidewater.o'), NO_EMAIL],
  ['an email address', requiredEmail('maya.o+events@labs.tidewater.org'), undefined],
  ['an invalid email address, for `validEmail`', validEmail('maya'), REQUIRED],
  ['a text that is too long', maxLengthCheck('thirteen here', 10), 'TextInput-CharacterCountRemaining -3'],
  ['a text that just fits', maxLengthCheck('ten to fit', 10), undefined],
  ['an optional text that is empty', requiredAndMaxLengthCheck(false, '', 10), undefined],
  ['a required text that is empty', requiredAndMaxLengthCheck(true, ' ', 10), REQUIRED],
  ['an HTTP URL', httpCheck(' HTTP://tidewater.org'), NO_HTTP],
  ['an HTTPS URL', httpCheck('https://tidewater.org'), undefined],
])('validates %s', (_, result, message) => {
  // Only this call creates the message. For valid values there is no function, and the optional
  // call gives undefined.
  expect(result?.('Field')).toBe(message);
});
