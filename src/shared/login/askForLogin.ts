import { NavigationActions } from '@/navigation/navigationActions';
import { setLoginCallbacks } from '../links/loginCallbackRegistry';

/** Opens the login, and goes on once it has succeeded. */
export function askForLogin(environment: string, eventId: string, onLoginSuccess: () => void): void {
  const loginSessionId = setLoginCallbacks({ onLoginSuccess });
  NavigationActions.openLogin(environment, eventId, { loginSessionId });
}
