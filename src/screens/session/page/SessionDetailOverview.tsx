/*
 * Renders the top section of a session's page, from the name down to the description. Everything
 * shown comes from props, the theme and the clock at render time, and presses go back out through
 * the callbacks, so this code keeps no state of its own. The optional callbacks also decide what
 * appears: without a floor plan or survey handler, its button is left out. The status badge and
 * the survey button share one decision, so they never show together. The times and the description
 * each return nothing if the session lacks them.
 */
import { useContext } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Badge2, Badge3 } from '@/components/badges/badgePresets';
import { ContainedButton } from '@/components/buttons/ContainedButton';
import { TextButton } from '@/components/buttons/TextButton';
import { OptionalText } from '@/components/OptionalText';
import { injectTestId } from '@/components/testIds';
import { TruncatedRTRText } from '@/components/truncatedText/TruncatedRTRText';
import { TruncatedText } from '@/components/truncatedText/TruncatedText';
import { SESSION_TIME, SPOKEN_SESSION_TIME } from '@/localization/dates/timeFormats';
import { useLocale } from '@/localization/LocaleContext';
import { toDate } from '@/services/dates';
import { getNow } from '@/services/serverTime';
import { ThemeContext, useStylesContext } from '@/theme';
import type { DetailedSession } from '../sessionQuery';
import { sessionTestIds } from '../testIds';
import { SessionEnrollmentToggle } from './SessionEnrollmentToggle';
import { formatDuration, getSessionInformationMessage } from './sessionTexts';

export interface Overview {
  session: DetailedSession;
  enrolled: boolean;
  /**
   * Leaves the toggle out altogether, whereas the session's enrollment permissions can only
   * disable it.
   */
  hideEnrollment: boolean;
  /** Whether the session's stream is live, even if that is outside the scheduled time. */
  isSessionActive: boolean;
  /**
   * The toggle shows its loading state until this promise settles.
   */
  onAddOrRemoveSession: () => Promise<void>;
  /** Opens the floor plan. Undefined if none shows the session's room. */
  onPressFloorPlan?: () => void;
}

/**
 * The limit itself still counts as short: a name of 100 characters gets titleShort, one of 101
 * gets titleLong. A missing name counts as 0.
 */
const LONG_NAME = 100;

/** The session's name, time, location and description, with the button for adding it. */
export function SessionDetailOverview({
  session,
  enrolled,
  hideEnrollment,
  isSessionActive,
  onAddOrRemoveSession,
  onPressFloorPlan,
  onTakeSurvey,
}: Overview & { onTakeSurvey?: () => void }) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.detailScreens.sessionDetail;
  const { action } = useContext(ThemeContext).theme.colors;
  // A live stream keeps the session from being over, however late it runs. The clock is read
  // during rendering and no timer is set here, so the survey button appears with the first render
  // after the end.
  const isOver = !isSessionActive && getNow() > toDate(session.endTime);
  // A survey handler suppresses the status message even while the session is still running, when
  // the survey button isn't shown either.
  const status = onTakeSurvey ? undefined : getSessionInformationMessage(session, isSessionActive, translate);
  // Captions, such as the one for limited seats, use Badge2 and blocks use Badge3. Without a
  // status the choice has no effect, as no badge is rendered.
  const Badge = status?.badge === 'caption' ? Badge2 : Badge3;

  return (
    <View style={styles.sectionContainer}>
      <OptionalText
        role="heading"
        testID={sessionTestIds.NAME}
        style={[(session.name?.length ?? 0) > LONG_NAME ? styles.titleLong : styles.titleShort, styles.title]}
      >
        {session.name}
      </OptionalText>
      <Times {...session} />
      <OptionalText testID={sessionTestIds.CATEGORY_NAME} style={styles.category}>
        {session.categoryName}
      </OptionalText>
      <OptionalText testID={sessionTestIds.LOCATION_NAME} style={styles.category}>
        {session.locationName}
      </OptionalText>
      {onPressFloorPlan && (
        <TextButton
          leftAlign
          size="small"
          iconName="location_small"
          label={translate('FloorPlan-NavigateView-Text')}
          onPress={onPressFloorPlan}
          style={[styles.navigateAction.container, layout.link]}
          textCustomStyle={[styles.navigateAction.text, { color: action }]}
          testID={sessionTestIds.FLOOR_PLAN_BUTTON}
        />
      )}
      {!hideEnrollment && (
        <View style={layout.row}>
          <SessionEnrollmentToggle
            enrolled={enrolled}
            disabled={session.enrollmentPermissions.isDisabledSessionEnrollmentToggle}
            onAddOrRemoveSession={onAddOrRemoveSession}
          />
        </View>
      )}
      {onTakeSurvey && isOver && (
        <View style={layout.row}>
          <ContainedButton
            label={translate('SessionDetail-Survey-Button-TakeSurvey')}
            onPress={onTakeSurvey}
            style={styles.enrollmentContainer}
            testID={sessionTestIds.SURVEY_BUTTON}
          />
        </View>
      )}
      {status && (
        <View style={styles.sessionStatusContainer}>
          <Badge variant={status.variant}>{status.label}</Badge>
        </View>
      )}
      <Description {...session} />
    </View>
  );
}

/**
 * Shows nothing without a start, even if the end is known.
 */
function Times({ startTime, endTime }: DetailedSession) {
  const { translate, formatDateTimeRange } = useLocale();
  const styles = useStylesContext().styles.detailScreens.sessionDetail;
  if (!startTime) return null;
  // A session may lack an end. formatDuration returns undefined for an end that it can't parse, so
  // the duration has no text then.
  const end = endTime ?? '';
  // The range is formatted twice: once in the spoken format for screen readers, once in the format
  // that is visible.
  return (
    <>
      <Text
        {...injectTestId(sessionTestIds.START_DATE)}
        aria-label={formatDateTimeRange(startTime, end, SPOKEN_SESSION_TIME)}
        style={styles.category}
      >
        {formatDateTimeRange(startTime, end, SESSION_TIME)}
      </Text>
      <OptionalText testID={sessionTestIds.DURATION} style={styles.duration}>
        {formatDuration(startTime, end, translate)}
      </OptionalText>
    </>
  );
}

function Description({ richTextDescription, description }: DetailedSession) {
  const { translate } = useLocale();
  const styles = useStylesContext().styles.detailScreens.sessionDetail;
  // Rich text wins over the plain description. An empty rich text counts as missing, which the ??
  // operator would not do.
  const text = richTextDescription || description;
  if (!text) return null;
  // Both variants get the same test ID and labels, so tests and users find the same thing
  // whichever text the session has.
  const shared = {
    text,
    textStyle: styles.descriptionText,
    expandLabel: translate('Universal-ReadMore'),
    collapseLabel: translate('Universal-ReadLess'),
    testID: sessionTestIds.DESCRIPTION,
  };
  // Only the plain text is given a number of lines here. The rich text gets the screen's
  // background color instead.
  return (
    <View style={styles.descriptionContainer}>
      {richTextDescription ? (
        <TruncatedRTRText {...shared} backgroundColor={styles.screen.backgroundColor} />
      ) : (
        <TruncatedText {...shared} numberOfLines={3} />
      )}
    </View>
  );
}

/**
 * Containers stretch their children by default. The link opts out of that, and the rows let a
 * button be as wide as its content unless its own style says otherwise.
 */
const layout = StyleSheet.create({
  link: { alignSelf: 'flex-start' },
  row: { flexDirection: 'row' },
});
