/*
 * Collects the first name, last name and email, and submits them without outer spaces. `FIELDS`
 * holds what differs between the fields, and `useFieldOrder` decides their order. Rendering and
 * the keyboard's next key both follow that order, so they can't disagree. `FormChangeListener`
 * passes changes to the parent along the way, while trimming is left to the submit.
 */
import { useRef, useState } from 'react';
import { Field, Form } from 'react-final-form';
import { StyleSheet, type TextInput, View } from 'react-native';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { setAccessibilityFocus } from '@/components/device/accessibilityFocus';
import { UnderlinedTextFormInput } from '@/components/forms/formInputs';
import { useValidators } from '@/components/forms/useValidators';
import { useLocale } from '@/localization/LocaleContext';
import type { LoginName } from '@/navigation/routeParams';
import { FormChangeListener } from '@/shared/drafts/FormChangeListener';
import { loginTestIds } from '../testIds';
import { useLoginScreenStyles } from './useLoginScreenStyles';

/**
 * Each of these names needs an entry in `FIELDS` and in `inputs`, which are both looked up by it.
 */
export type NameField = keyof LoginName;

interface Props {
  /**
   * Read on the first render. Later changes don't reach the form.
   */
  defaultValues?: LoginName;
  isOffline: boolean;
  /** The field that shows its clear button even without the focus. */
  clearableField?: NameField;
  onFieldFocus: (name: NameField) => void;
  onChange: (person: LoginName) => void;
  onSubmit: (person: LoginName) => Promise<void>;
}

/**
 * `as const` keeps literal types such as "email-address", where a plain string would not be
 * accepted as a keyboard type. `spokenLabel` is for screen readers and separate from the visible
 * label.
 */
const FIELDS = {
  firstName: {
    label: 'Login-NameFormScreen-FirstNameTextBox-Label',
    spokenLabel: 'Login-FirstName-AccessibilityLabel',
    testID: loginTestIds.NAME_CHALLENGE_FIRST_NAME_TEXT_BOX,
    settings: { autoComplete: 'given-name' },
  },
  lastName: {
    label: 'Login-NameFormScreen-LastNameTextBox-Label',
    spokenLabel: 'Login-LastName-AccessibilityLabel',
    testID: loginTestIds.NAME_CHALLENGE_LAST_NAME_TEXT_BOX,
    settings: { autoComplete: 'family-name' },
  },
  email: {
    label: 'Login-NameFormScreen-EmailTextBox-Label',
    spokenLabel: 'Login-EmailInput-AccessibilityLabel',
    testID: loginTestIds.NAME_CHALLENGE_EMAIL_TEXT_BOX,
    settings: { autoComplete: 'email', autoCapitalize: 'none', keyboardType: 'email-address' },
  },
} as const;

/** Returns the fields, with the first and last name in the order that the current language uses. */
function useFieldOrder(): NameField[] {
  const { translate } = useLocale();
  // Fills the translated name pattern with the field names themselves, so the result shows which
  // comes first. A pattern with the first name in front gives "firstName lastName", and the
  // opposite one "lastName firstName".
  const fullName = translate('Universal-FullName', { firstName: 'firstName', lastName: 'lastName' });
  // The two names differ in their first letter, so one character is enough. A pattern that starts
  // with anything but an "l" counts as first name first.
  const isLastNameFirst = fullName.startsWith('l');
  return isLastNameFirst ? ['lastName', 'firstName', 'email'] : ['firstName', 'lastName', 'email'];
}

export function NameForm({
  defaultValues,
  isOffline,
  clearableField,
  onFieldFocus,
  onChange,
  onSubmit,
}: Props) {
  const { base, email: styles } = useLoginScreenStyles();
  const { translate } = useLocale();
  const { required, requiredEmail } = useValidators();
  const order = useFieldOrder();
  // The parent hears of changes through `onChange` and may pass them back as new default values.
  // Keeping the first ones prevents that from resetting the form while the user types.
  const [initialValues] = useState(defaultValues);
  // Keyed by name, not by position, so the refs and the order of these hooks stay the same if the
  // language changes the field order.
  const inputs = {
    firstName: useRef<TextInput>(null),
    lastName: useRef<TextInput>(null),
    email: useRef<TextInput>(null),
  };

  function moveTo(name?: NameField): void {
    // There is no name after the last field: for the email, `order[3]` is undefined. Its submit
    // key thus just closes the keyboard, through `blurAndSubmit`.
    if (!name) return;
    inputs[name].current?.focus();
    // Moves the screen reader along with the keyboard focus.
    setAccessibilityFocus(inputs[name]);
  }

  // Trims the email first, since keyboards add a space after text that they complete.
  const validateEmail = (value?: string) => requiredEmail(value?.trim());
  // Final Form calls this when no validator has returned an error, and the trims rely on that for
  // values to be present. The email was validated in its trimmed form, so it has to be sent that
  // way too.
  const submit = ({ firstName, lastName, email }: LoginName) =>
    onSubmit({ firstName: firstName.trim(), lastName: lastName.trim(), email: email.trim() });

  return (
    <Form<LoginName> initialValues={initialValues} onSubmit={submit}>
      {({ handleSubmit, invalid, submitting }) => (
        <View style={styles.formContainer}>
          <FormChangeListener onChange={onChange} />
          {order.map((name, position) => (
            <Field<string> key={name} name={name} validate={name === 'email' ? validateEmail : required}>
              {({ input, meta }) => (
                <UnderlinedTextFormInput
                  input={input}
                  meta={meta}
                  ref={inputs[name]}
                  label={translate(FIELDS[name].label)}
                  accessibilityLabel={translate(FIELDS[name].spokenLabel)}
                  testID={FIELDS[name].testID}
                  backgroundColor={base.container.backgroundColor}
                  style={layout.field}
                  labelStyle={styles.label}
                  errorMessageStyle={styles.helperMessage}
                  showClearButtonWithoutFocus={name === clearableField}
                  textInput={{
                    ...FIELDS[name].settings,
                    autoCorrect: false,
                    autoFocus: position === 0,
                    submitBehavior: name === 'email' ? 'blurAndSubmit' : 'submit',
                    // The parent remembers the name and may return it as `clearableField`, which
                    // keeps the clear button visible after the focus is lost.
                    onFocus: () => onFieldFocus(name),
                    // With the last name first, submitting position 0 moves to `order[1]`, the
                    // first name. `submit` as the behaviour keeps the field from blurring first,
                    // so the keyboard stays open in between.
                    onSubmitEditing: () => moveTo(order[position + 1]),
                  }}
                />
              )}
            </Field>
          ))}
          {invalid ? (
            <View style={layout.buttonPlace} />
          ) : (
            <ContainedButton
              iconName="submit_medium"
              accessibilityLabel={translate('LoginScreens-NextButton-Accessibility')}
              testID={loginTestIds.NAME_CHALLENGE_NEXT_BUTTON}
              disabled={isOffline}
              loading={submitting}
              style={styles.submitButton}
              onPress={() => handleSubmit()}
            />
          )}
        </View>
      )}
    </Form>
  );
}

/**
 * While the form is invalid, `buttonPlace` fills the button's place, so that what follows the form
 * doesn't move up.
 */
const layout = StyleSheet.create({
  // Leaves room for the label and the error message, so that nothing moves when they appear.
  field: { paddingTop: 18, paddingBottom: 22, marginBottom: 8 },
  buttonPlace: { height: 64 },
});
