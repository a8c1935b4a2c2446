/*
 * Shows one session as a row that can be pressed, with a button that adds or removes the session
 * through a callback of the parent. The row never changes `isInSchedule` itself: the icon, the
 * labels and the button's test id follow from that prop, so the parent has to pass a new session
 * after a change. The only state is `isChanging`, which shows a loader until the callback's
 * promise settles.
 */
import { memo, useContext, useState } from 'react';
import { useLocale } from '@/localization/LocaleContext';
import type { EnrollmentPermissions } from '@/services/enrollmentPermissions';
import { Logger } from '@/services/logging/logger';
import { ThemeContext } from '@/theme';
import { ButtonSize } from '../../buttons/buttonStyles';
import { Card4Content } from '../../cards/Card4';
import { isAccidentalRepeatPress } from '../../touches/repeatPress';
import { guideTestIds } from '../testIds';
import { formatA11yDate, formatSubtitle } from './sessionTimes';

export interface FeaturedSession {
  id: string;
  name?: string | null;
  startTime?: string | null;
  endTime?: string | null;
  /**
   * Null and undefined count as not in the schedule, so the button then adds.
   */
  isInSchedule?: boolean | null;
  enrollmentPermissions?: Partial<EnrollmentPermissions> | null;
}

interface Props {
  session: FeaturedSession;
  onPress?: () => void;
  onAddOrRemoveSession?: () => Promise<unknown>;
  /**
   * Leaves out the button altogether, whereas missing permission to enroll keeps it visible but
   * disabled.
   */
  hideEnrollment?: boolean;
  showStreamingNow?: boolean;
  testID?: string;
}

const logger = new Logger('FeaturedSessionListItem');

/** A session as a row of a card, with a button that adds it to the schedule or removes it. */
export const FeaturedSessionListItem = memo(function FeaturedSessionListItem({
  session: { name, startTime, endTime, isInSchedule, enrollmentPermissions },
  onPress,
  onAddOrRemoveSession,
  hideEnrollment = false,
  showStreamingNow,
  testID = guideTestIds.FEATURED_SESSION,
}: Props) {
  const { translate, formatDateTimeRange } = useLocale();
  const { platform } = useContext(ThemeContext).theme.colors;
  const [isChanging, setIsChanging] = useState(false);
  const sessionName = name ?? '';
  // Missing permissions leave the button enabled; only a set flag disables it.
  const disabled = Boolean(enrollmentPermissions?.isDisabledSessionEnrollmentToggle);
  // Matters only for a session in the schedule. Otherwise the button has the label for adding,
  // even if it is disabled.
  const removeLabel = disabled
    ? 'FeaturedSession-RemovedFromMySchedule-AccessibilityLabel'
    : 'FeaturedSession-RemoveFromMySchedule-AccessibilityLabel';

  // Only removals are checked for a repeated press; adding goes straight on. The check has to come
  // before the loader is switched on, because its early return would never switch it off again.
  async function addOrRemove() {
    // The next session moves up, so a double press would remove that, too.
    if (isInSchedule && isAccidentalRepeatPress()) return;
    setIsChanging(true);
    try {
      await onAddOrRemoveSession?.();
    } catch (error) {
      // The attendee has already seen the error, which the enrolment reports itself.
      logger.warn('The schedule was not changed', error);
    }
    // Reached after success and failure alike, because the `catch` doesn't throw again. If it did,
    // the row would keep its loader.
    setIsChanging(false);
  }

  // The times are formatted twice: `formatSubtitle` makes the visible text, `formatA11yDate` the
  // one for screen readers.
  return (
    <Card4Content
      title={sessionName}
      subtitle={formatSubtitle(formatDateTimeRange, startTime, endTime)}
      accessibilityLabel={translate('FeaturedSession-AccessibilityLabel', {
        sessionName,
        dateTimeRange: formatA11yDate(formatDateTimeRange, startTime, endTime),
        addedToMySchedule: isInSchedule
          ? translate('FeaturedSession-AddedToMySchedule-AccessibilityLabel', { sessionName })
          : '',
      })}
      showStreamingNow={showStreamingNow}
      onPress={onPress}
      buttonType={hideEnrollment ? 'none' : 'icon'}
      buttonProps={{
        iconName: isInSchedule ? 'remove_session_medium' : 'add_session_medium',
        accessibilityLabel: translate(
          isInSchedule ? removeLabel : 'FeaturedSession-AddToMySchedule-AccessibilityLabel',
          { sessionName },
        ),
        size: ButtonSize.MEDIUM,
        disabled,
        backgroundColor: disabled ? platform.disabled : undefined,
        testID: `${testID}-${sessionName}-button-${isInSchedule ? 'remove' : 'add'}`,
      }}
      onButtonPress={addOrRemove}
      showLoader={isChanging}
      testID={testID}
    />
  );
});
