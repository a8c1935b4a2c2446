/*
 * Edits the social links of a form field, whose value is the whole array of links. A press on a
 * button opens a dialog with a small form of its own, so that typing does not change the outer
 * field. Only a valid submission reaches `store`, which puts a changed copy of the link into a new
 * array, passes it to the outer field and closes the dialog. The organiser's rules decide how the
 * text is validated and whether it can be edited.
 */
import { type ComponentProps, useContext } from 'react';
import { Field, type FieldRenderProps, Form } from 'react-final-form';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { ThemeContext, useStylesContext } from '@/theme';
import { ContainedButton } from '../buttons/ContainedButton';
import { type SocialItem, SocialMediaButtonGroup } from '../buttons/SocialMediaButtonGroup';
import { Lightbox } from '../overlays/Lightbox';
import { useModalContent } from '../overlays/useModalContent';
import { centeredColumn } from '../tabletLayout';
import { keepEmptyText, UnderlinedTextFormInput } from './formInputs';
import { useValidators } from './useValidators';

/**
 * The keys also define the types of link that can be edited. A new type needs a label here.
 */
const LABELS = {
  twitter: 'Profile-SocialMedia-TwitterUrl',
  linkedin: 'Profile-SocialMedia-LinkedInUrl',
  facebook: 'Profile-SocialMedia-FacebookUrl',
  link: 'Profile-SocialMedia-WebsiteUrl',
} as const;

export interface EditableSocialLink extends SocialItem {
  type: keyof typeof LABELS;
  url: string;
}

interface PlannerRules {
  /** Undefined if the organiser has no rules for links. */
  isEnabledByPlanner?: boolean;
  /**
   * Makes the text in the dialog read-only. If there are rules, it also hides the save button.
   */
  isSetReadOnlyByPlanner?: boolean;
}

interface ModalProps extends PlannerRules {
  currentLink: string;
  label: string;
  onSave: (values: { url: string }) => void;
  onDismiss: () => void;
}

function SocialMediaUrlEditModal({ currentLink, label, onSave, onDismiss, ...rules }: ModalProps) {
  const { translate } = useLocale();
  const { httpCheck, required } = useValidators();
  const look = useStylesContext().styles.screens.contactDetail.form.socialMediaUrlInput;
  const backgroundColor = useContext(ThemeContext).theme.colors.platform.surface2;
  // False counts as a rule too; only undefined means that there are none.
  const hasRules = rules.isEnabledByPlanner !== undefined;
  const editable = !rules.isSetReadOnlyByPlanner;
  // Without rules, a link that exists cannot be emptied, but a link that was empty from the start
  // may stay so. With rules, `httpCheck` takes the place of this check.
  const checkWithoutRules = currentLink ? required : undefined;
  return (
    <Lightbox onDismiss={onDismiss}>
      <Form initialValues={{ url: currentLink }} onSubmit={onSave}>
        {({ handleSubmit, invalid }) => (
          <View style={[look.container, centeredColumn]}>
            <View style={[styles.card, { backgroundColor }]}>
              <Field<string>
                name="url"
                parse={keepEmptyText}
                validate={hasRules ? httpCheck : checkWithoutRules}
              >
                {({ input, meta }) => (
                  <UnderlinedTextFormInput
                    input={input}
                    meta={meta}
                    useLabel
                    label={label}
                    backgroundColor={look.input.backgroundColor}
                    showClearButton={editable}
                    textInput={{
                      editable,
                      autoFocus: true,
                      autoCorrect: true,
                      autoCapitalize: 'none',
                      inputMode: 'url',
                      returnKeyType: 'done',
                      // Does the same as the save button. React Final Form does not call `onSave`
                      // while the field has an error, so the keyboard cannot get round the
                      // validation.
                      onSubmitEditing: () => handleSubmit(),
                    }}
                    testID="attendee-edit-social-media-url-input"
                  />
                )}
              </Field>
              {(!hasRules || editable) && (
                <ContainedButton
                  label={translate('ProfileScreen-SocialMediaLink-Save')}
                  disabled={invalid}
                  style={look.button}
                  onPress={() => handleSubmit()}
                  testID="attendee-edit-social-media-save-button"
                />
              )}
            </View>
          </View>
        )}
      </Form>
    </Lightbox>
  );
}

/**
 * `readOnly` keeps the dialog from opening at all, whereas `isSetReadOnlyByPlanner` still lets the
 * user open it and read the link.
 */
type Props = Pick<FieldRenderProps<EditableSocialLink[]>, 'input'> &
  PlannerRules &
  Omit<ComponentProps<typeof SocialMediaButtonGroup>, 'items' | 'onPress'> & { readOnly?: boolean };

/** A button for each link, which opens a dialog to edit the link. */
export function SocialMediaFormInput({
  input,
  readOnly,
  isEnabledByPlanner,
  isSetReadOnlyByPlanner,
  ...group
}: Props) {
  const { translate } = useLocale();
  const modal = useModalContent();
  const links = input.value;

  function edit(link: EditableSocialLink): void {
    // `url` is a string even if the user has emptied the field, thanks to `keepEmptyText`. With
    // the default parsing it would be undefined, and `trim` would throw.
    function store({ url }: { url: string }): void {
      // Without rules, a link always counts as attached. With rules, a blank text detaches it: two
      // spaces give `attached: false`, and the accessibility label falls back to the type, such as
      // `twitter`.
      const attached = isEnabledByPlanner === undefined || url.trim() !== '';
      const changed = { ...link, url, attached, accessibilityLabel: url.trim() || link.type };
      // Finds the link by reference, which works because `link` was taken from this same `links`
      // array. The other links keep their identity and order, and the form gets a new array
      // instead of a mutated one.
      input.onChange(links.map((other) => (other === link ? changed : other)));
      modal.close();
    }
    modal.open(
      <SocialMediaUrlEditModal
        currentLink={link.url}
        label={translate(LABELS[link.type])}
        isEnabledByPlanner={isEnabledByPlanner}
        isSetReadOnlyByPlanner={isSetReadOnlyByPlanner}
        onSave={store}
        onDismiss={modal.close}
      />,
    );
  }

  return (
    <SocialMediaButtonGroup
      {...group}
      items={links}
      onPress={(_, position) => {
        // Looks up the link by position to get the full type with `type` and `url`. This requires
        // that the group reports positions in `items`, which is the same array.
        const link = links[position];
        if (link && !readOnly) edit(link);
      }}
    />
  );
}

const styles = StyleSheet.create({
  // The card is opaque, because the texts behind the overlay would otherwise be visible through the text field.
  card: { marginHorizontal: -16, padding: 16, borderRadius: 8 },
});
