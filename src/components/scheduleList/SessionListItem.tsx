import { Pressable, Text, View } from 'react-native';
import { useLocale } from '@/localization/LocaleContext';
import type { EnrollmentPermissions } from '@/services/enrollmentPermissions';
import { Badge1 } from '../badges/badgePresets';
import { StreamingNowText } from '../cards/StreamingNowText';
import { injectTestId } from '../testIds';
import { joinTexts } from '../utilities/texts';
import { LocationAndTrack } from './LocationAndTrack';
import { LeftHeader } from './listHeaders';
import { SessionToggleButton } from './SessionToggleButton';
import { getSessionItemBadgeTranslationKeyAndVariant } from './sessionPill';
import { scheduleListTestIds } from './testIds';
import { formatRowTimeRange, formatSpokenTimeRange } from './timeRanges';
import { useSessionRowStyles } from './useSessionRowStyles';

/** Props that the rows of sessions and of appointments share. */
export interface ScheduleRowProps {
  id: string;
  name: string;
  startTime: string;
  endTime: string;
  location?: string | null;
  header?: string;
  isBucketDay?: boolean;
  onPress?: (id: string) => void;
}

interface Props extends ScheduleRowProps {
  track?: string | null;
  isInSchedule: boolean;
  enrollmentPermissions?: EnrollmentPermissions | null;
  addOrRemoveSession?: () => Promise<unknown> | undefined;
  hideEnrollment?: boolean;
  showStreamingNow?: boolean;
}

export function SessionListItem({
  id,
  name,
  startTime,
  endTime,
  location,
  track,
  isInSchedule,
  onPress,
  header,
  isBucketDay,
  enrollmentPermissions,
  addOrRemoveSession,
  hideEnrollment = false,
  showStreamingNow = false,
}: Props) {
  const styles = useSessionRowStyles();
  const locale = useLocale();
  const { translate } = locale;
  const { translationKey, badgeVariant } = getSessionItemBadgeTranslationKeyAndVariant({
    ...enrollmentPermissions,
    showCompletedPill: enrollmentPermissions?.showCompletedPill && !showStreamingNow,
  });
  const pill = translationKey && !hideEnrollment ? translate(translationKey) : undefined;
  const label = joinTexts(
    name,
    location ?? '',
    track ?? '',
    formatSpokenTimeRange(locale, startTime, endTime),
    pill,
    isInSchedule ? translate('SessionListItem-Accessibility') : '',
  );

  return (
    <View>
      <Pressable
        {...injectTestId(scheduleListTestIds.SESSION)}
        role="button"
        aria-label={label}
        onPress={() => onPress?.(id)}
        style={styles.container}
      >
        <View {...injectTestId('SessionListItem-Container')} style={styles.content}>
          {showStreamingNow && <StreamingNowText />}
          <Text {...injectTestId('SessionListItem-NameText')} numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          <LocationAndTrack location={location} track={track} style={styles.location} />
          <View
            {...injectTestId('SessionListItem-TimeRangeTextContainer')}
            style={styles.timeRangeAndBadgeContainer}
          >
            <Text {...injectTestId(scheduleListTestIds.TIME_RANGE)} style={styles.timeRange}>
              {formatRowTimeRange(locale, startTime, endTime)}
            </Text>
            {pill && (
              <View accessible accessibilityLabel={pill} style={styles.pillContainer}>
                <Badge1 variant={badgeVariant}>{pill}</Badge1>
              </View>
            )}
          </View>
        </View>
      </Pressable>
      {header && <LeftHeader time={header} isBucketDay={isBucketDay} />}
      {!hideEnrollment && (
        <View style={styles.toggleSessionButtonContainer}>
          <SessionToggleButton
            // FlashList reuses the row for other sessions. Without the key, they would inherit the button's spinner.
            key={id}
            isInSchedule={isInSchedule}
            sessionName={name}
            onSessionToggle={addOrRemoveSession}
            isDisabled={enrollmentPermissions?.isDisabledSessionEnrollmentToggle}
            testId={`SessionListItem-${isInSchedule ? 'Remove' : 'Add'}Button-${name}`}
          />
        </View>
      )}
    </View>
  );
}
