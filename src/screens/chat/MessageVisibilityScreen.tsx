import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { GoVisibleScreen } from '@/components/screen/GoVisibleScreen';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/localeContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { Logger } from '@/services/logging/logger';
import { useShowProfile } from '@/shared/people/useShowProfile';
import { useUserInfo } from '@/shared/useUserInfo';

const logger = new Logger('MessageVisibilityScreen');

/** Asks a hidden user to go visible. In the place of a guarded screen nothing has to follow: the gate opens. */
export function GoVisibleToMessage({ onVisible }: { onVisible?: () => void }) {
  const { translate } = useLocale();
  const { profile } = useUserInfo();
  const showProfile = useShowProfile(undefined, 'MessageVisibilityScreen', profile.profileVisibility);
  const [hasError, setHasError] = useState(false);

  async function goVisible(): Promise<void> {
    setHasError(false);
    try {
      if (!(await showProfile())) throw new Error('Error opening messages');
    } catch (error) {
      logger.error('Error setting attendee to visible', error);
      setHasError(true);
      return;
    }
    onVisible?.();
  }

  return (
    <GoVisibleScreen
      attendee={profile}
      title={translate('Message-Visibility-Title')}
      notice={translate('Message-Visibility-Notice')}
      buttonText={translate('Message-Visibility-Button')}
      hasError={hasError}
      onPress={goVisible}
      testID="message"
    />
  );
}

/** Makes a hidden user visible, and goes on to where they wanted to write. */
export function MessageVisibilityScreen() {
  const { attendee, attendeeIsVisible } = useNavigationParams('MessageVisibility');
  const navigation = useNavigation();
  const { eventId } = useEventContext();

  function goOn(): void {
    if (!navigation.isFocused()) return;
    navigation.goBack();
    if (attendee) NavigationActions.openMessage(eventId, { attendee, attendeeIsVisible });
    else NavigationActions.openMessages();
  }

  return <GoVisibleToMessage onVisible={goOn} />;
}
