/*
 * Lets an attendee type a session's code, or switch to the scanner. A submitted code leaves
 * through `onCheckInSubmit`, and a failure comes back as the `checkInResponse` prop, which
 * replaces the instructions with an error text. The form below them is a separate component that
 * doesn't get the response, so the typed code stays in place for correction.
 */
import { useEffect, useRef } from 'react';
import { Field, Form } from 'react-final-form';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { TextButton } from '@/components/buttons/TextButton';
import { setAccessibilityFocus } from '@/components/device/accessibilityFocus';
import { useKeyboard } from '@/components/device/useKeyboard';
import { UnderlinedTextFormInput } from '@/components/forms/formInputs';
import { useValidators } from '@/components/forms/useValidators';
import { KeyboardAwareScrollView } from '@/components/scrolling/KeyboardAwareScrollView';
import { useLocale } from '@/localization/LocaleContext';
import { checkInTestIds } from '../testIds';
import { CheckInFrame, useCheckInStyles } from './CheckInFrame';

export interface CheckInResponse {
  success: boolean;
  /**
   * Picks between the two error texts. Null and undefined lead to the generic one, like false.
   */
  isInvalidLoginCode?: boolean | null;
}

interface Props {
  /** The response to the last attempt that failed. */
  checkInResponse?: CheckInResponse;
  isOffline: boolean;
  /**
   * Final Form keeps `submitting` true until this promise settles, which is what drives the
   * button's spinner. It resolves to nothing, so a failure has to be reported through
   * `checkInResponse`.
   */
  onCheckInSubmit: (code: string) => Promise<void>;
  openQRScanner: () => void;
  onClose: () => void;
}

/**
 * Counts the raw input. Spaces around the code use up part of the 25 characters, although they are
 * trimmed on submitting.
 */
const MAX_CODE_LENGTH = 25;

export function CheckInCodeScreen({
  checkInResponse,
  isOffline,
  onCheckInSubmit,
  openQRScanner,
  onClose,
}: Props) {
  const { translate } = useLocale();
  const styles = useCheckInStyles();
  const keyboard = useKeyboard();
  // With `handled`, a tap on the submit button works while the keyboard is open. By default, the
  // first tap would only close the keyboard. The QR button is left out meanwhile, which leaves
  // more height for the form.
  return (
    <CheckInFrame onClose={onClose}>
      <KeyboardAwareScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={layout.content}>
        <View style={[styles.bodyContainer, layout.body]}>
          <Instructions checkInResponse={checkInResponse} />
          <CodeForm isOffline={isOffline} onCheckInSubmit={onCheckInSubmit} />
        </View>
        {!keyboard.visible && (
          <TextButton
            iconName="qrCode"
            label={translate('SessionCheckIn-CheckIn-Modal-QRCode')}
            textColor={styles.readableText.color}
            onPress={openQRScanner}
            style={layout.qrButton}
            testID={checkInTestIds.QR_BUTTON}
          />
        )}
      </KeyboardAwareScrollView>
    </CheckInFrame>
  );
}

function Instructions({ checkInResponse }: Pick<Props, 'checkInResponse'>) {
  const { translate } = useLocale();
  const styles = useCheckInStyles();
  const header = useRef<Text>(null);
  // The text changes above the field that the user was in, so a screen reader is moved to the
  // heading. A failed scan mounts this component with the response already set, and the effect
  // covers that case too. On first opening there is no response, and the focus is left alone.
  useEffect(() => {
    if (checkInResponse) setAccessibilityFocus(header);
  }, [checkInResponse]);

  const failure = checkInResponse?.isInvalidLoginCode ? 'Error' : 'Error-Generic';
  // `success` isn't checked here: any response counts as a failure, so callers must not pass a
  // successful one. For example, `{ success: false }` gives the key
  // `SessionCheckIn-Error-Generic-Header`, an invalid code gives `SessionCheckIn-Error-Header`,
  // and no response gives `SessionCheckIn-CheckIn-Modal-Header`.
  const texts = checkInResponse ? failure : 'CheckIn-Modal';
  return (
    <View style={styles.textContainer}>
      <Text
        ref={header}
        role="heading"
        aria-live="polite"
        maxFontSizeMultiplier={1.5}
        style={[styles.formHeaderText, styles.readableText, layout.centered]}
      >
        {translate(`SessionCheckIn-${texts}-Header`)}
      </Text>
      <Text
        maxFontSizeMultiplier={1.5}
        style={[styles.formDescriptionText, styles.readableText, layout.centered]}
      >
        {translate(`SessionCheckIn-${texts}-Subhead`)}
      </Text>
    </View>
  );
}

function CodeForm({ isOffline, onCheckInSubmit }: Pick<Props, 'isOffline' | 'onCheckInSubmit'>) {
  const { translate } = useLocale();
  const styles = useCheckInStyles();
  const { requiredCode } = useValidators();
  const placeholder = translate('Login-CodeFormScreen-VerificationCodeTextBox-Placeholder');
  // The submit button exists only while `requiredCode` accepts the field, and it is disabled
  // offline. The keyboard's return key just closes the keyboard, which brings back the QR button;
  // it doesn't submit. `trim` needs a string, so the validator has to reject a form without a
  // code.
  return (
    <Form<{ code: string }> onSubmit={({ code }) => onCheckInSubmit(code.trim())}>
      {({ handleSubmit, valid, submitting }) => (
        <View style={styles.formContainer}>
          <Field<string> name="code" validate={requiredCode}>
            {(field) => (
              <UnderlinedTextFormInput
                {...field}
                accessibilityLabel={placeholder}
                backgroundColor={styles.background}
                showClearButton={false}
                style={[styles.codeInput, layout.field]}
                textInput={{
                  placeholder,
                  maxLength: MAX_CODE_LENGTH,
                  autoCapitalize: 'none',
                  autoCorrect: false,
                  returnKeyType: 'done',
                  onSubmitEditing: Keyboard.dismiss,
                }}
                textInputOverrideStyles={layout.centered}
                testID={checkInTestIds.CODE_INPUT}
              />
            )}
          </Field>
          {valid && (
            <ContainedButton
              label={translate('SessionCheckIn-CheckIn-Modal-Button')}
              accessibilityLabel={translate('LoginScreens-VerifyCodeButton-Accessibility')}
              disabled={isOffline}
              loading={submitting}
              onPress={() => handleSubmit()}
              style={styles.submitButton}
              testID={checkInTestIds.SUBMIT_BUTTON}
            />
          )}
        </View>
      )}
    </Form>
  );
}

/**
 * `flexGrow` stretches the content to at least the height of the scroll view, so that
 * `space-between` can push the QR button to the bottom. Longer content still scrolls.
 */
const layout = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'space-between' },
  body: { marginHorizontal: 24 },
  centered: { textAlign: 'center' },
  // The default background is translucent. On top of the screen's background, which has the same colour, it would be
  // visible as a box around the field and its error.
  field: { backgroundColor: 'transparent' },
  qrButton: { alignSelf: 'center', marginTop: 24, marginBottom: 50 },
});
