/*
 * Builds the menu of a session's page from whatever the session offers. Each offer is checked in
 * turn and adds at most one item, so the order of the checks is the order of the cards. Presses go
 * to the callbacks that the caller and the entries bring along.
 */
import type { Translate } from '@/localization/translate';
import type { LiveQAEntry } from '@/shared/liveQA/useLiveQAStatus';
import type { LivePollingEntry } from '@/shared/sessions/useLivePollingStatus';
import { SURVEY_STATUS, type SurveyEntry } from '../survey/surveyStatus';
import { sessionTestIds } from '../testIds';

export interface SessionMenuItem {
  /**
   * Serves as the React key in SessionMenu, so it must be unique within the list.
   */
  id: string;
  title: string;
  subtitle?: string;
  description?: string;
  isDisabled: boolean;
  /** Whether the item is over, so that neither a login nor a check-in would unlock it. */
  isClosed?: boolean;
  onPress: () => void;
  testID: string;
}

interface Offers {
  liveQA?: LiveQAEntry;
  livePolling?: LivePollingEntry;
  surveyStatus?: SurveyEntry;
  attachmentCount: number | null;
  enrolled: boolean;
  onPressAttachments: () => void;
}

/** Returns the menu items of a session's page. */
export function listMenuItems(
  { liveQA, livePolling, surveyStatus, attachmentCount, enrolled, onPressAttachments }: Offers,
  translate: Translate,
): SessionMenuItem[] {
  const items: SessionMenuItem[] = [];
  // An inactive Q&A stays in the menu as a disabled card, whereas polling that isn't enabled is
  // left out.
  if (liveQA) {
    items.push({
      id: 'liveQAMenuItem',
      title: translate('DetailScreen-NavigationAnchor-LiveQA'),
      subtitle: liveQA.status,
      description: liveQA.description,
      isDisabled: !liveQA.isActive,
      onPress: liveQA.onPress,
      testID: sessionTestIds.LIVE_QA_CARD,
    });
  }
  if (livePolling?.isEnabled) {
    items.push({
      id: 'livePollingMenuItem',
      title: translate('DetailScreen-NavigationAnchor-LivePolling'),
      isDisabled: false,
      onPress: livePolling.onPress,
      testID: sessionTestIds.LIVE_POLLING_CARD,
    });
  }
  // Undefined while the survey loads and for people it isn't meant for. A survey that hasn't
  // opened yet is disabled but not closed, so its card has the lock icon.
  if (surveyStatus) {
    items.push({
      id: 'surveysMenuItem',
      title: translate('SessionDetail-Survey-SectionHeader'),
      subtitle: surveyStatus.subtitle,
      isDisabled: surveyStatus.isDisabled,
      isClosed: surveyStatus.status === SURVEY_STATUS.CLOSED,
      // Tells the tracking which control opened the survey.
      onPress: () => surveyStatus.onPress('surveyMenuItem'),
      testID: sessionTestIds.SURVEY_CARD,
    });
  }
  // Leaves the item out both for null and for 0. People who aren't enrolled see the count but
  // can't open the attachments.
  if (attachmentCount) {
    items.push({
      id: 'attachmentsMenuItem',
      title: translate('Schedule-SessionDetail-NavigationAnchor-Attachments'),
      subtitle: String(attachmentCount),
      isDisabled: !enrolled,
      onPress: onPressAttachments,
      testID: sessionTestIds.ATTACHMENTS_CARD,
    });
  }
  return items;
}
