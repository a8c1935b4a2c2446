/*
 * Asks for the login code and passes it to `onSubmitForm`. Each change goes through `toCode`
 * before it reaches the form, and `requiredCode` then decides whether the form is valid. The
 * button appears once it is, and the keyboard's submit key follows the same conditions. An error
 * that `onSubmitForm` resolves to goes back into the form and belongs to the code field.
 */
import { useState } from 'react';
import { Field, Form } from 'react-final-form';
import { StyleSheet, Text, View } from 'react-native';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { scaleWithFontSize } from '@/components/device/scaleWithFontSize';
import { UnderlinedNumberFormInput } from '@/components/forms/formInputs';
import { removeSubmitFieldErrorMutator } from '@/components/forms/mutators';
import { useValidators } from '@/components/forms/useValidators';
import { MAX_COLUMN_WIDTH } from '@/components/tabletLayout';
import { useLocale } from '@/localization/LocaleContext';
import { deviceInfo } from '@/platform/device/deviceInfo';
import { loginTestIds } from '../testIds';
import { LoginCodeTooltip } from './LoginCodeTooltip';
import { LoginPage } from './LoginPage';
import { LoginTitle } from './LoginTitle';
import { useLoginScreenStyles } from './useLoginScreenStyles';

/**
 * Used in both directions: on submit, `code` is what the user entered, and in the result it is the
 * error message. React Final Form takes a returned object as submit errors, matched to the fields
 * by key.
 */
interface Values {
  code: string;
}

interface Props {
  /**
   * Fills in the field on the first render. Later changes have no effect.
   */
  defaultCode?: string;
  isOffline: boolean;
  /** Resolves to the code's error message, if there is one. */
  onSubmitForm: (values: Values) => Promise<Values | undefined>;
  onClosePress: () => void;
}

/**
 * Applied after the spaces are gone: "12 34 56 7" becomes "1234567" and then "123456". Cutting
 * first would leave "12 34 ", which is just four digits.
 */
const CODE_LENGTH = 6;
/**
 * Removes spaces, which pasted codes may contain. With the input's `maxLength`, they would count, and digits would be
 * cut off.
 */
const toCode = (text: string): string => text.replace(/\s/g, '').slice(0, CODE_LENGTH);

/**
 * Defined once, outside the component, so that the form gets the same object on each render and
 * doesn't have to set its mutators again. The key is the name under which the form offers the
 * mutator.
 */
const MUTATORS = { removeSubmitError: removeSubmitFieldErrorMutator<Values> };

/**
 * A submit error makes the form invalid just as a failed validation does. After a rejected code
 * the button therefore disappears until the error is cleared and the code passes `requiredCode`.
 */
export function LoginCodeScreen({ defaultCode, isOffline, onSubmitForm, onClosePress }: Props) {
  const { base, code: styles } = useLoginScreenStyles();
  const { translate } = useLocale();
  const { requiredCode } = useValidators();
  // Keeps the first object for good. If `defaultCode` were passed on directly, a new value would
  // reset the form and discard what the user has typed.
  const [initialValues] = useState({ code: defaultCode });
  // Shared by the field and the button, so that they are equally wide. Tablets use the column's
  // width, and other devices a width that depends on the font size, with 100% as the limit so that
  // large fonts don't push it past the column. `as const` keeps "100%" a literal type, since
  // styles don't accept just any string.
  const size = {
    width: deviceInfo.isTablet ? MAX_COLUMN_WIDTH : scaleWithFontSize(160, 2),
    maxWidth: '100%',
  } as const;

  return (
    <LoginPage hasBackButton isOffline={isOffline} onClosePress={onClosePress}>
      <LoginTitle style={[base.title, layout.title, styles.title]} testID={loginTestIds.CODE_CHALLENGE_TITLE}>
        {translate('Login-CodeFormScreen-Header')}
      </LoginTitle>
      <Form<Values> initialValues={initialValues} mutators={MUTATORS} onSubmit={onSubmitForm}>
        {({ handleSubmit, valid, submitting }) => (
          <View style={styles.formContainer}>
            <Text
              maxFontSizeMultiplier={1.5}
              style={base.subheader}
              testID={loginTestIds.CODE_CHALLENGE_SUBHEADER}
            >
              {translate('Login-CodeFormScreen-Subtitle')}
            </Text>
            <Field<string> name="code" parse={toCode} validate={requiredCode}>
              {({ input, meta }) => (
                <UnderlinedNumberFormInput
                  input={input}
                  meta={meta}
                  label={translate('Login-CodeFormScreen-VerificationCodeTextBox-Label')}
                  testID={loginTestIds.CODE_CHALLENGE_VERIFICATION_CODE_TEXT_BOX}
                  backgroundColor={base.container.backgroundColor}
                  style={[size, layout.field]}
                  errorMessageStyle={layout.message}
                  textInput={{
                    placeholder: translate('Login-CodeFormScreen-VerificationCodeTextBox-Placeholder'),
                    autoComplete: 'one-time-code',
                    // For the button above the number pad of iOS, which would otherwise be in English.
                    inputAccessoryViewButtonLabel: translate('Login-ConsentScreen-Submit-Button'),
                    // The keyboard can submit while the button is hidden or disabled, so both
                    // conditions are repeated here. A second submit during a running one does
                    // nothing, since Final Form ignores it.
                    onSubmitEditing: () => valid && !isOffline && handleSubmit(),
                  }}
                />
              )}
            </Field>
            {valid && (
              <ContainedButton
                iconName="submit_medium"
                accessibilityLabel={translate('LoginScreens-VerifyCodeButton-Accessibility')}
                testID={loginTestIds.CODE_CHALLENGE_VERIFY}
                disabled={isOffline}
                loading={submitting}
                style={size}
                onPress={() => handleSubmit()}
              />
            )}
          </View>
        )}
      </Form>
      <View style={layout.space} />
      <LoginCodeTooltip />
    </LoginPage>
  );
}

/**
 * `space` takes the free height between the form and the tooltip's button, if there is any, and
 * keeps them at least 24 apart.
 */
const layout = StyleSheet.create({
  title: { marginHorizontal: 24 },
  field: { marginBottom: 32 },
  message: { textAlign: 'center' },
  space: { flex: 1, minHeight: 24 },
});
