import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/localeContext';
import { useStylesContext } from '@/theme';
import { Icon } from '../icons/Icon';
import { Photo } from '../images/Photo';
import { ProfileCardFrame } from './ProfileCardFrame';

export const PROFILE_CARD_WIDTH = 343;

export interface CardDesign {
  alignment?: string;
  eventBranding?: string;
}

interface Props {
  displayName: string;
  title?: string | null;
  company?: string | null;
  profileImageUrl?: string | null;
  eventIconUrl?: string | null;
  logoImageUrl?: string | null;
  primaryAction?: ReactNode;
  footerLabel?: string;
  cardDesign?: CardDesign;
  showHiddenAttendeeMsg?: boolean;
  testID: string;
}

function HiddenNotice({ testID }: { testID: string }) {
  const { translate } = useLocale();
  const look = useStylesContext().styles.profiles.profileCard;
  return (
    <View style={styles.notice} testID={testID}>
      <Icon name="hidden" color={look.hiddenIcon.tintColor} style={styles.noticeIcon} />
      <Text style={[look.companyText, styles.noticeHeader]} testID={`${testID}-header`}>
        {translate('AttendeeScreen-Hidden-HeaderText')}
      </Text>
      <Text style={[look.pronounText, styles.centered]} testID={`${testID}-body`}>
        {translate('AttendeeScreen-Hidden-BodyText')}
      </Text>
    </View>
  );
}

/** A person in the event's colors, at the top of their profile. */
export function ProfileCard(props: Props) {
  const {
    displayName,
    title,
    company,
    logoImageUrl,
    cardDesign: { alignment, eventBranding } = {},
    testID,
  } = props;
  const look = useStylesContext().styles.profiles.profileCard;
  const aligned = alignment === 'LEFT' ? undefined : styles.centered;
  const showsIcon = eventBranding !== 'LOGO' && eventBranding !== 'NONE';
  const line = (text: string | null | undefined, name: string) =>
    text ? (
      <Text style={[look.companyText, aligned]} testID={`${testID}-${name}`}>
        {text}
      </Text>
    ) : null;

  return (
    <View style={styles.card}>
      <ProfileCardFrame
        eventIconUrl={showsIcon ? props.eventIconUrl : null}
        footerLabel={props.footerLabel}
        testID={testID}
      >
        <Photo
          uri={props.profileImageUrl}
          placeholderName="profile_image_placeholder"
          style={styles.photo}
          testID={`${testID}-picture`}
        />
        <View style={styles.information}>
          {displayName ? (
            <Text role="heading" style={[look.nameText, aligned]} testID={`${testID}-name`}>
              {displayName}
            </Text>
          ) : null}
          {title || company ? (
            <View>
              {line(title, 'title')}
              {line(company, 'company')}
            </View>
          ) : null}
          {props.primaryAction}
          {props.showHiddenAttendeeMsg && <HiddenNotice testID={`${testID}-hidden-attendee-msg`} />}
        </View>
      </ProfileCardFrame>
      {eventBranding === 'LOGO' && logoImageUrl ? (
        <Photo uri={logoImageUrl} contentFit="contain" style={styles.logo} testID={`${testID}-logo-image`} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%', maxWidth: PROFILE_CARD_WIDTH },
  photo: { width: '100%', aspectRatio: 1 },
  logo: { position: 'absolute', top: 16, left: 24, width: 112, height: 36 },
  information: { paddingHorizontal: 16, paddingVertical: 24, gap: 16 },
  centered: { textAlign: 'center' },
  notice: { alignItems: 'center', paddingHorizontal: 16, gap: 8 },
  noticeIcon: { width: 28, height: 32 },
  noticeHeader: { fontWeight: 'bold', textAlign: 'center' },
});
