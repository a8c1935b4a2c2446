import { useEffect, useEffectEvent, useState } from 'react';
import { AuthManager } from '@/account/authManager';
import { useNavigation } from '@/components/navigationHooks';
import { useEventContext } from '@/database/eventContext';
import { useNavigationParams } from '@/navigation/useNavigationParams';
import { Logger } from '@/services/logging/logger';
import { useUserInfo } from '@/shared/people/useUserInfo';
import { FirstLoginStep } from './LoginEmailChallengeScreen';
import { openRedirect } from './session/loginNavigation';
import { useCloseLogin } from './session/useCloseLogin';
import { LoginSuccessScreenView } from './views/LoginSuccessScreenView';

const DISPLAY_TIME_MS = 1000;
const MAX_REFETCHES = 3;

const logger = new Logger('LoginSuccessScreen');

export function LoginSuccessScreen() {
  const { eventId } = useEventContext();
  const [isLoggedIn] = useState(() => AuthManager.getInstance().isLoggedInAsAttendee(eventId));
  return isLoggedIn ? <Success /> : <FirstLoginStep />;
}

/** Refetches the new user's profile a few times while it is missing. */
function useProfileRefetches(isWanted: boolean): void {
  const { profile, refetch } = useUserInfo();
  const [count, setCount] = useState(0);
  const isMissing = isWanted && !profile.id;
  useEffect(() => {
    if (!isMissing || count >= MAX_REFETCHES) return;
    refetch().catch((error) => logger.warn('Could not read the profile', error));
    setCount(count + 1);
  }, [isMissing, count, refetch]);
}

function Success() {
  const { redirect, loginSessionId, delayUntilAttendeeData = false } = useNavigationParams('LoginSuccess');
  const event = useEventContext();
  const navigation = useNavigation();
  const close = useCloseLogin(loginSessionId);
  useProfileRefetches(delayUntilAttendeeData);

  const leave = useEffectEvent(() => (redirect ? openRedirect(navigation, redirect, event) : close(true)));
  useEffect(() => {
    const timer = setTimeout(() => leave(), DISPLAY_TIME_MS);
    return () => clearTimeout(timer);
  }, []);

  return <LoginSuccessScreenView />;
}
