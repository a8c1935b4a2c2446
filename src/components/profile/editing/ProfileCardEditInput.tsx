import { Field, useFormState } from 'react-final-form';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { useStylesContext } from '@/theme';
import { keepEmptyText, UnderlinedTextFormInput } from '../../forms/formInputs';
import { useFieldChain } from '../../forms/useFieldChain';
import { useValidators } from '../../forms/useValidators';
import { Photo } from '../../images/Photo';
import { PlaceholderImage } from '../../images/PlaceholderImage';
import { READ_ONLY_OPACITY } from '../../textInputs/textInputStyles';
import { type CardBranding, ProfileCardFrame } from '../ProfileCardFrame';
import { CARD_FIELDS, type CardField, getFieldRules, isNameField, type PlannerSettings } from './cardFields';
import { PhotoButton } from './PhotoButton';

interface Props extends CardBranding {
  /** Whether the user is a guest. Guests only see their name, and can't edit it. */
  isGuest: boolean;
  plannerSettings?: PlannerSettings;
  allFieldsReadOnly?: boolean;
  profileImageUrl?: string | null;
  /** If set, a missing photo is replaced by the default picture instead of the button that adds a photo. */
  profileImagePlaceHolderName?: string;
  canEditImage?: boolean;
  handleChangeProfilePicture?: () => void;
}

const DEFAULT_PICTURE = 'dynamicProfile_default_empty_large';
const BRANDING_TEST_IDS = { icon: 'profile-card-eventIcon-image', logo: 'profile-card-eventLogo-image' };

function PhotoArea({ profileImageUrl, allFieldsReadOnly, canEditImage = true, ...props }: Props) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.profiles.profileEdit;
  const hasPhoto = Boolean(profileImageUrl);
  if (props.isGuest || (!hasPhoto && (allFieldsReadOnly || props.profileImagePlaceHolderName))) {
    return (
      <PlaceholderImage
        name={DEFAULT_PICTURE}
        style={layout.photo}
        testID="profile-card-profile-image-placeholder"
      />
    );
  }
  return (
    <View style={layout.photo}>
      {hasPhoto && (
        <Photo
          uri={profileImageUrl}
          placeholderName={DEFAULT_PICTURE}
          style={StyleSheet.absoluteFill}
          testID="profile-card-profile-image"
        />
      )}
      {(!hasPhoto || (canEditImage && !allFieldsReadOnly)) && (
        <PhotoButton
          hasPhoto={hasPhoto}
          icon={hasPhoto ? 'crop_photo' : 'photo_medium'}
          text={translate(hasPhoto ? 'Profile-Edit-Photo' : 'Profile-Add-Photo')}
          style={hasPhoto ? styles.editPhoto : styles.noProfilePicture}
          textStyle={styles.text}
          onPress={props.handleChangeProfilePicture}
        />
      )}
    </View>
  );
}

function Fields({ plannerSettings, isGuest }: Props) {
  const { translate } = useLocale();
  const { required } = useValidators();
  const { container, form } = useStylesContext().styles.profiles.profileEdit;
  const { values } = useFormState<Partial<Record<CardField['name'], string | null>>>({
    subscription: { values: true },
  });
  const { inputs, moveTo } = useFieldChain(CARD_FIELDS.length);

  return CARD_FIELDS.map((field, position) => {
    const { name, label, accessibilityLabel, placeholder, maxLength, testID } = field;
    const { isShown, isEditable, isRequired } = getFieldRules(field, values[name], plannerSettings, isGuest);
    if (!isShown) return null;
    return (
      <Field<string>
        key={name}
        name={name}
        parse={isNameField(field) ? undefined : keepEmptyText}
        // Required fields are checked only if they are editable. Otherwise, an empty one would prevent attendees from
        // saving the others.
        validate={isRequired && isEditable ? required : undefined}
      >
        {({ input, meta }) => (
          <UnderlinedTextFormInput
            input={input}
            meta={meta}
            ref={isEditable ? inputs[position] : undefined}
            useLabel
            label={translate(label)}
            labelStyle={layout.label}
            accessibilityLabel={translate(accessibilityLabel)}
            helperMessage={isRequired ? translate('Generic-Validation-Required-Field') : undefined}
            showErrorMessage={false}
            opacity={READ_ONLY_OPACITY}
            backgroundColor={container.backgroundColor}
            style={form.textInput}
            textInput={{
              editable: isEditable,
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
    );
  });
}

/** A profile card whose texts can be edited. It must be inside a form. */
export function ProfileCardEditInput(props: Props) {
  const { container, form } = useStylesContext().styles.profiles.profileEdit;
  return (
    <ProfileCardFrame
      cardDesign={props.cardDesign}
      eventIconUrl={props.eventIconUrl}
      logoImageUrl={props.logoImageUrl}
      backgroundColor={container.backgroundColor}
      iconRingColor={container.backgroundColor}
      testID="profile-card-container"
      brandingTestIds={BRANDING_TEST_IDS}
    >
      <PhotoArea {...props} />
      <View style={[form.container, layout.fields]}>
        <Fields {...props} />
      </View>
    </ProfileCardFrame>
  );
}

const layout = StyleSheet.create({
  photo: { aspectRatio: 1 },
  fields: { paddingTop: 0 },
  label: { fontSize: 14, fontWeight: 'normal' },
});
