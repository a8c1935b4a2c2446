/*
 * Asks for an event code, validates it and hands it to the caller's submit function. The outer
 * component sets up the form, and the inner one draws the screen from the form's state. `valid`
 * decides whether the submit button exists and whether a submission goes through, while
 * `submitFailed` switches the title, the hint and the backdrop to their versions for a wrong code.
 * The button and the keyboard's done key share one submit function.
 */
import type { SubmissionErrors } from 'final-form';
import { useEffect, useRef } from 'react';
import { Field, Form, type FormRenderProps } from 'react-final-form';
import { Keyboard, StyleSheet, Text, type TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocale } from '@/localization/LocaleContext';
import { announce } from '@/platform/device/accessibility';
import { operatingSystem } from '@/platform/device/operatingSystem';
import { ContainedButton } from '../buttons/ContainedButton';
import { IconButton } from '../buttons/IconButton';
import { UnderlinedTextFormInput } from '../forms/formInputs';
import { removeSubmitFormErrorMutator } from '../forms/mutators';
import { useValidators } from '../forms/useValidators';
import { ThemedStatusBar } from '../headers/ThemedStatusBar';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewHandle,
} from '../scrolling/KeyboardAwareScrollView';
import { AlwaysVisibleOfflineSnackbar } from '../snackbar/OfflineSnackbar';
import { centeredColumn } from '../tabletLayout';
import { injectTestId } from '../testIds';
import { WavesBackdrop } from './backdrops';
import { useEntryColors } from './useEntryColors';
import { useEventDiscoveryStyles } from './useEventDiscoveryStyles';

export interface EventCodeValues {
  /**
   * The key has to match the `name` of the `Field` below, because the form collects its values
   * under the names of the fields.
   */
  code: string;
}

interface Props {
  /**
   * True if omitted. It adds the waves and also determines the screen's colors and the background
   * passed to the input, so these have to be changed together.
   */
  isDefault?: boolean;
  /**
   * Disables the submit button and shows a snackbar. The code can still be typed.
   */
  isOffline: boolean;
  /** Submits the code. A `FORM_ERROR` in the result means that the code is wrong. */
  onSubmitForm: (values: EventCodeValues) => Promise<SubmissionErrors>;
  onBackPress: () => void;
}

/**
 * Used twice: it enlarges the touch area of the back button on each side, and it keeps the button
 * at least this far below the top inset. With an inset of 47 the button starts at 64 or lower, so
 * its touch area doesn't reach above 47.
 */
const TOUCH_SLOP = 17;

/** Asks for the code of an event. */
export function EventCodeScreen({ onSubmitForm, ...others }: Props) {
  // The mutator exists because final-form keeps a submit error until the next submission, and
  // `valid` is false for as long. As `submit` below does nothing while `valid` is false, a wrong
  // code would block further attempts unless the error is removed first.
  return (
    <Form<EventCodeValues>
      onSubmit={onSubmitForm}
      mutators={{ removeSubmitError: removeSubmitFormErrorMutator }}
    >
      {(form) => <CodeForm {...others} form={form} />}
    </Form>
  );
}

/**
 * A component of its own and not just the render function of `Form`, so that its hooks, such as
 * the effect that depends on `submitFailed`, have a component to belong to.
 */
function CodeForm({
  isDefault = true,
  isOffline,
  onBackPress,
  form: { handleSubmit, valid, submitting, submitFailed },
}: Omit<Props, 'onSubmitForm'> & { form: FormRenderProps<EventCodeValues> }) {
  const { base, code, backIcon } = useEventDiscoveryStyles().eventCode;
  const { text: color, button, background: backgroundColor, statusBar } = useEntryColors(isDefault);
  const { translate } = useLocale();
  const { requiredEventCode } = useValidators();
  const { top } = useSafeAreaInsets();
  const scrollView = useRef<KeyboardAwareScrollViewHandle>(null);
  // Handed to the text field inside the form, so that the effect below can scroll to it.
  const input = useRef<TextInput>(null);

  // Runs once, after mounting. It covers a keyboard that is already open at that moment, for
  // example from the previous screen, and could hide the input.
  useEffect(() => {
    if (Keyboard.isVisible()) scrollView.current?.scrollToInput(input);
  }, []);

  // `submitFailed` becomes false again when the next submission starts, so the normal title
  // returns while another code is being checked.
  const title = translate(submitFailed ? 'EventAccessCode-WrongId' : 'EventAccessCode-EnterEventId');
  // Two wrong codes in a row are both announced, although the title is the same: `submitFailed`
  // goes back to false in between, which makes the effect run again.
  useEffect(() => {
    // iOS doesn't support `aria-live`.
    if (submitFailed && operatingSystem === 'ios') announce(title);
  }, [submitFailed, title]);

  // final-form also sets `submitFailed` when a form with validation errors is submitted. Without
  // the check, pressing the done key on an empty required field would show the title for a wrong
  // code. A second press during a submission needs no check here, because final-form ignores it.
  const submit = () => valid && handleSubmit();

  // While the form is invalid, the submit button is absent and the instructions get an extra style
  // in its place. During a submission the button stays, but disabled, so the layout doesn't jump.
  return (
    <View style={[base.fullScreen, { backgroundColor }]}>
      <ThemedStatusBar backgroundColor={statusBar} />
      {isDefault ? <WavesBackdrop isDark={submitFailed} /> : null}
      <IconButton
        iconName="back_medium"
        textColor={color}
        hitSlop={TOUCH_SLOP}
        accessibilityLabel="Back button"
        style={[backIcon, { top: Math.max(backIcon.top, top + TOUCH_SLOP) }]}
        onPress={onBackPress}
        testID="event-code-back-button"
      />
      <KeyboardAwareScrollView
        ref={scrollView}
        style={base.container}
        snackbar={isOffline ? AlwaysVisibleOfflineSnackbar : undefined}
      >
        <View style={[base.bodyContainer, centeredColumn]}>
          <View aria-live="polite">
            <Text
              role="heading"
              maxFontSizeMultiplier={1.3}
              style={[base.title, { color }]}
              {...injectTestId('event-code-challenge-title')}
            >
              {title}
            </Text>
            {submitFailed ? (
              <Text style={[base.footer, { color }]} {...injectTestId('event-code-challenge-subtitle')}>
                {translate('EventAccessCode-WrongIdInstructions')}
              </Text>
            ) : null}
          </View>
          <View style={code.formContainer}>
            <View style={code.inputContainer}>
              <Field<string> name="code" validate={requiredEventCode}>
                {(field) => (
                  <UnderlinedTextFormInput
                    {...field}
                    ref={input}
                    accessibilityLabel={translate('EventAccessCode-EnterEventId-Accessibility')}
                    backgroundColor={isDefault ? base.container.backgroundColor : backgroundColor}
                    showClearButton={false}
                    textInputOverrideStyles={code.codeInput}
                    textInput={{
                      // The field stays editable while the code is checked, so that the keyboard stays open for
                      // another attempt.
                      editable: true,
                      // On iOS, calling `focus()` on mount would be too early, because the screen isn't visible yet.
                      autoFocus: true,
                      maxLength: 25,
                      autoCorrect: false,
                      autoCapitalize: 'none',
                      returnKeyType: 'done',
                      submitBehavior: 'submit',
                      onSubmitEditing: submit,
                    }}
                    testID="login-code-challenge-code-input"
                  />
                )}
              </Field>
            </View>
            {valid ? (
              <View style={code.buttonContainer}>
                <ContainedButton
                  label={translate('EventAccessCode-Submit')}
                  accessibilityLabel={translate('LoginScreens-VerifyCodeButton-Accessibility')}
                  backgroundColor={button}
                  disabled={submitting || isOffline}
                  style={code.submitButton}
                  onPress={submit}
                  testID="login-code-challenge-submit-button"
                />
              </View>
            ) : null}
          </View>
          <Text
            style={[base.footer, !valid && base.footerNoButton, styles.instructions, { color }]}
            {...injectTestId('event-access-code-instructions')}
          >
            {translate('EventAccessCode-Instructions')}
          </Text>
        </View>
      </KeyboardAwareScrollView>
    </View>
  );
}

/**
 * Comes after the shared footer styles in the style array, so this margin wins over theirs.
 */
const styles = StyleSheet.create({ instructions: { marginBottom: 24 } });
