/*
 * Draws the form for the four badge details and reports what was typed. The form starts from the
 * details overlaid with the draft, but changes are always measured against the details alone, so a
 * draft holds just the fields the user altered. FIELDS drives the inputs, their focus order and
 * the comparison, so a new field has to be added there.
 */
import { useState } from 'react';
import { Field, Form } from 'react-final-form';
import { Text } from 'react-native';
import { LightSurfaceThemeProvider } from '@/components/blocks/BlockThemeProvider';
import { UnderlinedTextFormInput } from '@/components/forms/formInputs';
import { useFieldChain } from '@/components/forms/useFieldChain';
import { useValidators } from '@/components/forms/useValidators';
import { HeaderTextButton } from '@/components/headers/HeaderButton';
import { CompactTextHeader } from '@/components/headers/TextHeader';
import { AnimatedScreen } from '@/components/screen/AnimatedScreen';
import { BelowHeader } from '@/components/screen/bodies';
import { KeyboardAwareScrollView } from '@/components/scrolling/KeyboardAwareScrollView';
import { centeredColumn } from '@/components/tabletLayout';
import { injectTestId } from '@/components/testIds';
import { useLocale } from '@/localization/LocaleContext';
import { FormChangeListener } from '@/shared/drafts/FormChangeListener';
import { useStylesContext } from '@/theme';
import type { BadgeDetails } from './qrPayload';
import { badgeTestIds } from './testIds';

interface Props {
  details: BadgeDetails;
  /** Unsaved changes from before. */
  draft?: BadgeDetails;
  /** Called with the fields that differ from `details`. */
  onChange?: (changes: BadgeDetails) => void;
  /**
   * Runs once validation has passed. It gets all values of the form, including extra properties
   * that came with `details`, but lacks emptied fields. The save button stays disabled until the
   * promise settles.
   */
  onSave: (details: BadgeDetails) => Promise<void>;
  onClose: () => void;
}

/**
 * The order here is the order on the screen and also the order in which the keyboard's submit key
 * moves through the inputs. Each name must be a key of BadgeDetails, since it is used to look up
 * values.
 */
const FIELDS = [
  {
    name: 'firstName',
    label: 'Login-NameFormScreen-FirstNameTextBox-Label',
    testID: badgeTestIds.FIRST_NAME_INPUT,
  },
  {
    name: 'lastName',
    label: 'Login-NameFormScreen-LastNameTextBox-Label',
    testID: badgeTestIds.LAST_NAME_INPUT,
  },
  { name: 'title', label: 'Edit-Digital-Badge-TitleField-Label', testID: badgeTestIds.TITLE_INPUT },
  { name: 'company', label: 'Profile-Company-Label', testID: badgeTestIds.COMPANY_INPUT },
] as const;

/** Maximum length of a field. Four fields of this length fit into a QR code, in any script. */
const MAX_LENGTH = 100;

/** The form's values lack emptied fields. */
const findChanges = (values: BadgeDetails, initial: BadgeDetails): BadgeDetails =>
  Object.fromEntries(
    FIELDS.map(({ name }) => [name, values[name] ?? ''] as const).filter(
      ([name, text]) => text !== (initial[name] ?? ''),
    ),
  );

/**
 * Takes the details without the draft, because the rule for required names depends on what the
 * badge contained before editing.
 */
function Fields({ initial }: { initial: BadgeDetails }) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.screens.editDigitalBadgeScreen;
  const { required } = useValidators();
  const { inputs, moveTo } = useFieldChain(FIELDS.length);

  return FIELDS.map(({ name, label, testID }, position) => {
    // A name is required only if the badge already had it. With details {lastName: 'Moreno'}, the
    // last name can't be emptied, while the first name may stay blank. A draft that emptied the
    // last name doesn't lift the rule.
    const isRequired = (name === 'firstName' || name === 'lastName') && Boolean(initial[name]);
    return (
      <Field<string> key={name} name={name} validate={isRequired ? required : undefined}>
        {({ input, meta }) => (
          <UnderlinedTextFormInput
            input={input}
            meta={meta}
            ref={inputs[position]}
            label={translate(label)}
            testID={testID}
            backgroundColor={styles.backgroundColor}
            style={styles.input}
            textInput={{
              autoCorrect: false,
              maxLength: MAX_LENGTH,
              submitBehavior: 'submit',
              // The submit behavior keeps the keyboard open, so focus can pass straight to the
              // next input. The last field, at position 3, asks for position 4, which is one past
              // the end.
              onSubmitEditing: () => moveTo(position + 1),
            }}
          />
        )}
      </Field>
    );
  });
}

export function EditDigitalBadgeScreenView({ details, draft, onChange, onSave, onClose }: Props) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.screens.editDigitalBadgeScreen;
  // Keeps the details from the first render. If the profile changes while the editor is open,
  // differences are still measured against what the form started with.
  const [initial] = useState(details);
  // The draft wins for each field it contains, even with empty text: company 'Tea & Co' with the
  // draft {company: ''} starts empty. The object is kept in state because new initial values would
  // reset the form and discard typed text.
  const [start] = useState({ ...details, ...draft });
  return (
    <Form<BadgeDetails> initialValues={start} onSubmit={onSave}>
      {({ handleSubmit, submitting }) => (
        <AnimatedScreen
          title={translate('Digital-Badge-Screen-Title')}
          headerTitle={CompactTextHeader}
          headerLeft={
            <HeaderTextButton
              label={translate('ProfileScreen-CancelButton')}
              onPress={onClose}
              testID={badgeTestIds.CANCEL}
            />
          }
          headerRight={
            <HeaderTextButton
              label={translate('ProfileScreen-SaveButton')}
              disabled={submitting}
              onPress={() => handleSubmit()}
              testID={badgeTestIds.SAVE}
            />
          }
        >
          {({ headerHeight }) => (
            <BelowHeader headerHeight={headerHeight}>
              <LightSurfaceThemeProvider>
                <KeyboardAwareScrollView contentContainerStyle={[styles.container, centeredColumn]}>
                  <Text {...injectTestId(badgeTestIds.EDITOR_HEADER)} style={styles.header}>
                    {translate('Edit-Digital-Badge-Header')}
                  </Text>
                  <Text {...injectTestId(badgeTestIds.EDITOR_SUBTITLE)} style={styles.header}>
                    {translate('Edit-Digital-Badge-Subtitle')}
                  </Text>
                  <Fields initial={initial} />
                  {onChange && (
                    <FormChangeListener<BadgeDetails>
                      onChange={(values) => onChange(findChanges(values, initial))}
                    />
                  )}
                </KeyboardAwareScrollView>
              </LightSurfaceThemeProvider>
            </BelowHeader>
          )}
        </AnimatedScreen>
      )}
    </Form>
  );
}
