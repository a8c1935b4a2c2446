/*
 * Asks one consent question with two radio buttons and submits the chosen answer's id. The view
 * works in two modes: as a login step it brings its own background, status bar and primary
 * colours, and in edit mode it takes the styles of the opt-in settings. The mode is mostly settled
 * before the JSX, in `base`, `styles`, `Colors` and `submitKey`. The answer lives in the form's
 * `consentResponse` field, whose state also controls the submit button.
 */
import { Fragment } from 'react';
import { Field, Form } from 'react-final-form';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { PrimaryThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { RadioButtonFormInput } from '@/components/forms/formInputs';
import { useValidators } from '@/components/forms/useValidators';
import { ThemedStatusBar } from '@/components/headers/ThemedStatusBar';
import type { ExhibitorConsentQuestion } from '@/graphql/resolvers/login/exhibitorConsent';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { loginTestIds } from '../testIds';
import { LoginColumn } from './LoginPage';
import { LoginTitle } from './LoginTitle';

interface Values {
  /**
   * Holds the `value` of the chosen option. If `optInId` is "a1" and the user opts in,
   * `onSubmitForm` receives { consentResponse: "a1" }.
   */
  consentResponse: string;
}

interface Props {
  configuration: ExhibitorConsentQuestion;
  isOffline: boolean;
  /** Whether the attendee is changing an earlier answer, which is `currentValue`. */
  editMode?: boolean;
  /**
   * The form's initial value in both modes. If it changes while the form is mounted, the form
   * starts again from the new value. A new `initialValues` object with the same content doesn't do
   * that, since React Final Form compares it shallowly.
   */
  currentValue?: string;
  /**
   * The form counts as submitting until this promise settles, which disables the radio buttons and
   * shows the submit button as loading.
   */
  onSubmitForm: (values: Values) => Promise<void>;
}

export function ExhibitorConsentScreenView(props: Props) {
  const { configuration, isOffline, editMode = false, currentValue, onSubmitForm } = props;
  const { login, optInSettings } = useStylesContext().styles.screens;
  const { translate } = useLocale();
  const { required } = useValidators();
  // In edit mode `base` is undefined, so `base?.container` and `base?.title` add nothing to the
  // style lists, and the status bar is left out.
  const [base, styles] = editMode ? [undefined, optInSettings] : [login.base, login.consent];
  // A `Fragment` adds no provider, so in edit mode the controls keep the colours of the theme
  // around this view.
  const Colors = editMode ? Fragment : PrimaryThemeProvider;
  const submitKey = editMode ? 'Profile-ConsentScreen-Submit-Button' : 'Login-ConsentScreen-Submit-Button';

  // The labels come from the configuration, while the hints for screen readers are the app's own
  // translations. Opting in is listed first.
  const options = [
    {
      label: configuration.optInText,
      value: configuration.optInId,
      testID: loginTestIds.CONSENT_OPT_IN,
      hint: translate('Login-ConsentScreen-OptIn-AccessibilityHint'),
    },
    {
      label: configuration.optOutText,
      value: configuration.optOutId,
      testID: loginTestIds.CONSENT_OPT_OUT,
      hint: translate('Login-ConsentScreen-OptOut-AccessibilityHint'),
    },
  ];

  // In edit mode, the button also stays disabled while the form is pristine, so an unchanged
  // answer can't be sent. Choosing the other option and then the first one again makes the form
  // pristine once more. During login this check doesn't apply, so a preset answer that is valid
  // can be submitted as it is.
  return (
    <SafeAreaView style={[base?.container, styles.container]}>
      {base && <ThemedStatusBar backgroundColor={base.container.backgroundColor} />}
      <LoginColumn isOffline={isOffline}>
        <LoginTitle
          style={[base?.title, styles.title, layout.title]}
          testID={loginTestIds.CODE_CHALLENGE_TITLE}
        >
          {configuration.title}
        </LoginTitle>
        <Form<Values> initialValues={{ consentResponse: currentValue }} onSubmit={onSubmitForm}>
          {({ handleSubmit, invalid, pristine, submitting }) => (
            <Colors>
              <View style={styles.formContainer}>
                <Text maxFontSizeMultiplier={1.5} style={styles.text} testID={loginTestIds.CONSENT_SUBHEADER}>
                  {configuration.questionText}
                </Text>
                <Field<string> name="consentResponse" validate={required}>
                  {({ input }) => (
                    <RadioButtonFormInput
                      input={input}
                      column
                      options={options}
                      disabled={isOffline || submitting}
                      style={styles.radioButtons}
                      testID={loginTestIds.CONSENT_SELECTION}
                    />
                  )}
                </Field>
                {!editMode && (
                  <Text maxFontSizeMultiplier={1.5} style={login.consent.editMessageText}>
                    {translate('Login-ConsentScreen-Change-Message')}
                  </Text>
                )}
                <ContainedButton
                  label={translate(submitKey)}
                  disabled={invalid || isOffline || (editMode && pristine)}
                  loading={submitting}
                  style={styles.submitButton}
                  testID={loginTestIds.CONSENT_SUBMIT}
                  onPress={() => handleSubmit()}
                />
              </View>
            </Colors>
          )}
        </Form>
      </LoginColumn>
    </SafeAreaView>
  );
}

/**
 * Comes last in the title's style list, so this padding wins over one from the theme.
 */
const layout = StyleSheet.create({ title: { paddingTop: 50 } });
