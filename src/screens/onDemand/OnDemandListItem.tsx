/*
 * Shows one recording as a pressable row, with its length on top of the thumbnail and its title
 * and date beside it. The length is converted once from milliseconds, and then feeds both the
 * badge and the spoken label. The row knows nothing of sessions: its parent passes a callback if
 * there is one to open, and without it the row is disabled.
 */
import { Pressable, Text, View } from 'react-native';
import { PLACEHOLDER_IMAGE_KEY } from '@/components/customCards/cardContent';
import { scaleWithFontSize } from '@/components/device/scaleWithFontSize';
import { Photo } from '@/components/images/Photo';
import { getListItemContainerStyles } from '@/components/lists/listStyles';
import { OptionalText } from '@/components/OptionalText';
import { injectTestId } from '@/components/testIds';
import { useThemedStyles } from '@/components/useThemedStyles';
import { formatTime, splitTime } from '@/components/video/playbackTime';
import { useLocale } from '@/localization/LocaleContext';
import { type AppTheme, applyColorManipulations } from '@/theme';
import type { Recording } from './useOnDemandCatalog';

/**
 * For 25 December 2026 this gives `Friday, 12/25/2026` in US English. The order and the separators
 * come from the locale.
 */
const DAY = { weekday: 'long', year: 'numeric', month: '2-digit', day: '2-digit' } as const;

/**
 * The text column has a scaled `flexBasis`, so it asks for more width as the font grows. Once it
 * no longer fits beside the 160 points of the thumbnail, `flexWrap` moves it to the next line.
 */
function themedStyles(theme: AppTheme) {
  const { colors, text } = theme;
  return {
    ...getListItemContainerStyles(theme),
    // Large text wraps below the thumbnail.
    row: { flexWrap: 'wrap', gap: 12 },
    thumbnail: { width: 160, height: 90 },
    badge: {
      ...text.caption2,
      position: 'absolute',
      right: 4,
      bottom: 4,
      paddingHorizontal: 4,
      paddingVertical: 2,
      borderRadius: 2,
      color: colors.fontActionContained,
      backgroundColor: applyColorManipulations(colors.fontBase, { opacity: 70 }),
    },
    texts: { flexGrow: 1, flexBasis: scaleWithFontSize(96, 2), gap: 4 },
    title: { ...text.h6, color: colors.fontBase },
    date: { ...text.caption2, color: colors.fontSoft },
  } as const;
}

/**
 * The list keeps `id` for its keys and turns `sessionId` into the callback, so neither reaches the
 * row.
 */
interface Props extends Omit<Recording, 'id' | 'sessionId'> {
  testId: string;
  /** Opens the video's session. Undefined if the video belongs to none. */
  onPressOnDemandCard?: () => void;
}

export function OnDemandListItem({
  thumbnailUrl,
  title,
  duration,
  date,
  onPressOnDemandCard,
  testId,
}: Props) {
  // The date follows the phone's time zone, not the one selected in the app. 20:00 UTC on the 25th
  // stays the 25th on a phone set to UTC, even if Auckland is selected, where it is the 26th.
  const { translate, formatDate, deviceTimezone } = useLocale();
  const styles = useThemedStyles(themedStyles);
  // `duration` is in milliseconds, and a missing one counts as 0. For example, 3,725,000 becomes
  // 3725 seconds.
  const seconds = (duration ?? 0) / 1000;
  const time = splitTime(seconds);
  // Picks the translation that starts with the largest unit above zero: 3725 seconds use `Hours`,
  // 65 use `Minutes`, and 0 falls through to `Seconds`.
  const largestUnit = time.hours > 0 ? 'Hours' : time.minutes > 0 ? 'Minutes' : 'Seconds';

  return (
    <Pressable
      {...injectTestId(`${testId}-container`)}
      role="button"
      aria-label={translate('OnDemandListItem-Link-Accessibility', {
        videoTitle: title ?? '',
        duration: translate(`OnDemandListItem-Duration-${largestUnit}-Accessibility`, time),
      })}
      disabled={!onPressOnDemandCard}
      onPress={onPressOnDemandCard}
      style={({ pressed }) => [styles.container, styles.row, pressed && styles.containerActive]}
    >
      <View style={styles.thumbnail}>
        <Photo
          uri={thumbnailUrl}
          placeholderName={PLACEHOLDER_IMAGE_KEY}
          contentFit="contain"
          style={styles.thumbnail}
          testID={`${testId}-image`}
        />
        <Text {...injectTestId(`${testId}-duration`)} style={styles.badge}>
          {formatTime(seconds)}
        </Text>
      </View>
      <View style={styles.texts}>
        <Text {...injectTestId(`${testId}-title`)} style={styles.title}>
          {title}
        </Text>
        <OptionalText style={styles.date}>
          {date && formatDate(date, { ...DAY, timeZone: deviceTimezone })}
        </OptionalText>
      </View>
    </Pressable>
  );
}
