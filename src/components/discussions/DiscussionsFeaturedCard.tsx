import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { type AppTheme, applyColorManipulations } from '@/theme';
import { Avatar } from '../avatar/Avatar';
import { AvatarGroup } from '../avatar/AvatarGroup';
import { usePressed } from '../buttons/usePressed';
import { CardPressTarget } from '../cards/CardPressTarget';
import { getCardAvatarStyles, getCardColor, getCardContainerStyles } from '../cards/cardStyles';
import { OptionalText } from '../OptionalText';
import { MAX_COLUMN_WIDTH } from '../tabletLayout';
import { injectTestId } from '../testIds';
import { useThemedStyles } from '../useThemedStyles';
import { type ChatHours, DiscussionsStatus, getDiscussionStatusText } from './DiscussionsStatus';
import { FeaturedBadge } from './FeaturedBadge';

interface Participant {
  id: string;
  firstName?: string | null;
  lastName?: string | null;
  profilePicture?: string | null;
  connectionStatus?: string | null;
}

export interface DiscussionCardProps extends ChatHours {
  id: string;
  title: string;
  description?: string | null;
  accessibilityLabel?: string;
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

const isConnected = ({ connectionStatus }: Participant) => connectionStatus === 'CONNECTED';

function cardStyles(theme: AppTheme) {
  const { colors, text } = theme;
  const disc = getCardAvatarStyles(theme, AVATAR_SIZE);
  const ringed = (borderColor: string) => ({
    ...disc,
    avatar: { ...disc.avatar, borderWidth: 3, borderColor },
    monogram: { ...text.h6, color: disc.monogram.color },
  });
  return {
    card: { ...getCardContainerStyles(theme), gap: 8, alignItems: 'flex-start', maxWidth: MAX_COLUMN_WIDTH },
    title: { ...text.h5, color: colors.fontBase },
    description: { ...text.body2, color: applyColorManipulations(colors.fontBase, { opacity: 70 }) },
    avatar: ringed(getCardColor(theme)),
    connectedAvatar: { ...ringed(colors.action), avatarBorder: { boxShadow: '0 0 0 1px white' } },
  } as const;
}

export const DiscussionsFeaturedCard = memo(function DiscussionsFeaturedCard(props: DiscussionCardProps) {
  const { id, title, description, featuredLabel, participants, onPress, testID = 'discussion-card' } = props;
  const styles = useThemedStyles(cardStyles);
  const { isPressed, pressHandlers } = usePressed();
  const { textStatus, startDate, endDate } = props;
  const statusText = getDiscussionStatusText(props, useLocale());
  const isActive = textStatus === 'ACTIVE';
  const spoken = {
    UPCOMING: [statusText, featuredLabel, title, description],
    ACTIVE: [featuredLabel, title, description, statusText],
    OVER: [title, description],
  }[textStatus ?? 'OVER'];
  const status = (
    <DiscussionsStatus
      textStatus={textStatus}
      startDate={startDate}
      endDate={endDate}
      testID={`${testID}-status`}
    />
  );

  return (
    <View {...injectTestId(testID)} style={isPressed && layout.pressed}>
      <View aria-hidden style={styles.card}>
        {!isActive && status}
        {featuredLabel ? (
          <FeaturedBadge label={featuredLabel} on="accent" testID={`${testID}-badge`} />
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
                showBorder={isConnected(person)}
                contactItemStyle={isConnected(person) ? styles.connectedAvatar : styles.avatar}
                testID={`${testID}-participants-avatar`}
              />
            ))}
          </AvatarGroup>
        ) : null}
      </View>
      <CardPressTarget
        {...pressHandlers}
        aria-label={props.accessibilityLabel ?? spoken.join('. ')}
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
});

const layout = StyleSheet.create({
  pressed: { opacity: 0.2 },
});
