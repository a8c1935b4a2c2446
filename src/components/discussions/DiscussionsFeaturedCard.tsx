import { StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/localeContext';
import { type AppTheme, applyColorManipulations } from '@/theme';
import { Avatar } from '../avatar/Avatar';
import { AvatarGroup } from '../avatar/AvatarGroup';
import { Badge1 } from '../badges/badgePresets';
import { usePressed } from '../buttons/usePressed';
import { CardPressTarget } from '../cards/CardPressTarget';
import { getCardAvatarStyles, getCardColor, getCardContainerStyles } from '../cards/cardStyles';
import { Icon } from '../icons/Icon';
import { OptionalText } from '../OptionalText';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';

interface Participant {
  id: string;
  firstName?: string | null;
  lastName?: string | null;
  profilePicture?: string | null;
}

export interface DiscussionCardProps {
  id: string;
  title: string;
  description?: string | null;
  textStatus?: 'ACTIVE' | 'UPCOMING' | 'OVER' | null;
  startDate?: string | null;
  endDate?: string | null;
  featuredLabel?: string;
  participants?: readonly Participant[] | null;
  totalParticipantsCount?: number | null;
  onPress?: (pressed: {
    discussionId: string;
    discussionTitle: string;
    isFeaturedDiscussion: boolean;
  }) => void;
  testID?: string;
}

const AVATAR_SIZE = 48;

function cardStyles(theme: AppTheme) {
  const { colors, text } = theme;
  const { avatarBackground, monogram, ...disc } = getCardAvatarStyles(theme, AVATAR_SIZE);
  return {
    card: { ...getCardContainerStyles(theme), gap: 8, alignItems: 'flex-start', maxWidth: 534 },
    title: { ...text.h5, color: colors.fontBase },
    description: { ...text.body2, color: applyColorManipulations(colors.fontBase, { opacity: 70 }) },
    status: { ...text.caption1, color: colors.fontBase, fontWeight: '600', flexShrink: 1 },
    dot: {
      width: 8,
      height: 8,
      borderRadius: 4,
      backgroundColor: colors.baseIsCloseToWhite ? colors.platform.notification : colors.fontBase,
    },
    avatar: {
      ...disc,
      avatarBackground,
      monogram: { ...text.h6, color: monogram.color },
      avatarBorder: { borderWidth: 3, borderColor: getCardColor(theme) },
    },
  } as const;
}

/** Until when a discussion's chat is live, or when it opens. */
function useStatusText({ textStatus, startDate, endDate }: DiscussionCardProps): string {
  const { translate, formatDate, formatTime } = useLocale();
  const isActive = textStatus === 'ACTIVE';
  const date = isActive ? endDate : textStatus === 'UPCOMING' && startDate;
  if (!date) return '';
  return translate(
    isActive ? 'Discussions-Card-Status-Date-Active' : 'Discussions-Card-Status-Date-Upcoming',
    {
      dayShort: formatDate(date, { weekday: 'short' }),
      dayLong: formatDate(date, { weekday: 'long' }),
      date: formatDate(date, { month: 'numeric', day: 'numeric' }),
      time: formatTime(date, { hour: 'numeric', minute: '2-digit' }),
    },
  );
}

export function DiscussionsFeaturedCard(props: DiscussionCardProps) {
  const { id, title, description, featuredLabel, participants, onPress, testID = 'discussion-card' } = props;
  const styles = useThemedStyles(cardStyles);
  const { isPressed, pressHandlers } = usePressed();
  const statusText = useStatusText(props);
  const isActive = props.textStatus === 'ACTIVE';
  const spoken = isActive
    ? [featuredLabel, title, description, statusText]
    : [statusText, featuredLabel, title, description];

  const status = statusText ? (
    <View {...injectTestId(`${testID}-status`)} style={layout.status}>
      {isActive ? <View style={styles.dot} /> : <Icon name="time_small" color={styles.status.color} />}
      <Text maxFontSizeMultiplier={1.5} style={styles.status}>
        {statusText}
      </Text>
    </View>
  ) : null;

  return (
    <View {...injectTestId(testID)} style={isPressed && layout.pressed}>
      <View aria-hidden style={styles.card}>
        {!isActive && status}
        {featuredLabel ? (
          <View>
            <Badge1 testID={`${testID}-badge`}>{featuredLabel}</Badge1>
          </View>
        ) : null}
        <OptionalText testID={`${testID}-title`} numberOfLines={2} style={styles.title}>
          {title}
        </OptionalText>
        <OptionalText testID={`${testID}-description`} numberOfLines={3} style={styles.description}>
          {description}
        </OptionalText>
        {isActive && status}
        {isActive && participants?.length ? (
          <AvatarGroup
            showBorder
            displayAvatarOverflowText
            avatarSize={AVATAR_SIZE}
            totalCount={props.totalParticipantsCount ?? undefined}
            testID={`${testID}-participants-avatar-group`}
          >
            {participants.map((person) => (
              <Avatar
                key={person.id}
                firstName={person.firstName ?? undefined}
                lastName={person.lastName ?? undefined}
                profileImage={person.profilePicture ?? undefined}
                contactItemStyle={styles.avatar}
                testID={`${testID}-participants-avatar`}
              />
            ))}
          </AvatarGroup>
        ) : null}
      </View>
      <CardPressTarget
        {...pressHandlers}
        aria-label={spoken.filter(Boolean).join('. ')}
        onPress={() =>
          onPress?.({
            discussionId: id,
            discussionTitle: title,
            isFeaturedDiscussion: Boolean(featuredLabel),
          })
        }
        testID={`${testID}-button`}
      />
    </View>
  );
}

const layout = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', gap: 8, maxWidth: '100%' },
  pressed: { opacity: 0.2 },
});
