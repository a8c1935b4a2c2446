import { useEffect } from 'react';
import { track } from '@/account/analytics';
import { useEventContext } from '@/database/eventContext';
import { useLocale } from '@/localization/localeContext';
import { NavigationActions } from '@/navigation/navigationActions';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { useCloseLogin } from './session/useCloseLogin';
import { LoginErrorScreen } from './views/LoginErrorScreen';

export function LoginAccountLockedScreen() {
  const { loginSessionId, forceCloseEvent } = useNavigationParams('AccountLocked');
  const { environment, eventId } = useEventContext();
  const { translate } = useLocale();
  const close = useCloseLogin(loginSessionId, forceCloseEvent);

  useEffect(() => {
    track({ id: 'attendee_account_locked', event_id: eventId, environment }, eventId);
  }, [environment, eventId]);

  return (
    <LoginErrorScreen
      header={translate('Login-AccountLockedScreen-Header')}
      subheader={translate('Login-AccountLockedScreen-Body')}
      buttonText={translate('Login-To-Login-Button')}
      onButtonPress={() =>
        NavigationActions.openLogin(environment, eventId, { loginSessionId, forceCloseEvent })
      }
      onClosePress={close}
    />
  );
}
