import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/localeContext';
import { type AppTheme, getTextColor, useStylesContext } from '@/theme';
import { Icon } from '../icons/Icon';
import { Photo } from '../images/Photo';
import { OptionalText } from '../OptionalText';
import { useThemedStyles } from '../useThemedStyles';
import { ProfileCardFrame } from './ProfileCardFrame';

interface Props {
  profileImageUrl?: string;
  eventIconUrl?: string | null;
  displayName?: string;
  title?: string | null;
  company?: string | null;
  footerLabel?: string;
  handleChangeProfilePicture: () => void;
  testID?: string;
}

function themedStyles(theme: AppTheme) {
  const backgroundColor = theme.colors.platform.background2;
  return {
    button: { backgroundColor },
    label: { ...theme.text.body1, fontWeight: '600', color: getTextColor(theme, backgroundColor) },
  } as const;
}

/** A profile card on which only the photo can be changed. */
export function ProfilePhotoEdit({ profileImageUrl, testID = 'onboarding-add-photo', ...props }: Props) {
  const { translate } = useLocale();
  const look = useStylesContext().styles.profiles.profileCard;
  const themed = useThemedStyles(themedStyles);
  const button = profileImageUrl
    ? ({ text: 'Onboarding-AddPhoto-Change-Photo', spoken: 'Profile-Edit-Photo', id: 'edit' } as const)
    : ({ text: 'Onboarding-AddPhoto-Add-Photo', spoken: 'Profile-Add-Photo', id: 'add' } as const);

  return (
    <ProfileCardFrame eventIconUrl={props.eventIconUrl} footerLabel={props.footerLabel} testID={testID}>
      <View style={styles.square}>
        {profileImageUrl ? (
          <Photo uri={profileImageUrl} style={StyleSheet.absoluteFill} testID={`${testID}-picture`} />
        ) : null}
        <Pressable
          role="button"
          aria-label={translate(button.spoken)}
          testID={`profile-card-profile-image-${button.id}-btn`}
          style={[styles.button, themed.button, profileImageUrl ? styles.bar : styles.whole]}
          onPress={props.handleChangeProfilePicture}
        >
          <Icon name="photo_medium" color={themed.label.color} style={styles.icon} />
          <Text style={themed.label}>{translate(button.text)}</Text>
        </Pressable>
      </View>
      <View style={styles.texts}>
        <OptionalText style={[look.nameText, styles.name]} testID={`${testID}-name`}>
          {props.displayName}
        </OptionalText>
        <OptionalText style={look.companyText} testID={`${testID}-title`}>
          {props.title}
        </OptionalText>
        <OptionalText style={look.companyText} testID={`${testID}-company`}>
          {props.company}
        </OptionalText>
      </View>
    </ProfileCardFrame>
  );
}

const styles = StyleSheet.create({
  square: { aspectRatio: 1, justifyContent: 'flex-end' },
  button: { alignItems: 'center', justifyContent: 'center', gap: 8 },
  whole: { flex: 1 },
  bar: { flexDirection: 'row', minHeight: 42, opacity: 0.9 },
  icon: { width: 28, height: 28 },
  texts: { padding: 24 },
  name: { marginBottom: 8 },
});
