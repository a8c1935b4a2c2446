import { useState } from 'react';
import { GoVisibleScreen } from '@/components/screen/GoVisibleScreen';
import { useLocale } from '@/localization/LocaleContext';
import type { TextKey } from '@/localization/textKey';
import { Logger } from '@/services/logging/logger';
import { useShowProfile } from '@/shared/people/useShowProfile';
import { useUserInfo } from '@/shared/people/useUserInfo';

interface Props {
  origin: 'MessageVisibilityScreen' | 'DiscussionsVisibilityScreen';
  title: TextKey;
  notice: TextKey;
  button: TextKey;
  /** Message for the log if the service refuses to make the user visible. */
  refusal: string;
  onVisible?: () => void;
  testID: string;
}

/**
 * Asks a hidden user to become visible. `onVisible` isn't needed where this prompt replaces a screen, since that screen
 * then appears by itself.
 */
export function GoVisiblePrompt({ origin, title, notice, button, refusal, onVisible, testID }: Props) {
  const { translate } = useLocale();
  const { profile } = useUserInfo();
  const showProfile = useShowProfile(undefined, origin, profile.profileVisibility);
  const [hasError, setHasError] = useState(false);

  async function goVisible(): Promise<void> {
    setHasError(false);
    try {
      if (!(await showProfile())) throw new Error(refusal);
    } catch (error) {
      new Logger(origin).error('Error setting attendee to visible', error);
      setHasError(true);
      return;
    }
    onVisible?.();
  }

  return (
    <GoVisibleScreen
      attendee={profile}
      title={translate(title)}
      notice={translate(notice)}
      buttonText={translate(button)}
      hasError={hasError}
      onPress={goVisible}
      testID={testID}
    />
  );
}
