// Only the component gallery and tests use this form: no screen of the app opens it.

import { Field } from 'react-final-form';
import { Text, View } from 'react-native';
import { keepEmptyText, UnderlinedTextFormInput } from '@/components/forms/formInputs';
import { type EditableSocialLink, SocialMediaFormInput } from '@/components/forms/SocialMediaFormInput';
import { useFieldChain } from '@/components/forms/useFieldChain';
import { useValidators } from '@/components/forms/useValidators';
import { Icon } from '@/components/icons/Icon';
import { CARD_FIELDS, type CardField } from '@/components/profile/editing/cardFields';
import { ATTENDEE_PROFILE_VISIBILITY } from '@/database/people/attendeeConstants';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { HeadlineInput } from '../sections/HeadlineInput';
import { VisibilityChoice } from '../sections/VisibilityChoice';
import { profileTestIds } from '../testIds';

export type PersonalDetails = Partial<Record<CardField['name'], string>>;

interface Props {
  initial: PersonalDetails;
  hasLinks: boolean;
  readOnly?: boolean;
}

const { PUBLIC, PRIVATE } = ATTENDEE_PROFILE_VISIBILITY;
const FIELDS = CARD_FIELDS.filter(({ name }) => name !== 'pronoun');
const MAX_BIOGRAPHY_LENGTH = 2500;

const useContactStyles = () => useStylesContext().styles.screens.contactDetail;

function Details({ initial, readOnly }: Omit<Props, 'hasLinks'>) {
  const { translate } = useLocale();
  const { container, form, sectionTitle } = useContactStyles();
  const { required } = useValidators();
  const { inputs, moveTo } = useFieldChain(FIELDS.length);
  const { backgroundColor } = readOnly ? form.containerReadOnly : container;
  return (
    <View style={[form.container, { backgroundColor }]}>
      <Text role="heading" style={sectionTitle}>
        {translate('ProfileScreen-PersonalDetails-SectionHeader')}
      </Text>
      {FIELDS.map(({ name, label, placeholder, maxLength, testID }, position) => (
        <Field<string>
          key={name}
          name={name}
          parse={keepEmptyText}
          validate={initial[name] ? required : undefined}
        >
          {({ input, meta }) => (
            <UnderlinedTextFormInput
              input={input}
              meta={meta}
              ref={inputs[position]}
              useLabel
              label={translate(name === 'designation' ? 'Profile-Designation-Label' : label)}
              backgroundColor={backgroundColor}
              style={form.textInput}
              textInput={{
                editable: !readOnly,
                autoCorrect: true,
                maxLength,
                placeholder: placeholder && translate(placeholder),
                submitBehavior: 'submit',
                onSubmitEditing: () => moveTo(position + 1),
              }}
              testID={testID}
            />
          )}
        </Field>
      ))}
    </View>
  );
}

/** The fields of `ProfileScreenView`. Those that were filled in can't be emptied. */
export function ProfileFields({ initial, hasLinks, readOnly }: Props) {
  const { translate } = useLocale();
  const { form, sectionTitle, description } = useContactStyles();
  return (
    <>
      <View style={form.visibility.container}>
        <Text role="heading" style={sectionTitle}>
          {translate('ProfileScreen-Visibility-SectionHeader')}
        </Text>
        <Text style={description}>{translate('ProfileScreen-Visibility-HelpText')}</Text>
        <Field<number> name="visibility">
          {({ input }) => (
            <VisibilityChoice<number>
              input={input}
              visible={PUBLIC}
              hidden={PRIVATE}
              style={form.visibility.control.container}
              optionTestIds={['visible', 'hidden']}
              testID="profile-visibility"
            />
          )}
        </Field>
      </View>
      {readOnly && (
        <View style={form.readOnlyMessage.container}>
          <Icon name="lock_medium" style={form.readOnlyMessage.icon} />
          <Text style={form.readOnlyMessage.text}>{translate('ProfileScreen-Read-Only-Message')}</Text>
        </View>
      )}
      <Details initial={initial} readOnly={readOnly} />
      {hasLinks && (
        <View style={form.socialMediaContainer}>
          <Text role="heading" style={sectionTitle}>
            {translate('Profile-SocialLinks-SectionTitle')}
          </Text>
          <Field<EditableSocialLink[]> name="socialMedia">
            {({ input }) => (
              <SocialMediaFormInput input={input} readOnly={readOnly} testID={profileTestIds.SOCIAL_MEDIA} />
            )}
          </Field>
        </View>
      )}
      <View style={form.container}>
        <HeadlineInput
          isRequired
          maxLength={MAX_BIOGRAPHY_LENGTH}
          label={translate('Profile-Bio-Label')}
          readOnly={readOnly}
          testID="profile-bio-input"
        />
      </View>
    </>
  );
}
