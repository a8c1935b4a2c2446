import { Field } from 'react-final-form';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/localeContext';
import { UnderlinedTextFormInput } from '../forms/formInputs';
import { Photo } from '../images/Photo';
import { ProfileCardFrame, useProfileCardColor } from './ProfileCardFrame';

interface Props {
  /** A guest sees only the name, and can't change it. */
  isGuest: boolean;
  profileImageUrl?: string;
  profileImagePlaceHolderName: string;
  eventIconUrl?: string | null;
}

const NAME_FIELDS = [
  ['firstName', 'Profile-FirstName-Label', 'profile-first-name-input', 30],
  ['lastName', 'Profile-LastName-Label', 'profile-last-name-input', 50],
] as const;

const FIELDS = [
  ['prefix', 'Profile-Prefix-Label', 'profile-prefix-input', 30],
  ...NAME_FIELDS,
  ['designation', 'Profile-Edit-Designation-Label', 'profile-designation-input', 30],
  ['title', 'Profile-Title-Label', 'profile-title-input', 100],
  ['company', 'Profile-Company-Label', 'profile-company-input', 100],
] as const;

/** A profile card whose texts are fields of the form around it. */
export function ProfileCardEditInput({ isGuest, eventIconUrl, ...photo }: Props) {
  const { translate } = useLocale();
  const backgroundColor = useProfileCardColor();
  return (
    <ProfileCardFrame eventIconUrl={eventIconUrl} testID="profile-card-container">
      <Photo
        uri={isGuest ? undefined : photo.profileImageUrl}
        placeholderName={photo.profileImagePlaceHolderName}
        style={styles.photo}
        testID="profile-card-profile-image"
      />
      <View style={styles.fields}>
        {(isGuest ? NAME_FIELDS : FIELDS).map(([name, label, testID, maxLength]) => (
          <Field<string> key={name} name={name}>
            {({ input, meta }) => (
              <UnderlinedTextFormInput
                input={input}
                meta={meta}
                useLabel
                label={translate(label)}
                testID={testID}
                backgroundColor={backgroundColor}
                textInput={{ editable: !isGuest, maxLength }}
              />
            )}
          </Field>
        ))}
      </View>
    </ProfileCardFrame>
  );
}

const styles = StyleSheet.create({ photo: { aspectRatio: 1 }, fields: { padding: 24, gap: 20 } });
