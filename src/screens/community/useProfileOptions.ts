import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/LocaleContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { Logger } from '@/services/logging/logger';
import { isCurrentUserVisible, isProfileBlockDisplayable } from '@/shared/people/attendeeProfile';
import { formatPerson } from '@/shared/people/formatPerson';
import { useAttendeeCompletion } from '@/shared/people/useAttendeeCompletion';
import { useShowProfile } from '@/shared/people/useShowProfile';
import { useUserInfo } from '@/shared/people/useUserInfo';
import type { CommunityEvent } from './communityEvent';

const IS_PROMPT_SWITCHED_ON = false;

const logger = new Logger('CommunityScreen');

/**
 * Returns the data and actions of the block about the user's own profile. The app never shows that block, since
 * `IS_PROMPT_SWITCHED_ON` is false.
 */
export function useProfileOptions(event: CommunityEvent, onError: () => void) {
  const { eventId } = useEventContext();
  const { translate } = useLocale();
  const { attendeeId, profile } = useUserInfo();
  const { attendeeCompletionResult: completion } = useAttendeeCompletion(eventId);
  const showProfile = useShowProfile(undefined, 'DiscussionsVisibilityScreen', profile.profileVisibility);
  const isVisibleByDefault = event?.appConfig?.settings?.defaultProfileVisibility === true;
  const isAttendeeHidden = !isCurrentUserVisible(profile.profileVisibility, isVisibleByDefault);
  const id = attendeeId ?? '';

  return {
    attendee: { ...profile, id, fullName: formatPerson.fullName({ person: profile, translate }) },
    openProfile: () => NavigationActions.openAttendeeDetail(eventId, id),
    openEditProfile: () => event?.user && NavigationActions.openProfile(eventId, event.user),
    isAttendeeHidden,
    async editProfileVisibility(): Promise<void> {
      try {
        if (!(await showProfile())) throw new Error('The profile was not changed');
      } catch (error) {
        logger.error('Error setting attendee to visible', error);
        onError();
      }
    },
    allFieldGroupNames: completion?.allFieldGroupNames,
    showProfileBlock: isProfileBlockDisplayable(completion, isAttendeeHidden, IS_PROMPT_SWITCHED_ON),
  };
}
