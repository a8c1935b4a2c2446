import { useState } from 'react';
import { TOAST_TYPES } from '@/components/constants';
import { useNavigation } from '@/components/navigationHooks';
import { GoVisibleScreen } from '@/components/screen/GoVisibleScreen';
import { useLocale } from '@/localization/LocaleContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { Logger } from '@/services/logging/logger';
import { useConnectionRequests } from '@/shared/connections/useConnectionRequests';
import { useShowProfile } from '@/shared/people/useShowProfile';
import { useUserInfo } from '@/shared/people/useUserInfo';

const logger = new Logger('ConnectionVisibilityScreen');

/** Asks a hidden user to become visible, and then sends the invitation that they wanted to send. */
export function ConnectionVisibilityScreen() {
  const { attendeeData, setConnectionToast } = useNavigationParams('ConnectionVisibility');
  const { translate } = useLocale();
  const navigation = useNavigation();
  const { profile } = useUserInfo();
  const showProfile = useShowProfile(undefined, 'ConnectionVisibilityScreen', profile.profileVisibility);
  const { invite } = useConnectionRequests('AttendeeDetails');
  const [hasError, setHasError] = useState(false);

  async function goVisible(): Promise<boolean> {
    try {
      if (await showProfile()) return true;
      throw new Error('Error sending connection request');
    } catch (error) {
      logger.error('Error setting attendee to visible', error);
      return false;
    }
  }

  async function sendInvitation(): Promise<boolean> {
    // A link to this screen contains no attendee.
    if (!attendeeData?.contactId) return false;
    try {
      const outcome = await invite(attendeeData);
      if (outcome) setConnectionToast?.({ type: outcome, visible: true });
      return true;
    } catch (error) {
      setConnectionToast?.({ type: TOAST_TYPES.CONNECT_ERROR, visible: true });
      logger.error('Error updating connection status', error);
      return false;
    }
  }

  async function connect(): Promise<void> {
    setHasError(false);
    const isSent = (await goVisible()) && (await sendInvitation());
    if (!isSent) setHasError(true);
    else if (navigation.isFocused()) navigation.goBack();
  }

  return (
    <GoVisibleScreen
      attendee={profile}
      title={translate('Connection-Visibility-Title')}
      notice={translate('Connection-Visibility-Notice')}
      buttonText={translate('Connection-Visibility-Button')}
      hasError={hasError}
      onPress={connect}
      testID="connection"
    />
  );
}
