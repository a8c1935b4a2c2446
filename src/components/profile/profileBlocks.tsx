import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import { type AppTheme, useStylesContext } from '@/theme';
import { Avatar } from '../avatar/Avatar';
import { AvatarGroup } from '../avatar/AvatarGroup';
import { type SocialItem, SocialMediaButtonGroup } from '../buttons/SocialMediaButtonGroup';
import { getCardContainerStyles } from '../cards/cardStyles';
import { Icon } from '../icons/Icon';
import { HeadlineQuote } from '../images/HeadlineQuote';
import { Sticker } from '../stickers/Sticker';
import { TruncatedText } from '../truncatedText/TruncatedText';
import { useThemedStyles } from '../useThemedStyles';

// The blocks below a profile card. A block without content renders nothing.

type Words = string | null;

const MAX_PLAIN_HEADLINE_LENGTH = 220;

/**
 * Connections and address are side by side. If users could enlarge their texts further, words would break across two
 * lines.
 */
const MAX_FONT_SCALE_BESIDE = 1.4;

function blockStyles(theme: AppTheme) {
  const { text, colors } = theme;
  const color = colors.fontBase;
  return StyleSheet.create({
    card: { ...getCardContainerStyles(theme), marginBottom: 16, gap: 8 },
    title: { ...text.caption1, color },
    body: { ...text.body1, color },
    headline: { ...text.h3, color, fontWeight: 'normal', fontSize: 21, lineHeight: 26, textAlign: 'center' },
    link: {
      ...text.body2,
      color: colors.action,
      fontWeight: 'bold',
      textDecorationLine: colors.baseIsCloseToWhite ? 'none' : 'underline',
    },
    ring: { borderWidth: 3, borderColor: colors.base },
    mutualRing: { borderWidth: 3, borderColor: colors.secondary },
  });
}

interface HeadlineProps {
  headlineText?: Words;
  /** Whether to show an invitation to write a headline if there is none. */
  enablePlaceholder?: boolean;
  testID?: string;
}

export function Headline({ enablePlaceholder, testID = 'headline', ...props }: HeadlineProps) {
  const { translate } = useLocale();
  const themed = useThemedStyles(blockStyles);
  const headlineText =
    props.headlineText?.trim() || (enablePlaceholder && translate('Headline-Myprofile-Text'));
  if (!headlineText) return null;
  return (
    <View style={styles.headline} testID="headline-container">
      <HeadlineQuote style={styles.quote} testID="quote-icon" />
      {headlineText.length > MAX_PLAIN_HEADLINE_LENGTH ? (
        <TruncatedText
          text={headlineText}
          textStyle={themed.headline}
          numberOfLines={9}
          expandLabel={translate('Universal-ReadMore')}
          collapseLabel={translate('Universal-ReadLess')}
          testID={`${testID}-description`}
        />
      ) : (
        <Text style={themed.headline} testID={`${testID}-description-text`}>
          {headlineText}
        </Text>
      )}
    </View>
  );
}

export interface ProfileConnection {
  attendeeId: Words;
  firstName: Words;
  lastName?: Words;
  profileImageUrl?: Words;
  mutual?: boolean | null;
}

interface ConnectionsProps {
  connections: readonly ProfileConnection[];
  totalConnections: number;
  onPressConnections?: () => void;
}

export function ProfileConnections({ connections, totalConnections, onPressConnections }: ConnectionsProps) {
  const { translate } = useLocale();
  const themed = useThemedStyles(blockStyles);
  const { avatarBase } = useStylesContext().styles.profiles;
  if (connections.length === 0) return null;
  const label = translate('Profile-Connections-Connection-Text', { connectionsCount: totalConnections });
  const ringed = (mutual?: boolean | null) => ({
    ...avatarBase,
    avatarBorder: mutual ? themed.mutualRing : themed.ring,
  });
  return (
    <Pressable
      role="link"
      aria-label={label}
      onPress={onPressConnections}
      style={styles.column}
      testID="profile-connections-container"
    >
      <AvatarGroup
        avatarSize={54}
        totalCount={totalConnections}
        showBorder
        avatarStyle={ringed()}
        testID="profile-connections"
      >
        {connections.map(({ attendeeId, firstName, lastName, profileImageUrl, mutual }) => (
          <Avatar
            key={attendeeId}
            firstName={firstName ?? undefined}
            lastName={lastName ?? undefined}
            profileImage={profileImageUrl ?? undefined}
            contactItemStyle={ringed(mutual)}
            showBorder
            testID={`profile-connections-${attendeeId}`}
          />
        ))}
      </AvatarGroup>
      <Text maxFontSizeMultiplier={MAX_FONT_SCALE_BESIDE} style={themed.link}>
        {label}
      </Text>
    </Pressable>
  );
}

export function PrimaryAddress({
  city,
  state,
  country,
}: Partial<Record<'city' | 'state' | 'country', Words>>) {
  const themed = useThemedStyles(blockStyles);
  const address = [[city, state].filter(Boolean).join(', '), country].filter(Boolean).join(', \n');
  if (!address) return null;
  return (
    <View style={styles.column} testID="primary-address">
      <Icon name="location_pin" color={themed.body.color} style={styles.pin} testID="address-icon" />
      <Text maxFontSizeMultiplier={MAX_FONT_SCALE_BESIDE} style={[themed.body, styles.centered]}>
        {address}
      </Text>
    </View>
  );
}

export interface SocialMediaLinksProps {
  items?: readonly SocialItem[];
  onPress?: (type: SocialItem['type'], position: number) => void;
}

export function SocialMediaLinks({ items, onPress }: SocialMediaLinksProps) {
  const { translate } = useLocale();
  const themed = useThemedStyles(blockStyles);
  if (!items?.length) return null;
  return (
    <View style={themed.card} testID="social-media">
      <Text style={themed.title}>{translate('Profile-SocialLinks-SectionTitle')}</Text>
      <SocialMediaButtonGroup items={items} onPress={onPress} styleOverrides={styles.socialButtons} />
    </View>
  );
}

interface GameStatsProps {
  rank?: number | null;
  totalPoints?: number | null;
  playerAchievementStickerInfo: readonly { name: Words; achievementName: Words; isAchieved: boolean }[];
}

export function GameStats({ rank, totalPoints, playerAchievementStickerInfo }: GameStatsProps) {
  const { translate } = useLocale();
  const themed = useThemedStyles(blockStyles);
  const points = translate('Game-Stats-Total-Points', { points: totalPoints ?? 0 });
  const stickers = [...playerAchievementStickerInfo.entries()].sort(
    ([, one], [, other]) => Number(other.isAchieved) - Number(one.isAchieved),
  );
  return (
    <View style={themed.card}>
      <Text style={themed.title} testID="game-stats-title">
        {translate('Game-Stats-Title')}
      </Text>
      <Text style={themed.body} testID="game-stats-rank">
        {rank && rank > 0 ? `${translate('Game-Stats-Rank', { leaderboardRank: rank })} / ${points}` : points}
      </Text>
      <View style={styles.stickers} testID="game-stats-sticker-group">
        {stickers.map(([position, { name, achievementName: challenge, isAchieved }]) => (
          <View key={position} style={[styles.sticker, !isAchieved && styles.unachieved]}>
            <Sticker
              stickerName={name ?? undefined}
              saturate={!isAchieved}
              accessibilityLabel={translate(
                `Game-Stats-Challenge-Status-${isAchieved ? 'Completed' : 'Not-Completed'}`,
                { challenge },
              )}
              testID="game-stats-sticker"
            />
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  headline: { minHeight: 80, marginBottom: 32, paddingTop: 32, paddingHorizontal: 12 },
  quote: { position: 'absolute', top: 0, left: 0, width: 80, height: 80 },
  column: { alignItems: 'center', gap: 8 },
  centered: { textAlign: 'center' },
  pin: { width: 28, height: 32 },
  socialButtons: { justifyContent: 'flex-start', marginLeft: -12 },
  stickers: { flexDirection: 'row', flexWrap: 'wrap' },
  sticker: { width: '25%', height: 64, marginBottom: 16, paddingHorizontal: 4 },
  // Together with the grey sticker's own opacity of 0.35, this makes 0.15.
  unachieved: { opacity: 0.43 },
});
