import type { LocaleToolkit } from '@/localization/localeToolkit';

type Translate = LocaleToolkit['translate'];

/** Returns the message below an invalid field. `fieldName` is the field's label. */
export type FieldMessage = (fieldName?: string) => string;

/** Undefined if the value is valid. */
export type ValidationResult = FieldMessage | undefined;

type FieldValue = string | null | undefined;

const EMAIL = /^\S+@([a-z\d-]+\.)+[a-z\d]{2,}$/i;
const PLAIN_HTTP = /^http:\/\/[a-z\d]/i;

const lengthOf = (value: FieldValue): number => value?.trim().length ?? 0;

const isEmail = (value: unknown): boolean => EMAIL.test(String(value));

export function createValidators(translate: Translate) {
  const isRequired: FieldMessage = (fieldName) =>
    translate('Generic-Validation-Required-Field', { fieldName });

  const maxLengthCheck = (value: FieldValue, maximum: number): ValidationResult => {
    const characterCount = maximum - lengthOf(value);
    return characterCount < 0
      ? () => translate('TextInput-CharacterCountRemaining', { characterCount })
      : undefined;
  };

  return {
    required: (value: FieldValue): ValidationResult => (lengthOf(value) > 0 ? undefined : isRequired),
    requiredEventCode: (value: FieldValue): ValidationResult =>
      lengthOf(value) > 3 ? undefined : () => translate('EventAccessCode-Validation'),
    requiredCode: (value: FieldValue): ValidationResult => (lengthOf(value) >= 6 ? undefined : isRequired),
    validEmail: (value: FieldValue): ValidationResult => (isEmail(value) ? undefined : isRequired),
    requiredEmail: (value: FieldValue): ValidationResult => {
      if (lengthOf(value) === 0) return isRequired;
      return isEmail(value) ? undefined : () => translate('Generic-Validation-Invalid-Email');
    },
    requiredAndMaxLengthCheck: (
      isMandatory: boolean,
      value: FieldValue,
      maximum: number,
    ): ValidationResult =>
      isMandatory && lengthOf(value) === 0 ? isRequired : maxLengthCheck(value, maximum),
    maxLengthCheck,
    httpCheck: (value: FieldValue): ValidationResult =>
      PLAIN_HTTP.test(value?.trim() ?? '')
        ? () => translate('Generic-Validation-InvalidURL-Protocol')
        : undefined,
  };
}
